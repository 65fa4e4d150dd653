const RESERVE = String.raw`(?:reps?|repetici[oó]n(?:es)?)\s+(?:in\s+(?:reserve|the\s+tank)|left|en\s+(?:la\s+)?(?:reserva|rec[aá]mara))`;

/** "RPE 7", "RIR 1-2", "3 RIR" and "2 reps in reserve". Of a range it is the easier end. */
export const EFFORT = String.raw`(?<!\p{L})(?:rpe\s*(?:de\s+)?(?<rpe>\d{1,2}(?:[.,]\d)?)(?:\s*-\s*\d{1,2})?|rir\s*(?:de\s+)?(?:\d\s*-\s*)?(?<reserve>\d)|(?:\d\s*-\s*)?(?<left>\d)\s*(?:rir|${RESERVE}))(?![\p{L}\d])`;
const ANYWHERE = new RegExp(EFFORT, 'iu');

const MOST_RPE = 10;

/** How hard a text asks to train, and the words that say so. */
export function readEffort(text: string): { rpe: number; written: string } | undefined {
  const found = ANYWHERE.exec(text);
  if (!found) return undefined;
  const { rpe, reserve, left } = found.groups ?? {};
  const points = Number((rpe ?? reserve ?? left ?? '').replace(',', '.'));
  return { rpe: rpe ? points : MOST_RPE - points, written: found[0] };
}
