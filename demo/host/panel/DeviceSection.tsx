/*
 * Sets what the phone passes for: its device, its location and what the user has permitted. The
 * selects read profile and write one part of it back through setProfile, so no state is kept here.
 * The button at the end calls pressBack and is worded for the system of the device.
 */
import { moscow, pressBack, profile, setProfile } from "../phone/phone";
import { profileName, profiles } from "../phone/profiles";
import { Section, Select } from "./Section";

/**
 * A select deals in texts only. The value true or false is turned into one of these keys by a
 * template string, and granted turns the key back.
 */
const permissions = { ask: "Still to be asked", true: "Granted", false: "Refused" } as const;
/**
 * Moscow is stored as the value from phone.ts, the other two as these very words. A place that is
 * not a text therefore shows as Moscow.
 */
const places = { moscow: "Moscow, centre", own: "Where this browser is", off: "Switched off" } as const;

/**
 * "true" becomes true, "false" becomes false, and "ask" stays a text.
 */
const granted = (choice: keyof typeof permissions) => (choice === "ask" ? choice : choice === "true");

export function DeviceSection() {
  const { device, place, granted: given } = profile.value;
  return (
    <Section title="Device">
      <Select
        label="Profile"
        value={profileName(device)}
        options={Object.fromEntries(profiles.map((one) => [profileName(one), profileName(one)]))}
        onChange={(name) => setProfile({ device: profiles.find((one) => profileName(one) === name) ?? device })}
      />
      <Select
        label="Location"
        value={typeof place === "string" ? place : "moscow"}
        options={places}
        onChange={(choice) => setProfile({ place: choice === "moscow" ? moscow : choice })}
      />
      <Select
        label="Use of the location"
        value={`${given.location}`}
        options={permissions}
        onChange={(choice) => setProfile({ granted: { ...given, location: granted(choice) } })}
      />
      <Select
        label="Use of photos and camera"
        value={`${given.album}`}
        options={permissions}
        onChange={(choice) => setProfile({ granted: { ...given, album: granted(choice) } })}
      />
      <div class="buttons">
        <button type="button" onClick={pressBack}>
          {device.system === "ios" ? "Swipe back" : "Back key"}
        </button>
      </div>
    </Section>
  );
}
