import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Tag } from '../../marks/tags.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { type Head, listWork, type PlanLine } from '../Fact.ts';
import { listLeft, saysMore } from './listRemarks.ts';
import type { Now } from './Now.ts';

const NAMES: ReadonlySet<Tag> = new Set(['exercise', 'day', 'of', 'note']);

const DEFINES = /^\W*\p{L}[\p{L}\s-]*\s=\s/u;
/** "Leave one in the tank on the + sets" is for those that "5+" asks for, which have no effort of their own. */
const OF_PLUS = /(?<!\p{L})(?:plus|amrap)\s+sets?(?!\p{L})|\+\s*sets?(?!\p{L})/iu;
const isOfPlus = ({ above }: Now, line: PlanLine): boolean =>
  (OF_PLUS.test(line.text) || (line.isFurther === true && MEANS_PLUS.test(above?.text ?? ''))) &&
  !hasTag(line, 'exercise', 'load', 'sets', 'step', 'rest');
/** "The + means as many as you can. Leave one in the tank." */
const MEANS_PLUS = /(?:\+|(?<!\p{L})plus)["”'’]?\s+(?:sets?\s+)?(?:means?|is|are|=)/iu;

/** "The long run is between 5:45 and 6:00" */
const PACE = /(?<!\d)\d:[0-5]\d(?!\d)/;

/** "Negatives = jump up and lower yourself" and "the Sunday runs should be slow" */
export const isComment = (now: Now, line: PlanLine): boolean =>
  isOfPlus(now, line) ||
  (DEFINES.test(line.text) && line.marks[0]?.tag === 'exercise') ||
  (line.marks.every(({ tag }) => NAMES.has(tag)) &&
    (saysMore(line) || PACE.test(line.text)) &&
    (isOfHere(now, line) ||
      listTexts(line, 'exercise').some((name) =>
        listWork(now.facts).some(({ exerciseName }) => !exerciseName && holdsActivity(name)),
      )));

/** "Try one without the band every Friday" right below what is done on Fridays */
export const isOfHere = ({ head }: Now, line: PlanLine): boolean =>
  [...listTexts(line, 'often'), ...listTexts(line, 'day')]
    .flatMap((text) => readWeekdays(text))
    .some((weekday) => head?.weekdays.includes(weekday));

/** Which of "session 1" and "session 2" is spoken of, where nothing more is done in it. */
export function findSession({ facts }: Now, line: PlanLine): Head | undefined {
  const [day, ...others] = line.marks;
  const isOfDay = day?.tag === 'day' && others.length === 0 && listLeft(line, 3).length > 0;
  return isOfDay
    ? facts.find((fact) => fact.head?.name && fact.head.name.toLowerCase() === day.text.toLowerCase())?.head
    : undefined;
}
