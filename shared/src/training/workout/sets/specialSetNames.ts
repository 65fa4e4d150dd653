import { type Phrase, phrase } from '../../../localization/phrase.ts';
import type { SetType } from '../../measurements/WorkoutDataEntry.ts';

/** What sets are called that aren't ordinary working sets. */
export const SPECIAL_SET_NAMES: Readonly<Record<Exclude<SetType, 'normal'>, Phrase>> = {
  warmup: phrase('Warm-up'),
  dropset: phrase('Drop set'),
  myorep: phrase('Myo-reps'),
  failure: phrase('To failure'),
};

export const specialSetName = (setType: SetType | null | undefined): Phrase | undefined =>
  setType && setType !== 'normal' ? SPECIAL_SET_NAMES[setType] : undefined;
