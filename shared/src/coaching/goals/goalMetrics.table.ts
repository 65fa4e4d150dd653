import type { CoachingGoalCadenceEnum } from '../../api/valueSets/coachingGoalCadenceEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { GoalMetric, GoalType } from './CoachingGoal.ts';

export interface GoalBounds {
  min: number;
  max: number;
  step: number;
}

/** The amounts are those that the coach types. */
export interface GoalMetricRecord extends GoalBounds {
  metric: GoalMetric;
  label: Phrase;
  icon: string;
  defaultTarget?: number;
  /** The target is a number of days in the period. */
  isDayCount?: true;
}

const days = { min: 1, max: 7, step: 1, isDayCount: true } as const;

/** What a coach can ask for. What the client ticks off by hand comes last. */
export const GOAL_METRIC_RECORDS: readonly GoalMetricRecord[] = [
  { metric: 'WORKOUT_DAYS', label: phrase('Training days'), icon: 'barbell-outline', ...days },
  { metric: 'WORKOUTS', label: phrase('Workouts'), icon: 'fitness-outline', min: 1, max: 14, step: 1 },
  {
    metric: 'WORKOUT_VOLUME_KG',
    label: phrase('Weight lifted'),
    icon: 'trending-up-outline',
    min: 100,
    max: 200_000,
    step: 500,
    defaultTarget: 10_000,
  },
  {
    metric: 'MEAL_LOGGING_DAYS',
    label: phrase('Days with meals logged'),
    icon: 'restaurant-outline',
    ...days,
  },
  {
    metric: 'MEALS_LOGGED',
    label: phrase('Meals logged'),
    icon: 'fast-food-outline',
    min: 1,
    max: 42,
    step: 1,
  },
  {
    metric: 'NUTRITION_ADHERENCE',
    label: phrase('Nutrition target'),
    icon: 'nutrition-outline',
    min: 10,
    max: 100,
    step: 5,
    defaultTarget: 80,
  },
  { metric: 'ACTIVITY_DAYS', label: phrase('Active days'), icon: 'bicycle-outline', ...days },
  {
    metric: 'ACTIVITY_DISTANCE_METERS',
    label: phrase('Distance'),
    icon: 'map-outline',
    min: 0.5,
    max: 500,
    step: 0.5,
    defaultTarget: 10,
  },
  {
    metric: 'STEPS',
    label: phrase('Steps'),
    icon: 'footsteps-outline',
    min: 500,
    max: 60_000,
    step: 500,
    defaultTarget: 8000,
  },
  {
    metric: 'MANUAL',
    label: phrase('A habit'),
    icon: 'checkmark-circle-outline',
    min: 1,
    max: 10_000,
    step: 1,
  },
];

/** In pounds and miles. */
export const IMPERIAL_GOAL_BOUNDS: Partial<Record<GoalMetric, GoalBounds & { defaultTarget: number }>> = {
  WORKOUT_VOLUME_KG: { min: 200, max: 440_000, step: 1000, defaultTarget: 20_000 },
  ACTIVITY_DISTANCE_METERS: { min: 0.5, max: 300, step: 0.5, defaultTarget: 6 },
};

/** Stored with a goal, and shown beside its amounts. */
export const GOAL_UNIT_WORDS: Partial<Record<GoalMetric, string>> = {
  MEAL_LOGGING_DAYS: 'days',
  MEALS_LOGGED: 'meals',
  WORKOUT_DAYS: 'days',
  WORKOUTS: 'workouts',
  ACTIVITY_DAYS: 'days',
  STEPS: 'steps',
  NUTRITION_ADHERENCE: '%',
  MANUAL: 'times',
};

export const GOAL_FAMILY_ACCENTS = {
  nutrition: '#2FBF71',
  training: '#FF6B4A',
  activity: '#3B9DF5',
  habit: '#7C6CF5',
} as const;

/** A habit that is ready to be given. */
export interface HabitPreset {
  name: Phrase;
  measurementType: GoalType;
  cadence: CoachingGoalCadenceEnum;
  icon: string;
  target?: number;
  unit?: string;
  timerMinutes?: number;
  emojis?: readonly string[];
}

const tick = (name: Phrase, icon: string): HabitPreset => ({
  name,
  icon,
  measurementType: 'CHECKBOX',
  cadence: 'DAILY',
});
const count = (name: Phrase, icon: string, target: number, unit: string): HabitPreset => ({
  name,
  icon,
  target,
  unit,
  measurementType: 'GOAL_COUNT',
  cadence: 'DAILY',
});
const time = (name: Phrase, icon: string, timerMinutes: number): HabitPreset => ({
  name,
  icon,
  timerMinutes,
  measurementType: 'COUNTDOWN_TIMER',
  cadence: 'DAILY',
});

export const HABIT_PRESETS: readonly HabitPreset[] = [
  count(phrase('Drink water'), 'water-outline', 8, 'glasses'),
  count(phrase('Eat vegetables'), 'leaf-outline', 3, 'portions'),
  count(phrase('Protein'), 'egg-outline', 120, 'g'),
  tick(phrase('In bed by eleven'), 'moon-outline'),
  tick(phrase('No alcohol'), 'wine-outline'),
  tick(phrase('Take creatine'), 'flask-outline'),
  tick(phrase('Screens off an hour before bed'), 'phone-portrait-outline'),
  time(phrase('Stretch'), 'body-outline', 10),
  time(phrase('Breathe'), 'flower-outline', 5),
  time(phrase('Walk after lunch'), 'walk-outline', 15),
  {
    name: phrase('How did you sleep?'),
    icon: 'bed-outline',
    measurementType: 'STAR_RATING',
    cadence: 'DAILY',
  },
  {
    name: phrase('How are you today?'),
    icon: 'happy-outline',
    measurementType: 'EMOJI_CHOICE',
    cadence: 'DAILY',
    emojis: ['😞', '😕', '😐', '🙂', '😄'],
  },
];
