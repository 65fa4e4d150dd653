import { cutLine } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readWeeks } from '../heads.ts';
import { SETS } from '../telling/Telling.ts';
import type { PlanLine } from '../Told.ts';

const WEIGHTS = String.raw`(?:weights?|numbers|loads?|kilos|pesos|cargas)`;
/** "Go back to your week 1 numbers" and "use the weights from week 1" */
const BACK_TO = new RegExp(
  String.raw`(?<!\p{L})(?:back|return|use|vuelve|vuelves|volvemos|usa|repite)\s+(?:(?:to|a|with|con|the|your|los|las|tus)\s+)*(?:${WEIGHTS}\s+(?:(?:from|of|in|de|en|la)\s+)*)?(?:week|semana)\s+(\d{1,2})(?:['’]s)?(?:\s+${WEIGHTS})?(?!\p{L}|\d)`,
  'iu',
);

/** "Back to the original reps" */
export const BACK_TO_REPS =
  /(?<!\p{L})(?:back|return|vuelve|vuelves|volvemos)\s+(?:(?:down|to|a|the|your|las?|tus)\s+)*(?:original\s+|starting\s+|first\s+|\d+\s+)?(?:reps?|repeticiones|repes)(?!\p{L})/iu;

/** "Then build the reps again in weeks 5 and 6" is what happens anyway. */
const AND_ON =
  /[,;.]?\s*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)\s+(?:build|carry|continue|go|keep|work|sigue|contin[uú]a)(?!\p{L})[^.;]*\W*$/iu;
const withoutFurther = (line: PlanLine): PlanLine =>
  BACK_TO_REPS.test(line.text) ? cutLine(line, 0, AND_ON.exec(line.text)?.index) : line;

/** "Week 5 go back to your week 1 numbers, then pick up where you left off" repeats the first week, and grows on from the fourth. */
export function backToWeek(written: PlanLine): PlanLine[] {
  const line = withoutFurther(written);
  const [week] = line.marks.filter(({ tag }) => tag === 'week');
  const found = BACK_TO.exec(line.text);
  const [wanted, own] = [Number(found?.[1]), Math.min(...(week ? (readWeeks(week.text)?.(0) ?? []) : []))];
  if (!week || !found || found.index < week.end || !(wanted < own)) return [line];
  const end = found.index + found[0].length;
  const same: Mark = { tag: 'same', text: `back to week ${wanted}`, start: found.index, end };
  const further = line.marks.filter((mark) => mark.start >= end && SETS.includes(mark.tag));
  // "Add 5 kg each week, then week 4 back to the week 1 weights"
  const before = cutLine(line, 0, week.start);
  return [
    ...(before.marks.length > 0 ? [before] : []),
    { ...line, marks: [week, same, ...further], isApart: line.isApart && before.marks.length === 0 },
  ];
}
