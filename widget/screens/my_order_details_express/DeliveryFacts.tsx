/*
 * Draws the card of facts about an order that is sent out: state, payment, carrier, dates,
 * recipient and address. Most values are taken or formatted from the order record, while the
 * carrier's name depends on the site's configuration and may fill in later. An order bound for a
 * pickup point gets three more rows. The address is written by `deliveryAddress`, which is handed
 * to `AddressText` because it may have to wait for region files.
 */
import { t } from "../../script/texts/ru_RU/my_order_details_express";
import { AddressText } from "../../shop/orders/details/AddressText";
import { Copyable, CopyButton } from "../../shop/orders/details/Copy";
import { creationDate, plannedDates, recipientPhone, statusText } from "../../shop/orders/details/facts";
import { isDelivered } from "../../shop/orders/openOrder";
import { hoursOnLines, type Order } from "../../shop/orders/order";
import { fullLabels } from "../../shop/orders/orderStatus";
import { cities, provinces } from "../../shop/regions/regionFiles";
import { regionName } from "../../shop/regions/regions";
import { Fact, Facts } from "../../ui/Facts";
import { carrierName } from "./carrier";

/**
 * A method that is not listed here is shown by its raw code.
 */
const payMethods: Record<string, string> = { online: t.Payment_online, cash: t.Payment_on_delivery };
const shipTypes: Record<string, string> = { SHIP_TO_HOME: t.ship_to_home, SHIP_TO_POINT: t.ship_to_site };

/**
 * Empty parts are dropped before joining, so "A", "" and "B" give "A, B" without a stray comma.
 */
const joined = (...parts: string[]) => parts.filter(Boolean).join(", ");

/**
 * A ready `detailAddress` is enough and spares the region files. Otherwise the names of province
 * and town are looked up by their codes and put before street and building.
 */
async function deliveryAddress(to: Order["address"]): Promise<string> {
  if (to.detailAddress) return joined(to.detailAddress, to.address);
  const regions = await provinces();
  // The towns are fetched only once the provinces are there, and only those of the order's own
  // province.
  const towns = regions?.length ? await cities(to.state) : undefined;
  // An empty list of provinces also ends here, since it leaves `towns` undefined. The result is
  // then "" rather than an address with gaps.
  if (!regions || !towns?.length) return "";
  return joined(regionName(regions, to.state), regionName(towns, to.city), to.streetName, to.buildingName, to.address);
}

/** Without `pickPoints` every order reads as one that goes to the door. */
export function DeliveryFacts({ order, pickPoints }: { order: Order; pickPoints: boolean }) {
  const { address, pointInfo, orderId, payMethod } = order;
  // Judged by the kind of distribution, not by the order's progress. When it is false, the state
  // row shows the raw status and the distribution row stays empty.
  const delivered = isDelivered(order.distribution);
  // With the switch off, "SHIP_TO_POINT" is treated as "SHIP_TO_HOME" and the point's rows are
  // left out. With it on, a type without an entry in `shipTypes` shows no label.
  const shipType = pickPoints && order.shipType !== undefined ? order.shipType : "SHIP_TO_HOME";
  const toPoint = shipType === "SHIP_TO_POINT";
  return (
    <section class="card">
      <Facts>
        <Fact label={t.order_state}>
          <span class="status">
            <Copyable text={delivered ? statusText(order, fullLabels(t), t.success) : order.status} />
          </span>
        </Fact>
        <Fact label={t.distribution_mode}>
          <Copyable text={delivered ? t.express_use : ""} />
        </Fact>
        <Fact label={t.shipping_method}>{shipTypes[shipType ?? ""]}</Fact>
        <Fact label={t.order_num}>
          <span class="with-button">
            <Copyable text={orderId} />
            <CopyButton text={orderId} />
          </span>
        </Fact>
        <Fact label={t.Payment_method}>
          <Copyable text={payMethods[payMethod] ?? payMethod} />
        </Fact>
        <Fact label={t.Carrier_name}>
          <Copyable text={carrierName(order.timedDelivery.expressCompany)} />
        </Fact>
        <Fact label={t.Estimated_shipping_date}>{plannedDates(order, "-")}</Fact>
        <Fact label={t.order_create_time}>
          <Copyable text={creationDate(order)} />
        </Fact>
        <Fact label={t.consignee}>
          <Copyable text={address.name} />
        </Fact>
        <Fact label={t.tel_recipient}>
          <Copyable text={recipientPhone(order)} />
        </Fact>
        {toPoint && <Fact label={t.siteName}>{address.siteName}</Fact>}
        <Fact label={t.receive_address}>
          <AddressText address={address} write={deliveryAddress} />
        </Fact>
        {toPoint && <Fact label={t.business_hours}>{hoursOnLines(pointInfo.workTime)}</Fact>}
        {toPoint && <Fact label={t.contact}>{pointInfo.phone}</Fact>}
      </Facts>
    </section>
  );
}
