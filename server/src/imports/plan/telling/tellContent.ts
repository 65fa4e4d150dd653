import { AIMS } from '../../marks/tags.ts';
import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { OTHERS } from '../createCheck.ts';
import { readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import { SETS, isFollowedByWork, place, type Telling } from './Telling.ts';
import { addWork } from './tellWork.ts';
import { tellPart } from './tellPart.ts';

/** "No Thursday", "take Friday off" */
const LEFT_OUT =
  /^\W*(?:no|without|skip|drop|leave\s+out|take|sin|quita\p{L}*|fuera)(?!\p{L})|\s(?:off|libre)\W*$/iu;

const NOT = /^\W*(?:no|without|skip|drop|leave\s+out|sin|quita\p{L}*)\W*$/iu;
const TESTED = /^\W*(?:re-?)?tests?(?:ing)?(?!\p{L})/iu;

export function tellContent(
  now: Telling,
  line: PlanLine,
  isOfEach = false,
  above: readonly string[] = [],
): boolean {
  for (const step of listTexts(line, 'step')) {
    const weekdays = LEFT_OUT.test(step) ? readWeekdays(step) : [];
    if (weekdays.length === 0) continue;
    now.told.push({ weeks: now.weeks, is: 'off', day: { weekdays, title: '', name: '' } });
    now.day = undefined;
  }
  const hasAims = hasTag(line, ...AIMS);
  // "From week 3 on 4 sets of the first two exercises" is said of these alone.
  const isOfSome =
    now.weeks !== undefined &&
    hasTag(line, ...SETS) &&
    !hasTag(line, 'exercise') &&
    listTexts(line, 'of').some((of) => !OTHERS.test(of));
  // "From week 3 do 3 sets of everything and keep the bike at 10 minutes"
  const isOfOthers = now.weeks !== undefined && hasTag(line, 'sets', 'step') && hasTag(line, 'of');
  // "Week 7: test new max" and "no 5x10 in week 4"
  const isTest =
    now.weeks !== undefined && line.marks.every(({ tag, text }) => tag === 'note' && TESTED.test(text));
  const isLeftOut = now.weeks !== undefined && listTexts(line, 'step').some((step) => NOT.test(step));
  const isChange =
    hasTag(line, 'same') ||
    isOfSome ||
    (isOfOthers && hasTag(line, 'exercise') && line.role === 'rule') ||
    (isTest && line.marks.length > 0) ||
    (isLeftOut && line.role === 'rule') ||
    (hasTag(line, 'step') && (!hasAims || (line.role !== 'day' && hasTag(line, 'exercise'))));
  if (isChange) {
    const isOfSets = /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?)(?!\p{L})/iu;
    const isGrowing =
      isOfEach &&
      // "Weeks 3 and 4: 6 reps with 5 kg more"
      !hasTag(line, 'sets', 'reps') &&
      // "Weeks 2 and 3 same as week 1, 5 kg more"
      !listTexts(line, 'same').some((same) => /\d/.test(same)) &&
      !listTexts(line, 'step').some((step) => isOfSets.test(step));
    now.told.push({ ...place(now), is: 'change', line, isOfEach: isGrowing });
  } else if (hasTag(line, 'exercise')) addWork(now, line);
  else if (hasTag(line, ...SETS, 'rounds')) {
    const of = now.open.length > 0 ? [...now.open] : above;
    now.told.push({
      ...place(now),
      // The main lifts stand on each day.
      ...(now.isOfMain && { day: undefined }),
      is: 'sets',
      line,
      of: of.length > 0 ? of : undefined,
      isOfMain: now.isOfMain,
      mainLifts: now.mainLifts,
    });
    now.isOpenTold = true;
    // "3x5 @ 60%, no assistance"
    const isFurther = listTexts(line, 'step').some(
      (step) => /\d|half|mitad/i.test(step) || LEFT_OUT.test(step),
    );
    // "Tue - 30 min easy, add 5 min every 2 weeks"
    if (isFurther && hasTag(line, 'often') && !now.weeks)
      now.rules.lines.push({ ...onlyTags(line, 'step', 'often'), ...place(now) });
    else if (isFurther) now.told.push({ ...place(now), is: 'change', line: onlyTags(line, 'step', 'of') });
  } else return false;
  return true;
}

export function tellDay(now: Telling, line: PlanLine, index: number) {
  // "Add 5 min every week" is said of what is done, and "twice a week" of the day.
  const said = withoutTags(line, 'title', 'day', ...(hasTag(line, 'step') ? [] : ['often' as const]));
  // "Kettlebell Tuesday (16 kg)" is for what has no weight of its own.
  if (hasTag(said, 'load') && said.marks.every(({ tag }) => ['load', 'or', 'reps'].includes(tag)))
    now.rules.lines.push({ ...onlyTags(said, 'load'), ...place(now) });
  // "Thursday: every minute for 12 min, 10 swings"
  else if (hasTag(said, 'clock') && (hasTag(said, 'exercise') || isFollowedByWork(now, index)))
    tellPart(now, said, index);
  else tellContent(now, said);
}
