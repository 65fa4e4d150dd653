import type { GoalCadenceEnum } from '@corvanta/shared/src/api/valueSets/goalCadenceEnum.generated';
import type { GoalInstanceVisibilityEnum } from '@corvanta/shared/src/api/valueSets/goalInstanceVisibilityEnum.generated';
import type { GoalMeasurementTypeEnum } from '@corvanta/shared/src/api/valueSets/goalMeasurementTypeEnum.generated';
import type { GoalTrackingSourceEnum } from '@corvanta/shared/src/api/valueSets/goalTrackingSourceEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

type Options<Value extends string> = readonly { value: Value; label: Phrase }[];

export const MEASUREMENTS: Options<GoalMeasurementTypeEnum> = [
  { value: 'CHECKBOX', label: phrase('Tick it off') },
  { value: 'GOAL_COUNT', label: phrase('Reach a number') },
  { value: 'COUNTER', label: phrase('Just count') },
  { value: 'COUNTDOWN_TIMER', label: phrase('Timer') },
  { value: 'STAR_RATING', label: phrase('Stars') },
  { value: 'EMOJI_CHOICE', label: phrase('Mood') },
];

export const CADENCES: Options<GoalCadenceEnum> = [
  { value: 'DAILY', label: phrase('Every day') },
  { value: 'WEEKLY', label: phrase('Every week') },
  { value: 'MONTHLY', label: phrase('Every month') },
  { value: 'TOTAL', label: phrase('In total') },
];

export const SOURCES: Options<GoalTrackingSourceEnum> = [
  { value: 'MANUAL', label: phrase('By me') },
  { value: 'STEPS', label: phrase('Steps') },
  { value: 'WORKOUT', label: phrase('Workouts') },
  { value: 'ACTIVITY', label: phrase('Activities') },
  { value: 'NUTRITION', label: phrase('Food diary') },
];

export const VISIBILITIES: Options<GoalInstanceVisibilityEnum> = [
  { value: 'PRIVATE', label: phrase('Only me') },
  { value: 'INVITE_ONLY', label: phrase('People I invite') },
  { value: 'FOLLOWERS', label: phrase('Followers') },
  { value: 'PUBLIC', label: phrase('Everybody') },
];

/** What a mood or an answer may look like, from the worst to the best. */
export const EMOJI_SETS: readonly (readonly string[])[] = [
  ['😞', '😕', '😐', '🙂', '😄'],
  ['😴', '🥱', '😌', '💪', '🚀'],
  ['🌧️', '☁️', '⛅', '🌤️', '☀️'],
  ['👎', '👍'],
];
