/** What the review form lets the customer say of the wearer. A text is shown and sent as it stands. */
import type { Wearer } from "../../records/reviews";
import { t } from "../../script/texts/ru_RU/evaluate";

/**
 * A department is compared with these as a whole text, so rewording one of them also changes which
 * products it matches.
 */
const female = [t.women_wear, t.girl_wear, t.women_girls, t.kids_girls];
const male = [t.men_wear, t.boy_wear, t.men_boys, t.kids_boys];
/**
 * Some of these stand in `female` or `male` as well: a girls' department gets the children's
 * measures and still starts with the entry for women.
 */
const kids = [t.children_wear, t.kids_boys, t.kids_girls, t.kids_boys_girls, t.boy_wear, t.girl_wear];

const months = [t.month_0_12, t.month_12_24, t.month_24_36];
const fromTwenty = [t.age_20_29, t.age_30_39, t.age_40_49, t.age_50_59, t.age_60];

/**
 * The first check that fits decides. A department that none of them knows gets the long list, from
 * months up to the oldest.
 */
function ages(department: string): string[] {
  if (department === t.infants_and_young) return months;
  if (kids.includes(department)) return [t.age_0_3, t.age_3_6, t.age_6_12, t.age_12];
  if (department === t.men_wear || department === t.women_wear) return [t.age_0_10, t.age_10_19, ...fromTwenty];
  return [...months, t.age_3_6, t.age_6_12, t.age_12_19, ...fromTwenty];
}

/**
 * These pieces are cut like those in filterBuckets.ts. Each text has to overlap a filter's label
 * by more than an end, or reviews written with it can't be found; change both files together.
 */
const to100cm = [t.height_60, t.height_60_70, t.height_70_80, t.height_80_90, t.height_90_100];
const to150cm = [t.height_100_110, t.height_110_120, t.height_120_130, t.height_130_140, t.height_140_150];
const from166cm = [t.height_166_170, t.height_171_175, t.height_176_180, t.height_180_g];

/**
 * The closed lists for one group end in open entries; the last list covers the whole scale and
 * needs only the one at its top.
 */
function heights(department: string): string[] {
  if (department === t.baby) return [...to100cm, t.height_100_g];
  if (kids.includes(department)) return [t.height_100_l, ...to150cm, t.height_150_g];
  if (department === t.men_wear) return [t.height_160_l, t.height_160_165, ...from166cm];
  if (department === t.women_wear || department === t.men_women_wear) {
    return [t.height_150_l, t.height_150_155, t.height_156_160, t.height_161_165, ...from166cm];
  }
  // Above 150 this list has entries of its own. A span of 150~160 overlaps two filters, 150~155cm
  // and 156~160cm, which is why buckets.test.ts allows two finds.
  return [...to100cm, ...to150cm, t.height_150_160, t.height_160_170, t.height_170_180, t.height_180_g];
}

const to30kg = [
  t.weight_5_l,
  t.weight_5_8,
  t.weight_9_12,
  t.weight_13_15,
  t.weight_16_20,
  t.weight_21_25,
  t.weight_26_30,
];
/**
 * The ends needn't equal the filters' to the kilogram: 30~35 and 31~35 share four, which is enough
 * for sameBucket.
 */
const to40kg = [t.weight_30_35, t.weight_36_40];
const to60kg = [t.weight_41_45, t.weight_46_50, t.weight_51_55, t.weight_56_60];
const from61kg = [
  t.weight_61_65,
  t.weight_66_70,
  t.weight_71_75,
  t.weight_76_80,
  t.weight_81_85,
  t.weight_86_90,
  t.weight_90_g,
];

/**
 * Departments for children have to be caught before the last line, which would offer them adult
 * weights as well.
 */
function weights(department: string): string[] {
  if (department === t.baby) return [...to30kg, t.weight_30_g];
  if (kids.includes(department)) return [t.weight_30_l, ...to40kg, ...to60kg, t.weight_60_g];
  if (department === t.men_wear) return [t.weight_50_l, t.weight_50_55, t.weight_56_60, ...from61kg];
  if (department === t.women_wear) return [t.weight_40_1, ...to60kg, ...from61kg];
  return [...to30kg, ...to40kg, ...to60kg, ...from61kg];
}

/**
 * One entry more than the filters have, so two must share a filter: a single size like "28см"
 * touches the start of "28cm и выше", and for a single size that counts.
 */
const shoeSizes = [
  t.shoe_22_l,
  t.shoe_22_5_l,
  t.shoe_23_l,
  t.shoe_23_5_l,
  t.shoe_24_l,
  t.shoe_24_5_l,
  t.shoe_25_l,
  t.shoe_25_5_l,
  t.shoe_26_l,
  t.shoe_26_5_l,
  t.shoe_27_l,
  t.shoe_27_5_l,
  t.shoe_28_l,
  t.shoe_28_g,
];

/**
 * The form starts with the first entry, so the likelier sex leads. Only where the department
 * doesn't tell is there a "", and the customer may leave the question open.
 */
function sexes(department: string): string[] {
  if (female.includes(department)) return [t.women, t.man];
  return male.includes(department) ? [t.man, t.women] : ["", t.man, t.women];
}

/** The entries of each list for a product's `sex`. The first is the one to start with; "" says nothing. */
export const wearer = (department: string): Record<keyof Wearer, string[]> => ({
  sex: sexes(department),
  ageGroup: ["", ...ages(department)],
  userHeight: ["", ...heights(department)],
  userWeight: ["", ...weights(department)],
  shoeSize: ["", ...shoeSizes],
});
