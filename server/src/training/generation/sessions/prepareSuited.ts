import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isSameRide } from '../exercises/isSameRide.ts';
import type { Near } from './findSessions.ts';
import { nameForLevel, WALK, walksFirst } from './nameForLevel.ts';
import { hasWeights, prepareChecks } from './prepareChecks.ts';
import type { Planned } from './Session.ts';
import type { SessionRequest, Suited } from './SessionRequest.ts';
import { isForEndurance } from './tellKinds.ts';
import { IN_PLACE_OF_WEIGHTS } from './ways.table.ts';

/** Sessions of others as this person would do them, on the machine that they name, and with their weights. */
export function prepareSuited(request: SessionRequest, tooHeavy: readonly Exercise[]) {
  const byName = new Map(request.maker.sources.exercises.map((one) => [one.exerciseName, one]));
  const createCheck = prepareChecks(request, tooHeavy);
  return (near: Near): Suited => {
    const moves = near.session.moves.flatMap((move) => {
      const exercise = byName.get(nameForLevel(request, near, move.name));
      // Nobody fills bottles who has dumbbells.
      const isReplaced = hasWeights(request.asked.wishes) && IN_PLACE_OF_WEIGHTS.test(move.way ?? '');
      return exercise ? { exercise, move: isReplaced ? { ...move, way: null } : move } : [];
    });
    const planned = onMachine(moves, request);
    return { ...near, planned, left: planned.filter(createCheck(near)) };
  };
}

const isBike = ({ exerciseEquipment }: Exercise) =>
  exerciseEquipment?.required?.[0]?.[0] === 'STATIONARY_BIKE';

/** On the machine that somebody names, and on no other. */
function onMachine(
  planned: readonly Planned[],
  { machines, maker, text }: SessionRequest,
): readonly Planned[] {
  const [named] = machines.filter(isForEndurance);
  if (!named) return planned;
  const machine = walksFirst(named.exerciseName, maker, text)
    ? (maker.sources.exercises.find(({ exerciseName }) => exerciseName === WALK) ?? named)
    : named;
  return planned.map((one) => {
    if (!isForEndurance(one.exercise)) return one;
    const same = machines.find((other) => isSameRide(other, one.exercise));
    // Whether somebody walks or runs is for the coach to say, and an air bike is no other one.
    return same && !isBike(same) ? one : { ...one, exercise: same ?? machine };
  });
}
