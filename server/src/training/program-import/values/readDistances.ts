import type { Reading } from './Reading.ts';
import type { Target } from './WrittenSet.ts';
import { inDigits, listNumbers } from './numbers.ts';
import { readSpan } from './readAmounts.ts';

const LAP_METRES = 400;
/** Who writes "6 easy" doesn't mean metres. */
const LEAST_METRES = 45;

/** Nobody knows how far "2 lengths of the gym" and "a lap of the park" are. */
const OF_A_PLACE =
  /length|trip|corner|width|largo|step|paso|room|pool|par(?:k|que)|block|lake|lago|field|campo|cancha|manzana/i;

const UNITS: readonly (readonly [RegExp, (amount: number) => Target])[] = [
  [/cal/i, (calories) => ({ CALORIES: calories })],
  [/mi(?:les?|llas?)?(?!\p{L})/iu, (miles) => ({ 'DISTANCE:MI': miles })],
  [/y(?:ar)?ds?(?!\p{L})|yardas?/iu, (yards) => ({ 'DISTANCE:YD': yards })],
  [/ft|feet|foot|pies/i, (feet) => ({ 'DISTANCE:FT': feet })],
  [/laps?|vueltas?/i, (laps) => ({ 'DISTANCE:M': laps * LAP_METRES })],
  [/(?<!\p{L})k(?:m|ms|ilomet\p{L}*|ilómet\p{L}*)?(?!\p{L})/iu, (kilometres) => ({ DISTANCE: kilometres })],
  [/half[\s-]?marathon|media\s+marat[oó]n/i, () => ({ DISTANCE: 21.1 })],
];

/** "400 m", "5k", "2 laps" and "15 cal". Of a list all of them. Empty for "2 lengths of the gym". */
export function readDistances(text: string, reading: Reading, isRepeated = false): Target[] {
  const { pick, isInMiles, isInYards, poolMetres } = reading;
  // "2,000 m" and "2.000 m"
  const said = inDigits(text)
    // "4 x mile"
    .replace(/^\W*(?=miles?(?!\p{L}))/iu, '1 ')
    .replaceAll(/(\d)(?:,(\d{3})(?!\d)|\.(\d{3})(?=\s*m(?!\p{L})))/gu, '$1$2$3');
  // "1/4 mile"
  const [, part = '', whole = ''] = /^\D*(\d)\/(\d)\s*(?=mi|km|lap|vuelta)/i.exec(said) ?? [];
  if (part)
    return readDistances(said.replace(`${part}/${whole}`, String(Number(part) / Number(whole))), reading);
  if (poolMetres && /length|largo/i.test(said))
    return listNumbers(said).map((lengths) => ({ 'DISTANCE:M': lengths * poolMetres }));
  if (OF_A_PLACE.test(said)) return [];
  const span = readSpan(said);
  // "15/12 cal" are for men and women.
  const all = /cal/i.test(said) ? listNumbers(said).slice(0, 1) : listNumbers(said);
  const numbers = span && all.length === 2 ? [pick(span.low, span.high)] : all;
  const toTarget = UNITS.find(([unit]) => unit.test(said.replaceAll(/\d/g, ' ')))?.[1];
  return numbers.map((amount): Target => {
    if (toTarget) return toTarget(amount);
    const isPlain = !isRepeated && amount < LEAST_METRES && !/\p{L}/u.test(said);
    return isPlain
      ? { [isInMiles ? 'DISTANCE:MI' : 'DISTANCE']: amount }
      : { [isInYards ? 'DISTANCE:YD' : 'DISTANCE:M']: amount };
  });
}
