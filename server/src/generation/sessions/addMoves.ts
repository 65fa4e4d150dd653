import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import { HEAVY_REPS, withFurther } from './fitTime.ts';
import type { IsForPart } from './namedParts.ts';
import type { Planned } from './Session.ts';
import type { Suited } from './SessionRequest.ts';
import { isStretch } from './tellKinds.ts';

/** Where no coach has planned for the same parts together, others know what each of them needs. */
export const addParts = (
  planned: readonly Planned[],
  missing: readonly IsForPart[],
  { sessions, unwanted }: { sessions: readonly Suited[]; unwanted: readonly Exercise[] },
) =>
  missing.reduce<readonly Planned[]>((done, isForPart) => {
    if (done.some(({ exercise }) => isForPart(exercise))) return done;
    const further = listUsual(sessions).find(
      (one) =>
        isForPart(one.exercise) &&
        !isStretch(one.exercise) &&
        !unwanted.includes(one.exercise) &&
        (one.move.reps !== null || mainBucketOf(one.exercise) === 'core'),
    );
    if (!further) return done;
    // A third exercise for the legs makes room.
    const isThird = ({ exercise, move }: Planned, index: number) =>
      !move.isPaired &&
      !done[index + 1]?.move.isPaired &&
      done.slice(0, index).filter((one) => mainBucketOf(one.exercise) === mainBucketOf(exercise)).length > 1;
    const surplus = done.findLastIndex(isThird);
    return withFurther(surplus < 0 ? done : done.toSpliced(surplus, 1), alone(further));
  }, planned);

const MANY = 10;

/** What others with much the same wish do besides: above all for what has had the least. */
export function findMore(
  sessions: readonly Suited[],
  taken: readonly Planned[],
  { planned, isBeside }: { planned: readonly Planned[]; isBeside: (one: Planned) => boolean },
) {
  const parts = new Set(planned.map(({ exercise }) => mainBucketOf(exercise)));
  const isForCore = parts.size === 1;
  const countHad = ({ exercise }: Planned) => {
    const part = mainBucketOf(exercise);
    const count = taken.filter((one) => mainBucketOf(one.exercise) === part).length;
    // There is more of the legs than of the chest, and the middle helps with everything.
    return part === 'legs' ? count / 2 : part === 'core' && !isForCore ? MANY : count;
  };
  const [further] = listUsual(sessions)
    .filter(
      (one) =>
        // What is added helps the great lifts, and is none of them.
        (one.move.reps ?? 0) > HEAVY_REPS &&
        parts.has(mainBucketOf(one.exercise)) &&
        !isBeside(one) &&
        taken.every(({ exercise }) => exercise !== one.exercise && !isSameMovement(exercise, one.exercise)),
    )
    .toSorted((one, other) => countHad(one) - countHad(other));
  return further && alone(further);
}

/** What is done in a round is lighter than it would be otherwise. */
const listUsual = (sessions: readonly Suited[]) =>
  sessions.flatMap((one) => (one.session.rounds ? [] : one.planned.filter(one.suits)));

const alone = (one: Planned): Planned => ({ ...one, move: { ...one.move, isPaired: false } });
