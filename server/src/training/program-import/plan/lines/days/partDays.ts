import { cutLine, hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import { readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';
import { OTHER_DAYS } from './nameOthers.ts';
import { partSentences } from '../partSentences.ts';

const isDay = ({ tag, text }: Mark): boolean =>
  tag === 'day' && (readWeekdays(text).length > 0 || OTHER_DAYS.test(text));
const GOES_ON = /^\W*(?:and|but|plus|then|y|e|pero|luego|adem[aá]s)\s/iu;

/** "Do that on Tue and Thu, and go for a jog on Wed" tells when all above is done, and what is done on another day. */
export function partDays(line: PlanLine): PlanLine[] {
  const first = line.marks.find((mark) => isDay(mark) || mark.tag === 'often');
  const next = line.marks.find((mark) => mark !== first && isDay(mark));
  if (line.role !== 'rule' || !first || !next || !GOES_ON.test(line.text.slice(first.end))) return [line];
  const [above, behind] = [cutLine(line, 0, first.end), cutLine(line, first.end)];
  const isWhole =
    above.marks.every((mark) => mark === above.marks.at(-1) || mark.tag === 'often' || mark.tag === 'note') &&
    hasTag(behind, 'exercise', 'title') &&
    !hasTag(behind, 'step', 'week');
  if (!isWhole) return [line];
  const [day, ...others] = partSentences({ ...behind, isFurther: true });
  return [above, ...(day ? [{ ...day, role: 'day' as const }] : []), ...others];
}
