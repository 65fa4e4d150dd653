import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { countMinutes } from './fitTime.ts';
import type { Planned } from './Session.ts';
import { isOnBar } from './withWholeBar.ts';

/** Between two stations, and between two rounds. */
const [REST_SECONDS, ROUND_REST_SECONDS] = [15, 60];
const LONG_REST_SECONDS = 40;

const LEAST_ROUNDS = 2;

/** With long rests, fewer rounds fill the same time. */
export function countCalmRounds(moves: readonly Planned[], rounds: number, minutes = 0): number {
  const further = ((LONG_REST_SECONDS - REST_SECONDS) * (moves.length - 1)) / 60;
  const fitting = Math.round(minutes / (countMinutes(moves, 1, minutes) + further));
  return Math.max(LEAST_ROUNDS, minutes > 0 ? Math.min(rounds, fitting) : rounds - 1);
}

interface Grouping {
  moves: readonly Planned[];
  rounds: number | null;
  exercises: readonly Exercise[];
  /** They need longer to get their breath back. */
  isShortOfBreath: boolean;
  /** Each station begins with a new minute. */
  isEveryMinute: boolean;
}

/** What is done in rounds, or takes turns in pairs. */
export const groupEntries = (
  entries: readonly WorkoutDataEntry[],
  { moves, rounds, exercises, isShortOfBreath, isEveryMinute }: Grouping,
): WorkoutDataEntry[] =>
  joinSame(
    rounds
      ? toRound(withOneBar(entries, exercises), rounds, { isShortOfBreath, isEveryMinute })
      : toPairs(entries, moves),
  );

/** A heavy set and those with less weight behind it are one exercise. */
const joinSame = (entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] =>
  entries.reduce<WorkoutDataEntry[]>((joined, entry) => {
    const last = joined.at(-1);
    const isSame =
      last?.exerciseCode === entry.exerciseCode &&
      !entry.exerciseGroupId &&
      !last?.exerciseGroupId &&
      (last?.exerciseNotes ?? null) === (entry.exerciseNotes ?? null);
    if (!last || !isSame) return [...joined, entry];
    const working = (entry.exerciseData ?? []).filter(({ setType }) => setType !== 'warmup');
    return joined.with(-1, { ...last, exerciseData: numberSets([...(last.exerciseData ?? []), ...working]) });
  }, []);

/** Nobody changes the plates in the middle of a round. */
function withOneBar(
  entries: readonly WorkoutDataEntry[],
  exercises: readonly Exercise[],
): readonly WorkoutDataEntry[] {
  const isLiftedOnBar = ({ exerciseCode }: WorkoutDataEntry) =>
    isOnBar(exercises.find((one) => one.exerciseCode === exerciseCode));
  const loadOf = (set: ExerciseSet | undefined) =>
    Number(findMeasurement(set ?? {}, 'WEIGHT')?.measurementPlaceholder) || Infinity;
  const lightestKg = Math.min(
    ...entries.filter(isLiftedOnBar).map(({ exerciseData }) => loadOf(exerciseData?.at(-1))),
  );
  return entries.map((entry) =>
    isLiftedOnBar(entry) && lightestKg < Infinity
      ? {
          ...entry,
          exerciseData: (entry.exerciseData ?? []).map((set) =>
            loadOf(set) < Infinity ? withTarget(set, 'WEIGHT', Math.min(loadOf(set), lightestKg)) : set,
          ),
        }
      : entry,
  );
}

function toRound(
  entries: readonly WorkoutDataEntry[],
  rounds: number,
  { isShortOfBreath, isEveryMinute }: Pick<Grouping, 'isShortOfBreath' | 'isEveryMinute'>,
): WorkoutDataEntry[] {
  const between = isShortOfBreath ? LONG_REST_SECONDS : REST_SECONDS;
  return entries.map((entry, exerciseOrder) => {
    const set = entry.exerciseData?.findLast(({ setType }) => setType !== 'warmup') ?? {};
    const restSeconds = isEveryMinute
      ? restOfMinute(set)
      : exerciseOrder === entries.length - 1
        ? ROUND_REST_SECONDS
        : between;
    return {
      ...entry,
      exerciseOrder,
      exerciseData: numberSets(Array.from({ length: rounds }, () => withTarget(set, 'REST', restSeconds))),
      exerciseGroupType: 'CIRCUIT' as const,
      exerciseGroupId: 1,
    };
  });
}

const [REP_SECONDS, TIMED_SECONDS, LEAST_REST] = [2.5, 40, 10];

/** Done in half a minute, they rest for the other half. */
function restOfMinute(set: ExerciseSet): number {
  const reps = Number(findMeasurement(set, 'REPS')?.measurementPlaceholder);
  const work = reps ? 5 * Math.round((REP_SECONDS * reps) / 5) : TIMED_SECONDS;
  return Math.max(LEAST_REST, 60 - work);
}

/** Who rests longer before the other half does two exercises, and no superset. */
const LONGEST_BETWEEN = 60;

/** From one to the other people go at once, unless the coach says otherwise. */
function toPairs(entries: readonly WorkoutDataEntry[], moves: readonly Planned[]): WorkoutDataEntry[] {
  const isPaired = (index: number) => moves[index]?.move.isPaired === true;
  let group = 0;
  return entries.map((entry, exerciseOrder) => {
    const isFollowed = isPaired(exerciseOrder + 1);
    if (isFollowed && !isPaired(exerciseOrder)) group += 1;
    const isIn = isFollowed || isPaired(exerciseOrder);
    const restSeconds = Math.min(moves[exerciseOrder]?.move.restSeconds ?? REST_SECONDS, LONGEST_BETWEEN);
    return {
      ...entry,
      exerciseOrder,
      ...(isFollowed && {
        exerciseData: (entry.exerciseData ?? []).map((set) =>
          set.setType === 'warmup' ? set : withTarget(set, 'REST', restSeconds),
        ),
      }),
      ...(isIn && group > 0 && { exerciseGroupType: 'SUPERSET' as const, exerciseGroupId: group }),
    };
  });
}
