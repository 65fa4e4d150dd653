import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { countAsSaid, makeHarderOrEasier } from './changes/changeSets.ts';
import { exchange, leaveAtThat } from './changes/exchange.ts';
import { type Asked, type Change, hearChange } from './changes/hearChange.ts';
import { makeElsewhere } from './changes/makeElsewhere.ts';
import { makeLongerOrShorter, planAnew } from './changes/planAnew.ts';
import { keepExercises, withKnownLoads } from './changes/withKnownLoads.ts';
import { ease } from './planByWords.ts';
import { readLessEffort } from './words/changeEffort.ts';
import type { Maker } from './words/Maker.ts';
import type { Sore } from './words/readSore.ts';

/** The exercises of a workout after a change. What is `leftOut` doesn't come back, but for whoever names it. */
export function changeByWords(
  maker: Maker,
  { workoutData: all = [] }: Workout,
  written: string,
  sore?: Sore,
  { t = inEnglish, leftOut = [], saidBefore = [] }: Partial<Pick<Asked, 't' | 'leftOut' | 'saidBefore'>> = {},
): WorkoutDataEntry[] {
  const change = hearChange({ maker, all, written, sore, t, leftOut, saidBefore });
  const changed =
    keepExercises(change) ?? // "I only have two 4 kg dumbbells"
    makeElsewhere(change) ?? // "At home", of a HIIT
    makeHarderOrEasier(change) ?? // "One more set of squats"
    countAsSaid(change) ?? // "4 sets each"
    changeExercises(change);
  return withKnownLoads(changed, change);
}

/** Once some are swapped, left out, added or in another order, the rest stays or is made for another time or place. */
function changeExercises(change: Change): WorkoutDataEntry[] {
  const exchanged = exchange(change);
  const entries =
    leaveAtThat(exchanged) ?? // "No lunges", "planks first"
    makeLongerOrShorter(exchanged) ?? // "20 min", of a HIIT
    planAnew(exchanged); // "Longer", "at the gym", "for strength"
  return ease(change.maker, entries, readLessEffort(change.said));
}
