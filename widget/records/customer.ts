import type { Flag } from "./envelope";

export interface ShippingAddress {
  addressId: string;
  isDefault: Flag;
  consignee: string;
  lastName: string;
  firstName: string;
  middleName: string;
  /** "+7" and ten digits, or "". Both spellings are in use. */
  mobileNumber: string;
  mobilenumber: string;
  fixedNumber: string;
  fixednumber: string;
  areaCode: string;
  nationalCode: string;
  provinceName: string;
  cityName?: string;
  districtName: string;
  streetName: string;
  buildingName: string;
  /** The flat. */
  address: string;
  /** One line without the flat; only addresses that came from a suggestion have it. */
  detailAddress?: string;
  state: string;
  city: string;
  district: string;
  street: string;
  building: string;
  stateCode: string;
  stateName: string;
  zipCode: string;
  zipcode: string;
  cityKladrId: string;
  fiasLevel: string;
  longitude: string;
  lng: string;
  latitude: string;
  lat: string;
}

export type CouponRangeType = "BOTH" | "EXPRESS" | "PICKUP" | "ONLINE_OFFLINE" | "OFFLINE";
export type CouponStatus = "STATUS_01" | "STATUS_02" | "STATUS_03";

/** Lists name a coupon `couponId` and `couponName`, temporary orders `id` and `name`. */
export interface Coupon {
  couponId?: string;
  id?: string;
  couponName?: string;
  name?: string;
  /** An amount, "0" for a gift voucher, or the free-shipping word. */
  benefit?: string;
  rangeType?: string;
  webType?: string;
  status?: CouponStatus;
  startDate?: number;
  endDate?: number;
  description?: string;
  seq?: string | number;
  userCouponId?: string | number;
  verifyCodeMd5?: string;
}
