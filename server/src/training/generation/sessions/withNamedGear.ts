import { type Demand, isMet } from './listDemands.ts';
import type { Voice } from './composeSession.ts';
import { findInstead, SAME_MOVEMENT, SAME_MUSCLES } from './replaceUnfit.ts';
import type { Planned } from './Session.ts';
import type { Rated } from './SessionRequest.ts';
import { isForCardio } from './tellKinds.ts';

/** "TRX and dumbbells": where a coach had only dumbbells in mind, one of the rows is done in the TRX. */
export function withNamedGear(
  one: Rated,
  gear: readonly Demand[],
  { voices, isSore }: { voices: readonly Voice[]; isSore: boolean },
): Rated {
  // What a coach chose for a bad back isn't swapped for what only trains the same muscles.
  const least = isSore ? SAME_MOVEMENT : SAME_MUSCLES;
  const planned = gear.reduce<readonly Planned[]>((moves, piece) => {
    if (isMet(moves, piece)) return moves;
    // What is there for another piece stays.
    const isFree = (move: Planned) =>
      !isForCardio(move.exercise) &&
      gear.every(({ isFor }) => !isFor(move) || moves.filter(isFor).length > 1);
    for (const gone of moves.filter(isFree).toReversed()) {
      const others = moves.filter((move) => move !== gone);
      const isFor = (move: Planned) => piece.isFor(move) && !isForCardio(move.exercise);
      const next = findInstead(gone, others, voices, { isFor, least });
      if (next) return moves.map((move) => (move === gone ? next : move));
    }
    return moves;
  }, one.planned);
  return planned === one.planned ? one : { ...one, planned, left: planned };
}
