/** Carrier and number of the parcel in which the goods go back, for a return and for an exchange. */

import { signal } from "@preact/signals";
import type { LogisticsUpload } from "../../../records/aftersales";
import * as api from "../../../script/backend/endpoints";
import { FloatingInput } from "../../../ui/fields/FloatingInput";
import { leaveField } from "../../../ui/fields/leaveField";
import { type Option, Select } from "../../../ui/fields/Select";
import { type CatchUp, submitClaim } from "../submitClaim";
import { submitQuestion } from "../submitQuestion";

type TrackingTexts = Record<
  | "logistics_company"
  | "input_logistics_company"
  | "logistics_company_is_null"
  | "other"
  | "express_num"
  | "input_express_num"
  | "express_num_is_null"
  | "tip"
  | "confirm_submit"
  | "confirm"
  | "cancel",
  string
>;

interface TrackingOptions {
  id: string;
  codeType: LogisticsUpload["codeType"];
  /** The back end gets a carrier as it is shown; `t.other` lets the customer type one. */
  carriers: string[];
  /** Stands first, so that no carrier is chosen unasked. */
  prompt?: string;
  /** Most characters of the number. */
  longest?: number;
  t: TrackingTexts;
  done: () => unknown;
  catchUp: CatchUp;
}

/** It starts empty also where the record holds a number: what is sent replaces that. */
export function trackingForm(options: TrackingOptions) {
  const { id, codeType, carriers, prompt, t, done, catchUp } = options;
  const choices: Option[] = carriers.map((text) => ({ value: text, text }));
  if (prompt) choices.unshift({ value: "", text: prompt });
  const chosen = signal(choices[0]?.value ?? "");
  const typedCarrier = signal("");
  const number = signal("");

  function submit(): void {
    const logisticsCompanies = chosen.value === t.other ? typedCarrier.value : chosen.value;
    const logisticsNumber = number.value;
    leaveField();
    submitClaim({
      id,
      checks: [
        () => !logisticsCompanies.trim() && t.logistics_company_is_null,
        () => !logisticsNumber.trim() && t.express_num_is_null,
      ],
      ask: submitQuestion(t),
      write() {
        const body: LogisticsUpload = {
          code: id,
          codeType,
          logisticsCompanies,
          logisticsNumber,
          returnTime: String(Date.now()),
        };
        return { to: api.uploadLogisticsInfo, body };
      },
      done,
      catchUp,
    });
  }

  return { ...options, choices, chosen, typedCarrier, number, submit };
}

export function TrackingForm({ form }: { form: ReturnType<typeof trackingForm> }) {
  const { t, chosen, typedCarrier, number } = form;
  return (
    <div class="record-fields">
      <Select
        label={t.logistics_company}
        labelled
        required
        value={chosen.value}
        options={form.choices}
        onChange={(carrier) => {
          chosen.value = carrier;
        }}
      />
      {chosen.value === t.other && (
        <FloatingInput
          label={t.input_logistics_company}
          value={typedCarrier.value}
          onInput={(typed) => {
            typedCarrier.value = typed;
          }}
          required
        />
      )}
      <FloatingInput
        label={t.express_num}
        placeholder={t.input_express_num}
        value={number.value}
        onInput={(typed) => {
          number.value = typed;
        }}
        max={form.longest}
        field={{ autocomplete: "off", autocapitalize: "characters", spellcheck: false }}
        required
      />
    </div>
  );
}
