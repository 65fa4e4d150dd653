export interface ServingCount {
  /** Above 0. */
  count: number;
  /** One unit, as it reads after "1 ". */
  unit: string;
  /** Grams of one unit. */
  unitGrams: number;
}

const NUMBER = /^(?:(\d+)\s+)?(\d+)\s*\/\s*(\d+)(?!\d)|^(\d*[.,]?\d+)\s*([½⅓⅔¼¾])?|^([½⅓⅔¼¾])/;
const FRACTIONS: Record<string, number> = { '½': 1 / 2, '⅓': 1 / 3, '⅔': 2 / 3, '¼': 1 / 4, '¾': 3 / 4 };
const UNIT = /^\s*((?:(?:extra|large|medium|small|heaped|level|fl)\.?\s+)*\p{L}+)/iu;

/** Reads a label such as "2 slices (60 g)", whose grams are those of the whole. Null without a count and a unit. */
export function parseServingCount(label: string | null | undefined, grams: number): ServingCount | null {
  const text = (label ?? '').trim();
  const number = NUMBER.exec(text);
  const unit = UNIT.exec(text.slice(number?.[0].length ?? 0))?.[1];
  if (!number || !unit) return null;
  const [, whole = '0', over, under, decimal = '0', after = '', alone = ''] = number;
  const count = over
    ? Number(whole) + Number(over) / Number(under)
    : Number(decimal.replace(',', '.')) + (FRACTIONS[after] ?? FRACTIONS[alone] ?? 0);
  if (!Number.isFinite(count) || count <= 0) return null;
  return { count, unit: toSingular(unit), unitGrams: grams / count };
}

const IRREGULAR: [plural: RegExp, singular: string][] = [
  [/leaves$/i, 'leaf'],
  [/loaves$/i, 'loaf'],
  [/halves$/i, 'half'],
  [/(?<=\p{L}{2})ies$/iu, 'y'],
  [/(?<=ch|sh|ss|x|o)es$/i, ''],
  [/(?<!s|u|i)s$/i, ''],
];

function toSingular(unit: string) {
  const rule = IRREGULAR.find(([plural]) => plural.test(unit));
  return rule ? unit.replace(...rule) : unit;
}
