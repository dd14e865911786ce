/** What the filters of a product's reviews offer. The back end gets the labels as they stand. */
import type { ProductSummary } from "../../records/goods";
import type { WearerField } from "../../records/reviews";

/**
 * `sizeNo` is left out because it depends on the product and not on the group of wearers.
 */
type Buckets = Record<Exclude<WearerField, "sizeNo">, string[]>;

/**
 * The scales are cut where some group starts or ends, so that groups can share the pieces.
 * Neighbours may have an end in common: sameBucket keeps 60~70cm and 70~80cm apart, as they share
 * no more than 70.
 */
const to100cm = ["До 60cm", "60~70cm", "70~80cm", "80~90cm", "90~100cm"];
const to150cm = ["100~110cm", "110~120cm", "120~130cm", "130~140cm", "140~150cm"];
const to165cm = ["150~155cm", "156~160cm", "161~165cm"];
const from166cm = ["166~170cm", "171~175cm", "176~180cm", "180cm и выше"];

const to30kg = ["До 5kg", "5~8kg", "9~12kg", "13~15kg", "16~20kg", "21~25kg", "25~30kg"];
const to40kg = ["31~35kg", "36~40kg"];
const to60kg = ["41~45kg", "46~50kg", "51~55kg", "56~60kg"];
const from61kg = ["61~65kg", "66~70kg", "71~75kg", "76~80kg", "81~85kg", "86~90kg", "90kg и выше"];

/**
 * The word for months makes sameBucket divide by 12; without it "12~24" would be read as years.
 */
const months = ["0~12 месяцев", "12~24 месяцев", "24~36 месяцев"];
const fromTwenty = ["20~29", "30~39", "40~49", "50~59", "60лет и выше"];
const adultAges = ["До 10 лет", "10~19", ...fromTwenty];

/**
 * A name has to match as a whole, and the first group that lists it wins, so a name should stand
 * in one group only.
 */
const groups: (Buckets & { names: string[] })[] = [
  {
    names: ["МАЛЫШИ", "INFANT", "NEWBORN", "NEWBORN/INFANT"],
    userHeight: [...to100cm, "100cm и выше"],
    userWeight: [...to30kg, "30kg и выше"],
    ageGroup: months,
  },
  {
    names: ["ДЕТИ", "МАЛЬЧИКИ", "ДЕТИ/МАЛЬЧИКИ", "ДЕТИ/ДЕВОЧКИ", "ДЕВОЧКИ"],
    userHeight: ["До 100cm", ...to150cm, "150cm и выше"],
    userWeight: ["До 30kg", ...to40kg, ...to60kg, "60kg и выше"],
    ageGroup: ["До 3 лет", "3~6 лет", "6~12 лет", "12 лет и выше"],
  },
  {
    names: ["ЖЕНЩИНЫ", "МУЖЧИНЫ/ЖЕНЩИНЫ"],
    userHeight: ["До 150cm", ...to165cm, ...from166cm],
    userWeight: ["До 40kg", ...to60kg, ...from61kg],
    ageGroup: adultAges,
  },
  {
    names: ["МУЖЧИНЫ"],
    userHeight: ["До 160cm", "160~165cm", ...from166cm],
    userWeight: ["До 50kg", "51~55kg", "56~60kg", ...from61kg],
    ageGroup: adultAges,
  },
];

/**
 * The groups' inner open ends, such as "100cm и выше", are missing here: the scale runs on past
 * them, and they would overlap the spans that follow.
 */
const everybody: Buckets = {
  userHeight: [...to100cm, ...to150cm, ...to165cm, ...from166cm],
  userWeight: [...to30kg, ...to40kg, ...to60kg, ...from61kg],
  ageGroup: [...months, "3~6 лет", "6~12 лет", "12~19", ...fromTwenty],
};

/**
 * Steps 0 to 10 give 22.5cm, 23cm and so on up to 27.5cm.
 */
const shoeSizes = ["До 22cm", ...Array.from({ length: 11 }, (_, step) => `${22.5 + step / 2}cm`), "28cm и выше"];

/** `sizes` are those that the product comes in. */
export function filterBuckets(
  { sex, gDeptValue, isShoesOrSocks }: Pick<ProductSummary, "sex" | "gDeptValue" | "isShoesOrSocks">,
  sizes: string[],
): Record<WearerField, string[]> {
  const named = (name: string) => groups.find(({ names }) => names.includes(name));
  // `sex` goes first: "ЛЮДИ" is in no group, so with "МУЖЧИНЫ" as gDeptValue the men's lists come
  // out. If neither is known, the whole scale is offered.
  const { userHeight, userWeight, ageGroup } = named(sex) ?? named(gDeptValue) ?? everybody;
  // The lists are the module's own and not copies, so a caller that changed one would change it
  // for later products too.
  return { userHeight, userWeight, ageGroup, sizeNo: isShoesOrSocks === "Y" ? shoeSizes : sizes };
}
