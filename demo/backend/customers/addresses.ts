/** The address book. */
import type { ShippingAddress } from "../../../widget/records/customer";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { type Address, type Customer, flag, newId, type Person, type World } from "../world";
import { refusalOf, sentAddress } from "./addressForm";

/**
 * Empty parts are dropped before joining, so a missing middle name leaves no trailing blank:
 * "Лебедев", "Борис", "" gives "Лебедев Борис".
 */
export const fullName = ({ lastName, firstName, middleName }: Person): string =>
  [lastName, firstName, middleName].filter(Boolean).join(" ");

/**
 * Many values go out under two names, such as `zipCode` and `zipcode` or `latitude` and `lat`; a
 * change to one must be made to its twin. `cityName` and `detailAddress` are left out when empty,
 * not sent as empty strings.
 */
const shippingAddress = (address: Address): ShippingAddress => ({
  addressId: address.id,
  isDefault: flag(address.isDefault),
  consignee: fullName(address),
  lastName: address.lastName,
  firstName: address.firstName,
  middleName: address.middleName,
  mobileNumber: address.phone,
  mobilenumber: address.phone,
  fixedNumber: address.landline.number,
  fixednumber: address.landline.number,
  areaCode: address.landline.area,
  nationalCode: "+7",
  provinceName: address.province.name,
  ...(address.city.name && { cityName: address.city.name }),
  districtName: address.district.name,
  streetName: address.street.name,
  buildingName: address.building.name,
  address: address.flat,
  ...(address.line && { detailAddress: address.line }),
  state: address.province.id,
  city: address.city.id,
  district: address.district.id,
  street: address.street.id,
  building: address.building.id,
  stateCode: address.province.id,
  stateName: address.province.name,
  zipCode: address.zip,
  zipcode: address.zip,
  cityKladrId: address.kladr,
  fiasLevel: address.fiasLevel,
  longitude: address.longitude,
  lng: address.longitude,
  latitude: address.latitude,
  lat: address.latitude,
});

/** Default address first. */
export const bookOf = (world: World, customer: Customer): Address[] =>
  world.addresses
    .filter((address) => address.customer === customer.id)
    .sort((one, other) => Number(other.isDefault) - Number(one.isDefault));

/**
 * The owner is matched along with the id, so an address of somebody else looks the same as one
 * that doesn't exist. What comes back is the stored object itself: the handlers below edit the
 * world through it.
 */
export const addressOf = (world: World, customer: Customer, id: string): Address | undefined =>
  world.addresses.find((address) => address.id === id && address.customer === customer.id);

/**
 * Checked before an address is added: with 19 in the book one more fits, with 20 none does.
 */
const mostAddresses = 20;

/**
 * A function and not a constant, since the body of a Response can be read only once and each
 * refusal needs its own.
 */
const unknown = () => refuse("REQUEST_ERROR_01", "Такого адреса нет в адресной книге.");

export const addressHandlers: Handlers = {
  choiceAddress: forCustomer(({ world, customer }) => answer(bookOf(world, customer).map(shippingAddress))),

  getOneAddress: forCustomer(({ world, customer, args: [id = ""] }) => {
    const address = addressOf(world, customer, id);
    return address ? answer([shippingAddress(address)]) : unknown();
  }),

  /** The first address is the default one. */
  addAddress: forCustomer(({ world, customer, body }) => {
    // Counted before the new address is added, because zero also makes that address the default
    // one.
    const { length } = bookOf(world, customer);
    if (length >= mostAddresses) return refuse("REQUEST_ERROR_01", "В адресной книге нет места.");
    const refusal = refusalOf(body);
    if (refusal) return refusal;
    const id = newId(world);
    world.addresses.push({ ...sentAddress(body), id, customer: customer.id, isDefault: length === 0 });
    return answer([{ addressId: id }]);
  }),

  editAddressInfo: forCustomer(({ world, customer, body, args: [id = ""] }) => {
    const address = addressOf(world, customer, id);
    if (!address) return unknown();
    const refusal = refusalOf(body);
    if (refusal) return refusal;
    // `sentAddress` reads the old street, building and position before anything is overwritten.
    // Its result has no id, customer or `isDefault`, so those three survive the edit.
    Object.assign(address, sentAddress(body, address));
    return answer([]);
  }),

  setDefaultAddress: forCustomer(({ world, customer, args: [id = ""] }) => {
    const chosen = addressOf(world, customer, id);
    if (!chosen) return unknown();
    // Goes through the whole book, so the former default is cleared in the same pass. Comparing by
    // reference works because `bookOf` and `addressOf` both hand out the stored objects.
    for (const address of bookOf(world, customer)) address.isDefault = address === chosen;
    return answer([]);
  }),

  deleteAddress: forCustomer(({ world, customer, args: [id = ""] }) => {
    const address = addressOf(world, customer, id);
    if (!address) return unknown();
    world.addresses.splice(world.addresses.indexOf(address), 1);
    return answer([]);
  }),
};
