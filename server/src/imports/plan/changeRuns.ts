/*
 * Fits a later, shorter line about a run or another timed or measured activity to the entry that
 * is already there. Extra reps become extra sets, a new time or count changes the equal repeats
 * among the sets, and a new way replaces the matching marks of the entry's line. Where a line
 * doesn't fit the repeats, changeTurns gives undefined and replaceWays keeps just the exercise of
 * the old line.
 */
import { hasTag, joinLines, listTexts, onlyTags } from '../marks/MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { readTimes } from '../values/readAmounts.ts';
import type { Reading } from '../values/Reading.ts';
import type { WeightChange } from '../values/readWeightChange.ts';
import { withChangedWeights } from '../work/changeSets.ts';
import { ACTIVITY } from './tellWork.ts';
import type { PlanEntry } from './Told.ts';

type Said = Pick<MarkedLine, 'text' | 'marks'>;

export const isWay = (line: Said) => hasTag(line, 'time', 'distance') && !hasTag(line, 'reps');
export const isMoved = ({ exerciseName }: PlanEntry) => ACTIVITY.test(exerciseName ?? '');

/** "One more rep" of 6x400 m are seven. */
export function ofRepeats(entry: PlanEntry, change: WeightChange): WeightChange {
  // One more rep becomes moreSets: 1, and by is dropped so that it isn't counted as reps too.
  // Other changes pass through untouched.
  const { by, ...others } = change;
  return isMoved(entry) && by?.unit === 'REPS' ? { ...others, moreSets: by.amount } : change;
}

const LEAST_TURNS = 3;

/** Of "7 times run 2 min, walk 1 min" a later "run 3 min" changes each, and "8 times" how many there are. */
export function changeTurns(entry: PlanEntry, line: Said, reading: Reading): PlanEntry | undefined {
  const all = entry.exerciseData ?? [];
  const keys = all.map(({ setMeasurements }) => JSON.stringify(setMeasurements));
  // The first set that equals its neighbour stands for the repeats. A warm-up and an end that
  // measure something else don't count as turns.
  const key = keys.find((one, index) => one === keys[index + 1]);
  const turns = keys.filter((one) => one === key).length;
  const [time, ...others] = listTexts(line, 'time');
  const [count] = [...listTexts(line, 'sets'), ...listTexts(line, 'rounds')].flatMap(listNumbers);
  if (
    turns < LEAST_TURNS ||
    hasTag(line, 'reps', 'distance', 'step') ||
    others.length > 0 ||
    !(time ?? count)
  )
    return undefined;
  // Sets beside the repeats stay in the total: of 9 sets with 7 turns, "8 times" makes 9 - 7 + 8 =
  // 10.
  const counted = count
    ? withChangedWeights(entry, { isDeload: false, sets: all.length - turns + count })
    : entry;
  const [seconds] = time ? readTimes(time, reading) : [];
  // Sets are compared with the old key after the count has changed, so added repeats that are like
  // the others get the new time as well, and a different warm-up keeps its own.
  return {
    ...counted,
    exerciseData: (counted.exerciseData ?? []).map((set) => ({
      ...set,
      setMeasurements: (set.setMeasurements ?? []).map((one) =>
        seconds && one.measurementCode === 'DURATION' && JSON.stringify(set.setMeasurements) === key
          ? { ...one, measurementValue: seconds }
          : one,
      ),
    })),
  };
}

export const WAYS: readonly Tag[] = ['time', 'distance'];
/** Longer than this, a new way isn't that of each repeat. */
const MOST_LONGER = 2;

/** "Thursday 6x3 min" changes the repeats of a run between its warm-up and its end, and "Thursday 5 km" all of it. */
export function replaceWays(entry: PlanEntry, line: Said): Said {
  const own = entry.line;
  const isOne = ({ marks }: Said) => marks.filter(({ tag }) => WAYS.includes(tag)).length === 1;
  // Finds a sets mark with a time or distance right behind it. For a sets mark at the very end,
  // the fallback is its own tag, which is no way.
  const at = own.marks.findIndex(
    ({ tag }, index) => tag === 'sets' && WAYS.includes(own.marks[index + 1]?.tag ?? tag),
  );
  const way = line.marks.find(({ tag }) => WAYS.includes(tag));
  const sets = line.marks.find(({ tag }) => tag === 'sets');
  const rest = line.marks.find(({ tag }) => tag === 'rest');
  const load = line.marks.find(({ tag }) => tag === 'load');
  const before = own.marks[at + 1];
  // A line with its own sets may change the kind of way, as from 400 m to 3 min. Without sets, the
  // way must be like the old one, or it replaces all but the exercise.
  if (!way || !before || at < 0 || !isOne(line) || !(sets ?? isAlike(before, way)))
    return joinLines(onlyTags(own, 'exercise'), line);
  // What the new line doesn't tell is undefined here, and the old mark stays. An index of -1
  // matches no mark.
  const changed = new Map([
    [at, sets],
    [at + 1, way],
    [own.marks.findIndex(({ tag }, index) => tag === 'rest' && index > at), rest],
    [own.marks.findIndex(({ tag }) => tag === 'load'), load],
  ]);
  return {
    ...own,
    marks: own.marks.map((mark, index) => {
      // Start and end stay those of the old mark, because the line's text isn't rewritten. From
      // here on a mark's text can differ from what stands at its place in the line.
      const { tag, text } = changed.get(index) ?? mark;
      return { ...mark, tag, text };
    }),
  };
}

/** "Week 2: 500 m" is said of each of "6x400 m", and "30 min" not of "3x10 min". */
function isAlike(before: Mark, way: Mark): boolean {
  // For "6x400 m", 500 m is within 2 * 400 and has the same unit. For "3x10 min", 30 is more than
  // 2 * 10, so it is taken for the whole.
  const [first = 0, second = 0] = [before, way].map(({ text }) => listNumbers(text)[0]);
  return (
    before.tag === way.tag &&
    second <= MOST_LONGER * first &&
    /\d\s*\p{L}*$/u.exec(before.text)?.[0].replace(/[\d\s]+/, '') ===
      /\d\s*\p{L}*$/u.exec(way.text)?.[0].replace(/[\d\s]+/, '')
  );
}
