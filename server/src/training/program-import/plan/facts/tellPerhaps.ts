import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { AIMS } from '../../marks/tags.ts';
import type { Place, PlanLine, Saying } from '../Fact.ts';
import { type Now, PERHAPS, tell } from './Now.ts';
import { readSayings } from './readSayings.ts';
import { tellOften } from './tellOften.ts';
import { type How, tellChange } from './tellSaid.ts';

/** "The week after", and not "in week 3" */
const IS_LATER = /^\D*(?:after|next|following|pr[oó]xima|siguiente)\D*$/iu;

/** "Skip the accessories in week 4 if you feel tired" leaves them to whoever does. */
const IS_OPTIONAL =
  /^\W*(?:skip|drop|leave\s+out|salta\p{L}*|quita\p{L}*)\s.*(?<!\p{L})(?:if|si)\s+(?:you|te|est[aá]s|lo)(?!\p{L})/iu;

/** "After 2 weeks, if it doesn't hurt, progress to single-leg raises" leaves the others as they are. */
const GOES_ON =
  /^\W*(?:progress|move|switch|change|go|pasa|cambia)\p{L}*\s+(?:on\s+)?(?:to|onto|al?)(?!\p{L})/iu;

/** "When you get all reps, add 5 kg" is for whoever does, and "15 min on the bike, and stretch if you have time" begins with what all do. */
export function isPerhaps(line: PlanLine): boolean {
  const perhaps = PERHAPS.exec(line.text);
  // "Mon chest: bench 4x8, when you get 8 add 5 lbs" begins with what all do.
  const before = line.marks.filter(({ end }) => end <= (perhaps?.index ?? 0));
  const isWork = hasTag({ marks: before }, 'exercise') && hasTag({ marks: before }, 'sets');
  const isTold = (isWork || !hasTag(line, 'step')) && hasTag({ marks: before }, ...AIMS);
  return (
    IS_OPTIONAL.test(line.text) ||
    (perhaps !== null &&
      hasTag(line, 'step', 'exercise', 'load', 'sets', 'rounds') &&
      (listTexts(line, 'week').every((week) => IS_LATER.test(week)) ||
        listTexts(line, 'step').some((step) => GOES_ON.test(step))) &&
      !isTold)
  );
}

const LEADS_ON = /\s+(?:if|when|once|si|cuando)$/iu;

const isHeavier = ({ change }: Saying): boolean => change?.by?.unit === 'KG' || change?.by?.unit === 'LB';

/** What is done only if something is so stands in words beside the exercises that it's for, and changes nothing. */
export function tellPerhaps(now: Now, line: PlanLine, place: Place, how: How) {
  // "Three times a week, and add 2.5 kg if you get all reps"
  tellOften(now, line, place);
  const steps = hasTag(line, 'step') ? readSayings(line, now.context).filter(isHeavier) : [];
  for (const { of, change } of steps) {
    const whom = of.length > 0 ? of.map((name) => name.replace(LEADS_ON, '')) : (how.of ?? []);
    const saying = { of: whom, ...(change && { change }), every: { weeks: 1 }, isPerhaps: true };
    tell(now, line, place, { is: 'said', saying });
  }
  if (steps.length === 0) tell(now, line, place, { is: 'note' });
  // "90 s rest, 2 min on squats. Go up when you get all reps" and "12 kg for squats, and go up when it's easy"
  const from = line.text.search(PERHAPS);
  const told = { ...line, marks: line.marks.filter(({ tag, end }) => tag === 'rest' || end <= from) };
  if (hasTag(told, 'rest', 'load')) tellChange(now, withoutTags(told, 'step', 'often'), place, line, how);
}
