/*
 * Refits each planned entry to the weights at hand, and plans again until exercises and weights
 * agree. Each round collects the exercises that withOwnLoads gave no entry or one far too light,
 * and hands both growing lists to the next make.
 */
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { isLight, REPS_AT_NONE } from '../words/changeEffort.ts';
import type { OwnLoads } from '../words/readOwnLoads.ts';
import { plannedKg, plannedOf } from './plannedOf.ts';
import { type Lifter, withOwnLoads } from './withOwnLoads.ts';

/**
 * Needed to end the loop, since an exercise that make plans again despite its refusal is refused
 * again.
 */
const MOST_ROUNDS = 8;
const USUAL_BODY_KG = 65;

interface Owner extends Pick<Lifter, 'isNew' | 't'> {
  exercises: readonly Exercise[];
  bodyKg: number | null | undefined;
  isWoman?: boolean;
  /** Nobody makes them do more because their dumbbells are light. */
  isSpared?: boolean;
  /** Light sets are their usual ones, and spare nothing. */
  isForTone?: boolean;
}

/** Makes a workout for the weights that are there, with other exercises for those that they are too heavy for. */
export function fitOwnLoads<Made extends { workoutData: WorkoutDataEntry[] }>(
  own: readonly OwnLoads[],
  { exercises, bodyKg, isNew, isWoman = false, isSpared = false, isForTone = false, t }: Owner,
  make: (tooHeavy: readonly Exercise[], tooLight: readonly Exercise[]) => Made,
): Made {
  const known = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
  const tooHeavy: Exercise[] = [];
  const tooLight: Exercise[] = [];
  for (let round = 1; ; round += 1) {
    const made = make(tooHeavy, tooLight);
    if (own.length === 0) return made;
    const fitted = made.workoutData.map((planned) => {
      const exercise = known.get(planned.exerciseCode ?? '');
      // A light plan sets isSpared but not isGentle, and for tone it does so only when the entry
      // has notes.
      const lifter = {
        bodyKg: bodyKg ?? USUAL_BODY_KG,
        isNew,
        isWoman,
        isGentle: isSpared,
        isSpared: isSpared || (isLight(planned) && (!isForTone || Boolean(planned.exerciseNotes))),
        t,
      };
      return { exercise, planned, entry: withOwnLoads(planned, exercise, own, lifter) };
    });
    const refused = fitted.flatMap(({ exercise, entry }) => (entry || !exercise ? [] : exercise));
    // Each exercise is reported as too light in one round only; if make still plans it, it stays.
    const light = fitted.flatMap(({ exercise, planned, entry }) =>
      exercise && entry && !tooLight.includes(exercise) && isFarTooLight(planned, entry) ? exercise : [],
    );
    // In the last round, entries without a fitting weight are dropped instead of replaced.
    if (refused.length + light.length === 0 || round === MOST_ROUNDS) {
      return { ...made, workoutData: fitted.flatMap(({ entry }) => entry ?? []) };
    }
    tooHeavy.push(...refused);
    tooLight.push(...light);
  }
}

/** Whoever can do so many gets no stronger by them. */
const TOO_MANY_REPS = 28;
/**
 * Converts the planned last set into repetitions of equal effort with the fitted weight. At half
 * the weight, 10 become 2 × (REPS_AT_NONE + 10) − REPS_AT_NONE, which is REPS_AT_NONE + 20.
 */
const isFarTooLight = (planned: WorkoutDataEntry, entry: WorkoutDataEntry) =>
  ((REPS_AT_NONE + plannedOf(planned.exerciseData?.at(-1), 'REPS')) * plannedKg(planned)) /
    plannedOf(entry.exerciseData?.at(-1), 'WEIGHT') -
    REPS_AT_NONE >
  TOO_MANY_REPS;
