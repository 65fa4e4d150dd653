import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { OptimWorkoutNotice } from '@corvanta/shared/src/training/optim/generateOptimUserWorkout';

/** Tell people where a made workout could not follow their wishes. */
export const NOTICE_TEXTS: Readonly<Record<OptimWorkoutNotice, Phrase>> = {
  circuitFallback: phrase('These exercises make no good circuit, so they stand one after another.'),
  circuitLoadsGuided: phrase('Take lighter weights in a circuit: you rest less.'),
  circuitLoadsOpen: phrase('Choose weights for the circuit that you can keep for all rounds.'),
  supersetUnavailable: phrase('No two of these exercises go well together as a superset.'),
  cardioOmitted: phrase('There is no room or no equipment for cardio.'),
  cooldownOmitted: phrase('There is no time left for a cool-down.'),
  durationOverrun: phrase('It takes a little longer than you wanted.'),
  easingIn: phrase('It has fewer sets than usual, because you are coming back after a break.'),
  durationShortfall: phrase('It is shorter than you wanted: there is not more to do with this equipment.'),
};
