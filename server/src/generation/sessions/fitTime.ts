import { clamp } from '@corvanta/shared/src/utils/clamp';
import type { Planned, Session } from './Session.ts';

/** Nobody looks at the clock so closely. */
const [SHORTER, LONGER] = [0.85, 1.2];
const [LEAST_SETS, MOST_SETS] = [2, 5];
const [LEAST_ROUNDS, MOST_ROUNDS] = [2, 8];

/** More or less of the same, for whoever has another time than the coach planned for. */
export function fitTime({ minutes: planned, rounds }: Session, moves: readonly Planned[], minutes = planned) {
  const share = minutes / planned;
  if (share > SHORTER && share < LONGER) return { rounds, moves };
  if (rounds) return { rounds: clamp(Math.round(rounds * share), LEAST_ROUNDS, MOST_ROUNDS), moves };
  const count = moves.reduce((sum, { move }) => sum + move.sets, 0);
  return { rounds, moves: share < 1 ? shorten(moves, count * share) : lengthen(moves, count * share) };
}

/** First each exercise loses a set, the last ones before the others, and then the last ones go. */
function shorten(moves: readonly Planned[], target: number): readonly Planned[] {
  const left = [...moves];
  const countSets = () => left.reduce((sum, { move }) => sum + move.sets, 0);
  for (let at = left.length - 1; at >= 0 && countSets() > target; at -= 1) {
    const one = left[at];
    if (one && one.move.sets > LEAST_SETS) left[at] = withSets(one, one.move.sets - 1);
  }
  while (left.length > 2 && countSets() - LEAST_SETS >= target) left.pop();
  return left;
}

function lengthen(moves: readonly Planned[], target: number): readonly Planned[] {
  const left = [...moves];
  let missing = Math.round(target) - left.reduce((sum, { move }) => sum + move.sets, 0);
  for (let round = 0; round < 2; round += 1)
    for (const [at, one] of left.entries())
      if (missing > 0 && one.move.sets < MOST_SETS) {
        left[at] = withSets(one, one.move.sets + 1);
        missing -= 1;
      }
  return left;
}

const withSets = ({ exercise, move }: Planned, sets: number): Planned => ({
  exercise,
  move: { ...move, sets },
});
