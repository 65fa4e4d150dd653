import { parseServingCount } from './parseServingCount.ts';

/** What an amount is counted in. A serving is called by its label if that names exactly one unit, such as "1 cup". */
export function diaryServingUnit(unit: string | null | undefined, servingLabel: string | null | undefined) {
  if (unit !== 'serving') return unit ?? null;
  const serving = parseServingCount(servingLabel, 1);
  return serving?.count === 1 ? serving.unit : unit;
}
