/** The part of a card that says where its order goes and to whom. */
import type { ComponentChildren } from "preact";
import type { TempSubOrder } from "../../../records/checkout";
import { addressLine, addressWithFlat } from "../../addresses/addressLine";
import { StoreNotice } from "../../stores/StoreNotice";
import { collectorOf, goesToPoint, lacksPointRecipient, recipientOf } from "./receiver";

/**
 * The texts for both kinds of receiver. Block needs only `edit`; the headings and messages are
 * picked by StoreReceiver and CourierReceiver.
 */
interface ReceiverTexts {
  delivery_information: string;
  receive_information: string;
  edit: string;
  pickup_person: string;
  contact: string;
  input_consignee_and_contact: string;
  no_delivery_address: string;
}

interface ReceiverProps {
  /** The element's id, to scroll to when something is missing here. */
  id: string;
  part: TempSubOrder;
  t: ReceiverTexts;
  /**
   * Shown by CourierReceiver, below its messages.
   */
  children?: ComponentChildren;
}

/**
 * The frame that both receivers share. The negative tabIndex lets a script focus the section after
 * scrolling to its id, while the Tab key passes it by.
 */
function Block({ id, heading, t, children }: Omit<ReceiverProps, "part"> & { heading: string }) {
  return (
    <section class="card-part receiver" id={id} tabIndex={-1}>
      <header>
        <h3 class="heading">{heading}</h3>
        {/* Only a label: a tap anywhere on the card opens the order's page. */}
        <span class="edit" aria-hidden="true">
          {t.edit}
        </span>
      </header>
      {children}
    </section>
  );
}

export function StoreReceiver({ id, part, t }: ReceiverProps) {
  // Undefined unless there is both a non-blank name and a phone, so a name alone brings up the
  // request to fill them in.
  const collector = collectorOf(part);
  return (
    <Block id={id} heading={t.delivery_information} t={t}>
      <p>{part.address.storeName}</p>
      <StoreNotice notice={part.address.notice} />
      {collector ? (
        <div class="collector quiet">
          <p>{`${t.pickup_person}：${collector.name}`}</p>
          <p>{`${t.contact}：${collector.phone}`}</p>
        </div>
      ) : (
        <p class="collector wrong">{t.input_consignee_and_contact}</p>
      )}
    </Block>
  );
}

/**
 * The two messages are decided separately. A point order without an address and without a
 * collector shows both of them.
 */
export function CourierReceiver({ id, part, t, children }: ReceiverProps) {
  // For a point with an address this is an object even when name and phone are empty, so the
  // address still appears and lacksPointRecipient adds the message below.
  const recipient = recipientOf(part);
  return (
    <Block id={id} heading={t.receive_information} t={t}>
      {recipient ? (
        <>
          <p>{recipient.name}</p>
          <p>{goesToPoint(part) ? addressLine(part.address) : addressWithFlat(part.address)}</p>
          <p class="quiet">{recipient.phone}</p>
        </>
      ) : (
        <p class="wrong">{t.no_delivery_address}</p>
      )}
      {lacksPointRecipient(part) && <p class="wrong">{t.input_consignee_and_contact}</p>}
      {children}
    </Block>
  );
}
