import { hasTag, joinLines, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import type { MarkedLine, Tag } from '../marks/tags.ts';
import { MEASURES } from '../values/measures.ts';
import { readTimes } from '../values/readAmounts.ts';
import { listNumbers } from '../values/numbers.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import type { WeightChange } from '../values/readWeightChange.ts';
import { withChangedWeights } from '../work/changeSets.ts';
import { restOf, withRest } from '../work/entries.ts';
import { readWork } from '../work/readWork.ts';
import type { PlanEntry } from './Told.ts';

type Said = Pick<MarkedLine, 'text' | 'marks'>;
interface Context {
  reading: Reading;
  isExercise: IsExercise;
}

/** The exercise with a change that it keeps when more is said of it later. */
export const changeBy = (entry: PlanEntry, change: WeightChange): PlanEntry => ({
  ...withChangedWeights(entry, change),
  changes: [...(entry.changes ?? []), change],
});

/** The exercise with what is said of it now, in place of what was said of the same before. */
export function sayAgain(entry: PlanEntry, line: Said, context: Context): PlanEntry {
  const [share] = listTexts(line, 'load').flatMap((load) => (/%/.test(load) ? listNumbers(load) : []));
  // "80% of the weight" is less than it was, and no share of a maximum.
  if (share && weighsKilos(entry)) {
    // "Weeks 1-2 60%, weeks 3-4 70%" are both shares of what is written.
    const changes = (entry.changes ?? []).filter(({ by }) => by?.unit !== '%' || by.isAdded);
    const whole =
      changes.length === (entry.changes ?? []).length
        ? entry
        : sayAgain({ ...entry, changes }, { text: '', marks: [] }, context);
    const lighter = changeBy(whole, { isDeload: false, by: { amount: share, unit: '%', isAdded: false } });
    return sayAgain(lighter, withoutTags(line, 'load'), context);
  }
  const tags = listReplaced(line, entry.line, context.reading);
  const [rounds] = listTexts(line, 'rounds').flatMap(listNumbers);
  const said = joinLines(
    withoutTags(entry.line, ...tags),
    withoutTags(line, 'number', 'exercise', 'of', 'rounds'),
  );
  const [read] = readWork(said, context.reading, context.isExercise, rounds ?? entry.group?.rounds);
  if (!read) return entry;
  const { group, exerciseGroupId, exerciseGroupName, exerciseGroupType } = entry;
  const again: PlanEntry = {
    ...read,
    exerciseName: entry.exerciseName ?? null,
    ...(entry.isSubject && { isSubject: true }),
    ...(entry.isMain && { isMain: true }),
    trainingMaxKg: read.trainingMaxKg ?? entry.trainingMaxKg ?? null,
    ...(group && { group, exerciseGroupId, exerciseGroupName, exerciseGroupType }),
  };
  const rest = tags.includes('rest') ? undefined : restOf(entry);
  return (entry.changes ?? [])
    .map((change) => withoutReplaced(change, tags))
    .reduce<PlanEntry>(changeBy, rest ? withRest(again, rest) : again);
}

const weighsKilos = ({ exerciseData }: PlanEntry): boolean =>
  exerciseData?.some((set) =>
    set.setMeasurements?.some(
      ({ measurementCode, measurementValue }) =>
        measurementCode === 'WEIGHT' && typeof measurementValue === 'number',
    ),
  ) ?? false;

/** "60 kg but 12 reps" */
const BUT = /(?<!\p{L})(?:but|pero)(?!\p{L})/iu;

/** Nobody runs 20 minutes ten times who ran one minute before. */
function isLonger(line: Said, before: Said, reading: Reading): boolean {
  const sets = before.marks.findIndex(({ tag }) => tag === 'sets');
  const repeated = before.marks.slice(sets + 1).find(({ tag }) => tag === 'time');
  const [own = 0] = listTexts(line, 'time').flatMap((time) => readTimes(time, reading));
  const [last = 0] = sets >= 0 && repeated ? readTimes(repeated.text, reading) : [];
  return last > 0 && own >= LEAST_RUN && own >= 3 * last;
}
const LEAST_RUN = 600;

/** What a line says anew. */
function listReplaced(line: Said, before: Said, reading: Reading): Tag[] {
  const tags = line.marks.map(({ tag }) => tag).filter((tag) => tag !== 'note' && tag !== 'exercise');
  // "Last set to failure" leaves the repetitions of the others as they are.
  const isOfLast = listTexts(line, 'kind').some((kind) => /last|[uú]ltim/i.test(kind));
  if (isOfLast) return tags.filter((tag) => tag !== 'reps');
  // New repetitions are told with their sets, or each for itself.
  const hasAims = hasTag(line, 'reps', 'time', 'distance');
  // "Week 2: 8 km" and "20 min without a break" are one run where week 1 had repeats.
  const isWhole =
    !hasTag(line, 'sets', 'rounds') &&
    (listTexts(line, 'distance').some((way) => /\d\s*(?:km?|mi\p{L}*)$/iu.test(way)) ||
      isLonger(line, before, reading));
  return [
    ...tags,
    ...(isWhole ? (['sets', 'rounds', 'rest', 'note', 'kind', 'load'] as const) : []),
    ...(hasAims ? (['reps', 'time', 'distance'] as const) : []),
    ...(hasTag(line, 'reps') && hasTag(line, 'load') && !BUT.test(line.text) ? (['sets'] as const) : []),
  ];
}

const TAG_OF: Readonly<Record<string, Tag>> = {
  WEIGHT: 'load',
  REPS: 'reps',
  DISTANCE: 'distance',
  DURATION: 'time',
  RPE: 'effort',
  SETS: 'sets',
  REST: 'rest',
};

/** Of "2 sets, 10% less" the weight is left when new sets are told. */
function withoutReplaced(change: WeightChange, tags: readonly Tag[]): WeightChange {
  const { volume, sets, moreSets, reps, rpe, rest, by, also, ...others } = change;
  const isLeft = (step: typeof by) => step && !tags.includes(TAG_OF[MEASURES[step.unit][0]] ?? 'note');
  return {
    ...others,
    ...(!tags.includes('sets') && {
      ...(volume && { volume }),
      ...(sets && { sets }),
      ...(moreSets && { moreSets }),
    }),
    ...(reps && !tags.includes('reps') && { reps }),
    ...(rpe && !tags.includes('effort') && { rpe }),
    ...(rest && !tags.includes('rest') && { rest }),
    ...(by && isLeft(by) && { by }),
    ...(also && isLeft(also) && { also }),
  };
}
