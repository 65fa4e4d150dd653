import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { SETS, type Role } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import type { Group } from '../Entry.ts';
import type { PlanLine } from '../Fact.ts';
import { addWork } from './addWork.ts';
import { openGroup } from './groups.ts';
import { hasTold, isOfEach, type Now, placeOf, tell } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { readPart, readPauses } from './readPart.ts';
import { tellFrame } from './tellFrame.ts';
import { tellRests } from './tellRests.ts';
import { callSuperset, tellRounds } from './tellRounds.ts';

/** Opens a circuit or a warm-up for the lines below, or makes one of the exercises above. */
export function tellPart(now: Now, line: PlanLine) {
  const group = readPart(line, now.context.reading);
  now.shared = undefined;
  if (group) completeGroup(now, line, group);
  if (!OPENS_NO_ROUNDS.some((isTold) => isTold(now, line, group))) tellRounds(now, line, group);
}

/** Tells a group what the lines around its own say of it. */
function completeGroup(now: Now, line: PlanLine, group: Group) {
  const [next] = now.next;
  // "Finisher" above "3 rounds:"
  if (group.type === 'CIRCUIT' && now.part && !hasTag(line, 'title'))
    group.name = group.name ? `${group.name} (${now.part})` : now.part;
  if (next && hasTag(line, 'turn') && hasTag(next, 'sets')) {
    group.takes = countTaken(group);
    callSuperset(group);
  }
  // "x3, same rest"
  if (hasTag(line, 'same')) group.pause ??= now.before?.pause;
  // "Home circuit, 2 rounds" names the plan that it begins.
  if (now.facts.length === 0 && group.type === 'CIRCUIT')
    now.titles.push(...listTexts(line, 'title').slice(0, 1));
}

/** How many exercises a superset has that tell their own sets. */
const countTaken = ({ type, name }: Group): number =>
  type !== 'SUPERSET' || /giant|gigante/i.test(name) ? Infinity : /tri/i.test(name) ? 3 : 2;

const OPENS_NO_ROUNDS: readonly ((now: Now, line: PlanLine, group: Group | undefined) => boolean)[] = [
  tellOfDays,
  tellWhole,
  tellAround,
  tellPairs,
  openHeading,
  keepAround,
  restBetween,
  shareSets,
  tellWay,
];

/** "Core after both days: 3 rounds of leg raises and planks" */
function tellOfDays(now: Now, line: PlanLine): boolean {
  if (!isOfEach(line) || !hasTag(line, 'exercise') || !hasTold(now, 'day')) return false;
  // "90 s rest, abs at the end of each"
  tellRests(now, onlyTags(line, 'rest'), {}, line);
  tellFrame(now, line, undefined, withoutTags(line, 'title', 'day', 'often'));
  return true;
}

const GOES_ON: ReadonlySet<Role> = new Set(['work', 'part', 'more']);
const WHOLE =
  /^\W*(?:core|abs?|conditioning|cardio|mobility|stretch\p{L}*|abdominales|movilidad|estiramientos)(?:\s+(?:circuit|finisher|work|routine|circuito))?\W*$/iu;

/** "Core circuit" at the end of a day is done, whatever it is. */
function tellWhole(now: Now, line: PlanLine): boolean {
  const [title, ...others] = line.marks;
  const [next] = now.next;
  const isWhole = title?.tag === 'title' && others.length === 0 && WHOLE.test(title.text);
  if (!isWhole || (next && GOES_ON.has(next.role))) return false;
  addWork(now, { ...line, marks: [{ ...title, tag: 'exercise' }] }, placeOf(now), line);
  return true;
}

const isAround = (group: Group | undefined): group is Group =>
  group?.type === 'WARMUP' || group?.type === 'COOLDOWN';

/** "Warm-up: 10 min easy" and "cool-down: 2 km" belong to a run, if there is any. */
function tellAround(now: Now, line: PlanLine, group: Group | undefined): boolean {
  const names = listTexts(line, 'exercise');
  const isOfRun =
    hasTag(line, 'time', 'distance') &&
    !hasTag(line, 'reps') &&
    // "300 free, 200 pull, 100 kick"
    (names.length < 2 || names.every((name) => isPartOfSession(name, true)));
  if (!isAround(group) || !isOfRun) return false;
  const isWarmUp = group.type === 'WARMUP';
  // Below all days it is for each of them.
  const isOfAll = isWarmUp && now.head && !line.isFurther && !now.next.some(({ role }) => role === 'work');
  const all = readEntries(withoutTags(line, 'title'), now.context);
  const [first] = all;
  const isOne = first && all.every(({ exerciseName }) => !exerciseName);
  const entries = (isOne ? [{ ...first, sets: all.flatMap(({ sets }) => sets) }] : all).map((entry) => ({
    ...entry,
    isOwn: true,
    // "Warm up by marching on the spot" is no part of the rounds below it.
    ...(entry.exerciseName && !isActivity(entry.exerciseName) && { group }),
  }));
  tell(now, line, isOfAll ? {} : placeOf(now), {
    is: 'work',
    entries,
    when: isWarmUp ? 'before' : 'after',
  });
  return true;
}

/** "Go straight from one to the other, then rest 90 s" above "pair 1" and "pair 2" */
function tellPairs(now: Now, line: PlanLine): boolean {
  const [next] = now.next;
  const areBelow = next?.role === 'part' && hasTag(next, 'turn');
  if (!areBelow || !hasTag(line, 'turn') || !hasTag(line, 'rest') || hasTag(line, 'exercise')) return false;
  tellRests(now, line, placeOf(now), line);
  return true;
}

/** "For your shoulder:", and "block 2:" of a circuit, which goes on in the same way */
function openHeading(now: Now, line: PlanLine, group: Group | undefined): boolean {
  const [next] = now.next;
  const isHeading = next?.role === 'work' || (next?.role === 'part' && hasTag(line, 'title'));
  if (group || !isHeading || hasTag(line, ...SETS, 'rest')) return false;
  const { group: open } = now;
  const isBegun = now.last.some((entry) => entry.group === open);
  const isOver = open?.type !== 'CIRCUIT' || (isBegun && (next.role === 'part' || !open.isParted));
  [now.part] = listTexts(line, 'title');
  if (open && !isBegun) open.isParted = hasTag(line, 'title');
  now.group = isOver ? undefined : isBegun && open ? { ...open } : open;
  return true;
}

/** "Finish with a cool-down" */
function keepAround(now: Now, line: PlanLine, group: Group | undefined): boolean {
  const [next] = now.next;
  const isAlone = next?.role !== 'work' && next?.role !== 'part' && !hasTag(line, 'exercise', ...SETS);
  if (!isAround(group) || !isAlone) return false;
  tell(now, line, placeOf(now), { is: 'note' });
  return true;
}

/** "Rest 15 s between the moves" above them */
function restBetween(now: Now, line: PlanLine, group: Group | undefined): boolean {
  const isAbove =
    !now.last.some((entry) => !now.group || entry.group === now.group) &&
    (now.group !== undefined || now.next[0]?.role === 'part');
  if (group || !isAbove || !hasTag(line, 'rest') || hasTag(line, 'exercise', ...SETS)) return false;
  now.group ??= openGroup('CIRCUIT', '');
  Object.assign(now.group, readPauses(line, false));
  return true;
}

/** "3x10 of each:" above what is done so */
function shareSets(now: Now, line: PlanLine, group: Group | undefined): boolean {
  const areShared = hasTag(line, 'sets', 'reps', 'effort') && !hasTag(line, 'exercise', 'distance');
  if (group || !areShared) return false;
  now.group = undefined;
  [now.shared] = readEntries(line, now.context);
  return true;
}

/** "Then 8 x 250 m" */
function tellWay(now: Now, line: PlanLine): boolean {
  if (hasTag(line, 'exercise') || !hasTag(line, 'distance')) return false;
  addWork(now, line, placeOf(now), line);
  return true;
}
