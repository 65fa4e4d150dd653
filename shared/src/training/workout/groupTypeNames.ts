import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { ExerciseGroupType } from '../measurements/WorkoutDataEntry.ts';

/** What a group is called that has no name of its own. */
export const GROUP_TYPE_NAMES: Record<ExerciseGroupType, Phrase> = {
  SUPERSET: phrase('Superset'),
  CIRCUIT: phrase('Circuit'),
  INTERVAL: phrase('Intervals'),
  WARMUP: phrase('Warm-up'),
  COOLDOWN: phrase('Cool-down'),
  SECTION: phrase('Section'),
};
