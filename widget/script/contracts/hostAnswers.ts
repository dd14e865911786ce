export type ReplyFlag = "Y" | "N";

/** Events that the host sends, in answer to a request or unasked: name → value. Their flags are texts. */
export interface HostEvents {
  /** `ectoken` is the plain token. Without one the customer has signed out. */
  LoginSuccess: { ectoken?: string; env: string };
  ECIdSuccess: { ectoken?: string; env: string };
  loginfoSuccess: { type: string; sid: string; memberid: string; VersionName: string };
  siteInfo: { SiteInfoAll: string };
  LocationPermissionsInfo: { LocationPermissions: "true" | "false" };
  openGpsInfo: { isopenGps: "true" | "false" };
  SaveCameraPermissionsInfo: { SaveCameraPermissions: "true" | "false" };
  hasMenuJump: undefined;
  loginOutFromiOS: { isOut: "true" | "false" };
  CarriedCartBack: { isCarriedCart: ReplyFlag };
  onResume: undefined;
  popToRoot: undefined;
  freshNearStore: { ectoken: string; env: string };
}
