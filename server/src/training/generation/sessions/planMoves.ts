import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { inEnglish, type Translate } from '@corvanta/shared/src/localization/phrase';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getOptimExerciseRelationshipMetadata } from '@corvanta/shared/src/training/optim/exerciseTraits';
import { makeListedWorkout } from '@corvanta/shared/src/training/optim/makeWorkout';
import {
  buildCatalogByCode,
  buildWorkoutDataFromOptim,
} from '@corvanta/shared/src/training/optim/workoutFromOptim';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { stepOf, withReps } from '../words/changeEffort.ts';
import type { Maker } from '../words/Maker.ts';
import type { Move, Planned } from './Session.ts';
import { IN_PLACE_OF_WEIGHTS, WAYS } from './ways.table.ts';
import { needsGear } from './tellKinds.ts';
import { isOnBar } from './withWholeBar.ts';

/** The exercises as the coach wants them done, with the weights that the person lifts. */
export function planMoves(
  { sources, person, now }: Maker,
  moves: readonly Planned[],
  wishes: WorkoutWishes,
  t: Translate = inEnglish,
): WorkoutDataEntry[] {
  const lifted = moves.filter(isLifted);
  const exercises = makeListedWorkout(
    lifted.map(({ exercise, move }) => ({
      code: exercise.exerciseCode,
      sets: move.sets,
      // Of more, nobody knows so well what they lift.
      reps: Math.min(move.reps ?? REPS_OF_TIME, REPS_OF_TIME),
    })),
    wishes,
    sources,
    person,
    now,
  );
  const { workoutData } = buildWorkoutDataFromOptim({ exercises }, buildCatalogByCode(sources.exercises));
  const isKnown = (code: string) =>
    sources.completedWorkouts.some((log) => log.workoutData?.some((entry) => entry.exerciseCode === code));
  const warm = new Map<string, number>();
  return moves.map((one, index) => {
    const { exercise, move } = one;
    const planned = workoutData[lifted.indexOf(one)];
    const entry =
      planned && move.reps !== null
        ? isKnown(exercise.exerciseCode)
          ? planned
          : spareTired(asWritten(planned, move, person.measurementSystem), {
              isTired: moves.slice(0, index).some((before) => isTiring(before, exercise)),
              system: person.measurementSystem,
            })
        : countOut(createWorkoutData({ exercise }), move, planned);
    // A machine gives enough to hold on to.
    const isHeld = move.way === 'hold on' && needsGear(exercise) && !isInHands(exercise);
    const note = move.way && !isHeld && WAYS[move.way];
    return {
      ...entry,
      exerciseData: withRest(warmUpOnce(entry.exerciseData ?? [], exercise, warm), move),
      ...(note && { exerciseNotes: t(note) }),
    };
  });
}

const isInHands = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).some(([usual = '']) => /DUMBBELLS|KETTLEBELLS/.test(usual));

const HEAVY = { reps: 8, sets: 3 };
const NEARLY_AS_MUCH = 0.8;

/** Whether somebody did heavy sets before of what is nearly the same, and nearly as heavy. */
function isTiring({ exercise, move }: Planned, next: Exercise): boolean {
  const [before, after] = [exercise, next].map(getOptimExerciseRelationshipMetadata);
  if (!before || !after) return false;
  return (
    before.referenceExerciseCode === after.referenceExerciseCode &&
    after.relativeWeight >= NEARLY_AS_MUCH * before.relativeWeight &&
    after.relativeWeight <= before.relativeWeight &&
    move.sets >= HEAVY.sets &&
    (move.reps ?? Infinity) <= HEAVY.reps &&
    [exercise, next].every(isOnBar)
  );
}

const TIRED_SHARE = 0.88;

function spareTired(
  entry: WorkoutDataEntry,
  { isTired, system }: { isTired: boolean; system: MeasurementSystem },
): WorkoutDataEntry {
  if (!isTired) return entry;
  return {
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set) => {
      const loadKg = TIRED_SHARE * Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
      const step = stepOf(loadKg, system);
      return loadKg > 0 ? withTarget(set, 'WEIGHT', Math.round(loadKg / step) * step) : set;
    }),
  };
}

const WARM_SHARE = 0.6;

/** After heavy bench presses nobody begins with light ones again, only because the grip is closer. */
function warmUpOnce(
  sets: readonly ExerciseSet[],
  exercise: Exercise,
  warm: Map<string, number>,
): ExerciseSet[] {
  const lift = getOptimExerciseRelationshipMetadata(exercise)?.referenceExerciseCode;
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  if (!lift || working.length === sets.length) return [...sets];
  const loadKg = Number(findMeasurement(working.at(-1) ?? {}, 'WEIGHT')?.measurementPlaceholder) || 0;
  const beforeKg = warm.get(lift) ?? 0;
  warm.set(lift, Math.max(beforeKg, loadKg));
  // A light clean prepares nobody for a heavy deadlift.
  if (beforeKg > (isOnBar(exercise) ? WARM_SHARE * loadKg : 0)) return numberSets(working);
  // Before two sets, one is enough.
  return sets.length > 2 * working.length - 1 ? numberSets(sets.slice(-working.length - 1)) : [...sets];
}

/** Swings for half a minute are about so many. */
const REPS_OF_TIME = 15;
/** Something hangs from the belt, or lies on the back. */
export const IS_ADDED = /^WEIGHTED\.(?!SIT).*(?:UP|DIP)$/;

/** Whether the person's strength says how heavy it is. */
const isLifted = ({ exercise, move }: Planned) =>
  (exercise.exerciseMeasurements?.includes('WEIGHT') === true || IS_ADDED.test(exercise.exerciseCode)) &&
  !IN_PLACE_OF_WEIGHTS.test(move.way ?? '');

/** A warm-up is lighter than this share of what follows. */
const WARMUP_SHARE = 0.85;

/** Two repetitions stay in reserve while nobody knows what somebody bears. */
const MOST_RPE = 8;
const withRepsLeft = (set: ExerciseSet) =>
  Number(findMeasurement(set, 'RPE')?.measurementPlaceholder) > MOST_RPE
    ? withTarget(set, 'RPE', MOST_RPE)
    : set;

/** Who never logged it does as often as the coach says, with what they are thought to lift. */
function asWritten(entry: WorkoutDataEntry, { reps }: Move, system: MeasurementSystem): WorkoutDataEntry {
  if (reps === null) return entry;
  // The great lifts are planned for eight at most, so more of them need less weight.
  const sets = (entry.exerciseData ?? []).map((set) =>
    set.setType === 'warmup' ? set : withRepsLeft(withReps(set, reps, system)),
  );
  const weightOf = (set: ExerciseSet | undefined) =>
    Number(findMeasurement(set ?? {}, 'WEIGHT')?.measurementPlaceholder) || 0;
  const workingKg = weightOf(sets.at(-1));
  const isLighter = (set: ExerciseSet) => weightOf(set) <= WARMUP_SHARE * workingKg;
  return {
    ...entry,
    exerciseData: numberSets(sets.filter((set) => set.setType !== 'warmup' || isLighter(set))),
  };
}

const loadOf = (entry: WorkoutDataEntry | undefined) =>
  findMeasurement(entry?.exerciseData?.at(-1) ?? {}, 'WEIGHT')?.measurementPlaceholder;

function countOut(
  entry: WorkoutDataEntry,
  { sets, reps, seconds }: Move,
  planned?: WorkoutDataEntry,
): WorkoutDataEntry {
  const [first = {}] = entry.exerciseData ?? [];
  const timeCode =
    first.setMeasurements?.find(({ measurementCode }) => measurementCode.endsWith('DURATION'))
      ?.measurementCode ?? 'DURATION';
  const counted = reps ? withTarget(first, 'REPS', reps) : withTarget(first, timeCode, seconds);
  const loadKg = Number(loadOf(planned));
  const set = loadKg > 0 ? withTarget(counted, 'WEIGHT', loadKg) : counted;
  return { ...entry, exerciseData: numberSets(Array.from({ length: sets }, () => set)) };
}

/** After light twelves nobody rests longer than this, whatever the goal is. */
const LONGEST_RESTS: readonly (readonly [leastReps: number, seconds: number])[] = [
  [15, 75],
  [12, 90],
  [8, 120],
];

function withRest(sets: readonly ExerciseSet[], { reps, restSeconds }: Move): ExerciseSet[] {
  const [, longest = Infinity] = LONGEST_RESTS.find(([least]) => (reps ?? 0) >= least) ?? [];
  return sets.map((set) => {
    const usual = Number(findMeasurement(set, 'REST')?.measurementPlaceholder) || 0;
    const seconds = restSeconds ?? Math.min(longest, usual);
    return set.setType === 'warmup' || seconds === usual ? set : withTarget(set, 'REST', seconds);
  });
}

/** Even the lightest weight is too heavy for the person. */
export const isTooHeavy = ({ exerciseData = [] }: WorkoutDataEntry, one: Planned) =>
  isLifted(one) &&
  one.move.reps !== null &&
  !IS_ADDED.test(one.exercise.exerciseCode) &&
  !exerciseData.some((set) => Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder) > 0);
