import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { hasOneOf } from '../exercises/hasGear.ts';
import { isSameForLegs } from '../exercises/movements.ts';
import type { Planned } from './Session.ts';
import type { SessionRequest } from './SessionRequest.ts';

const ON_ONE_LEG = ['BULGARIAN.SPLIT.SQUAT', 'REVERSE.LUNGE', 'GOBLET.REVERSE.LUNGE'];
const HINGE_ON_ONE_LEG = ['SINGLE.LEG.ROMANIAN.DEADLIFT'];
const WITH_THE_BODY = ['PUSH-UP'];

/** What is as hard with a light weight as these are with a heavy one. */
const HARDER: Readonly<Record<string, readonly string[]>> = {
  'GOBLET.SQUAT': ON_ONE_LEG,
  'DUMBBELL.SQUAT': ON_ONE_LEG,
  'DUMBBELL.FRONT.SQUAT': ON_ONE_LEG,
  'DOUBLE.KETTLEBELL.FRONT.SQUAT': ON_ONE_LEG,
  'DUMBBELL.DEADLIFT': HINGE_ON_ONE_LEG,
  'DUMBBELL.ROMANIAN.DEADLIFT': HINGE_ON_ONE_LEG,
  'KETTLEBELL.DEADLIFT': HINGE_ON_ONE_LEG,
  'KETTLEBELL.ROMANIAN.DEADLIFT': HINGE_ON_ONE_LEG,
  'DUMBBELL.BENCH.PRESS': WITH_THE_BODY,
  'DUMBBELL.FLOOR.PRESS': WITH_THE_BODY,
  'KETTLEBELL.FLOOR.PRESS': WITH_THE_BODY,
  'KETTLEBELL.SWING': ['SINGLE.ARM.KETTLEBELL.SWING'],
};

/** Of two kinds, nobody feels the second. */
const IS_PUSH_UP = /PUSH-UP$/;

const OLD = 60;
const LEAST_WITH_THE_BODY = 12;

/** Thirty squats with a light kettlebell bore whoever is strong. Who balances badly, or begins, goes on with them. */
export function toHarder(
  moves: readonly Planned[],
  tooLight: readonly Exercise[],
  { maker, asked, injuries, heard }: SessionRequest,
): readonly Planned[] {
  const { experienceLevel, age } = maker.person.privateMeta ?? {};
  const isSteady =
    !heard.wishes.includes('easy') &&
    injuries.length === 0 &&
    experienceLevel !== 'Beginner' &&
    (age ?? 0) < OLD;
  if (!isSteady || tooLight.length === 0) return moves;
  return moves.reduce<Planned[]>((done, one) => {
    const codes = tooLight.includes(one.exercise) ? (HARDER[one.exercise.exerciseCode] ?? []) : [];
    const others = [...done, ...moves].map(({ exercise }) => exercise);
    const harder = codes
      .flatMap((code) => maker.sources.exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [])
      .find(
        (exercise) =>
          !others.some(
            (other) =>
              other === exercise ||
              isSameForLegs(other, exercise) ||
              [other, exercise].every(({ exerciseCode }) => IS_PUSH_UP.test(exerciseCode)),
          ) &&
          !asked.unwanted.includes(exercise) &&
          (exercise.exerciseEquipment?.required ?? []).every((choice) => hasOneOf(choice, asked.wishes)),
      );
    if (!harder || asked.wanted.includes(one.exercise)) return [...done, one];
    const reps =
      one.move.reps && codes === WITH_THE_BODY ? Math.max(LEAST_WITH_THE_BODY, one.move.reps) : one.move.reps;
    return [...done, { exercise: harder, move: { ...one.move, reps } }];
  }, []);
}
