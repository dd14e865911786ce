import * as api from "../../../script/endpoints";
import { readRecord } from "../readRecord";
import { blankClaim, type Claim } from "./claim";

export const loadClaim = (id: string): Promise<Claim | undefined> =>
  readRecord(api.seeChargebackDetail, id, blankClaim);
