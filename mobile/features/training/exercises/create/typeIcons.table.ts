/*
 * Gives each type of exercise its icon. The keys follow the code in the shared type table, so a
 * code that is added or removed there has to be added or removed here too.
 */
import type { ExerciseType } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import type { IconName } from '#/components/type/Icon';

export const TYPE_ICONS: Readonly<Record<ExerciseType['exerciseTypeCode'], IconName>> = {
  WEIGHT_AND_REPS: 'barbell-outline',
  REPS_ONLY: 'repeat-outline',
  WEIGHTED_BODYWEIGHT: 'body-outline',
  ASSISTED_BODYWEIGHT: 'accessibility-outline',
  BAND_AND_REPS: 'infinite-outline',
  HOLD: 'hand-left-outline',
  DURATION: 'timer-outline',
  WEIGHT_AND_DURATION: 'hourglass-outline',
  DISTANCE_AND_DURATION: 'map-outline',
  LAPS_AND_DISTANCE: 'sync-outline',
  SPEED_AND_DISTANCE: 'speedometer-outline',
  VIDEO_ONLY: 'videocam-outline',
};
