import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import type { Planned } from './Session.ts';

interface Sore {
  injuries: readonly string[];
  /** What strengthens the front of the thigh and can be done with little bending, where it is there. */
  quads: Exercise | undefined;
  /** What holds the back without bending it, where all of the body is trained. */
  trunk: Exercise | undefined;
}

const FOR_QUADS = { sets: 3, reps: 12, seconds: null, restSeconds: null, isPaired: false, way: 'easy' };
const FOR_TRUNK = { ...FOR_QUADS, sets: 2, reps: 8, way: null };
const LEAST_FOR_LEGS = 2;
const HOLDS_BACK = /BRIDGE$|HIP\.THRUST$/;
const CURL = /^(?!.*LEG\.CURL).*CURL$/;

/** Strong thighs are what helps a knee most, and a strong trunk the back, and one light curl is enough for a sore elbow. */
export function withSparedJoints(
  moves: readonly Planned[],
  { injuries, quads, trunk }: Sore,
): readonly Planned[] {
  const isCurl = ({ exercise }: Planned) => CURL.test(exercise.exerciseCode);
  const first = moves.find(isCurl);
  const spared = injuries.includes('Elbow pain')
    ? moves.filter((one) => one === first || !isCurl(one) || one.move.isPaired)
    : moves;
  const forLegs = spared.filter(({ exercise }) => mainBucketOf(exercise) === 'legs');
  const isMissing =
    injuries.includes('Knee pain') &&
    forLegs.length >= LEAST_FOR_LEGS &&
    forLegs.every(({ exercise }) => mainGroupOf(exercise) !== 'QUADS') &&
    forLegs.every(({ move }) => !move.isPaired);
  const withQuads =
    quads && isMissing
      ? spared.toSpliced(1, 0, { exercise: quads, move: { ...FOR_QUADS, name: quads.exerciseName } })
      : spared;
  const isHeld = withQuads.some(
    ({ exercise }) => mainBucketOf(exercise) === 'core' || HOLDS_BACK.test(exercise.exerciseCode),
  );
  return trunk && injuries.includes('Lower back pain') && !isHeld
    ? [...withQuads, { exercise: trunk, move: { ...FOR_TRUNK, name: trunk.exerciseName } }]
    : withQuads;
}
