import { type Phrase, phrase } from '../../localization/phrase.ts';
import { DAY_NAMES } from '../../localization/weekdayNames.ts';

export interface IntakeOption<Value extends string | number = string> {
  value: Value;
  label: Phrase;
}

/** The value of "none" where several answers may be chosen. */
export const INTAKE_NONE = 'none';

export const PREFERRED_DAY_OPTIONS: readonly IntakeOption[] = [
  { value: 'monday', label: DAY_NAMES[1] },
  { value: 'tuesday', label: DAY_NAMES[2] },
  { value: 'wednesday', label: DAY_NAMES[3] },
  { value: 'thursday', label: DAY_NAMES[4] },
  { value: 'friday', label: DAY_NAMES[5] },
  { value: 'saturday', label: DAY_NAMES[6] },
  { value: 'sunday', label: DAY_NAMES[0] },
];

export const TRAINING_DAYS_OPTIONS: readonly IntakeOption<number>[] = [1, 2, 3, 4, 5, 6, 7].map((value) => ({
  value,
  label: value === 1 ? phrase('1 day') : phrase('{days} days', { days: value }),
}));

export const HOME_EQUIPMENT_OPTIONS: readonly IntakeOption[] = [
  { value: 'dumbbells', label: phrase('Dumbbells') },
  { value: 'barbell', label: phrase('Barbell and plates') },
  { value: 'kettlebell', label: phrase('Kettlebell') },
  { value: 'bands', label: phrase('Bands') },
  { value: 'bench', label: phrase('Bench') },
  { value: 'rack', label: phrase('Rack') },
  { value: 'pullUpBar', label: phrase('Pull-up bar') },
  { value: 'cardioMachine', label: phrase('Bike, rower or treadmill') },
  { value: INTAKE_NONE, label: phrase('Nothing yet') },
];

export const INJURY_AREA_OPTIONS: readonly IntakeOption[] = [
  { value: INTAKE_NONE, label: phrase('Nothing hurts') },
  { value: 'neck', label: phrase('Neck') },
  { value: 'shoulder', label: phrase('Shoulder') },
  { value: 'elbow', label: phrase('Elbow') },
  { value: 'wrist', label: phrase('Wrist') },
  { value: 'back', label: phrase('Back') },
  { value: 'hip', label: phrase('Hip') },
  { value: 'knee', label: phrase('Knee') },
  { value: 'ankle', label: phrase('Ankle') },
];

export const SLEEP_HOURS_OPTIONS: readonly IntakeOption[] = [
  { value: 'under5', label: phrase('Less than 5 hours') },
  { value: '5to6', label: phrase('5 to 6 hours') },
  { value: '6to7', label: phrase('6 to 7 hours') },
  { value: '7to8', label: phrase('7 to 8 hours') },
  { value: 'over8', label: phrase('More than 8 hours') },
];

export const SLEEP_PATTERN_OPTIONS: readonly IntakeOption[] = [
  { value: 'steady', label: phrase('The same every night') },
  { value: 'weekends', label: phrase('Later at weekends') },
  { value: 'shifts', label: phrase('I work in shifts') },
  { value: 'broken', label: phrase('I often wake up') },
];

export const STRESS_LEVEL_OPTIONS: readonly IntakeOption<number>[] = [
  { value: 0, label: phrase('Hardly any') },
  { value: 1, label: phrase('A little') },
  { value: 2, label: phrase('It comes and goes') },
  { value: 3, label: phrase('Most days') },
  { value: 4, label: phrase('Nearly all the time') },
];

export const TRAVEL_OPTIONS: readonly IntakeOption[] = [
  { value: 'never', label: phrase('Hardly ever') },
  { value: 'monthly', label: phrase('About once a month') },
  { value: 'fortnightly', label: phrase('Every second week') },
  { value: 'weekly', label: phrase('Nearly every week') },
];

export const PAST_ATTEMPT_OPTIONS: readonly IntakeOption[] = [
  { value: INTAKE_NONE, label: phrase('Nothing so far') },
  { value: 'alone', label: phrase('Training on my own') },
  { value: 'app', label: phrase('Another app') },
  { value: 'trainer', label: phrase('A personal trainer') },
  { value: 'classes', label: phrase('Classes') },
  { value: 'diet', label: phrase('A strict diet') },
];

export const PAST_STRUGGLE_OPTIONS: readonly IntakeOption[] = [
  { value: 'time', label: phrase('Too little time') },
  { value: 'motivation', label: phrase('I lost interest') },
  { value: 'injury', label: phrase('I got hurt') },
  { value: 'results', label: phrase('Nothing changed') },
  { value: 'plan', label: phrase('I had no plan') },
  { value: 'food', label: phrase('Eating well was hard') },
  { value: 'travel', label: phrase('I was away too often') },
];

export const SUCCESS_MARKER_OPTIONS: readonly IntakeOption[] = [
  { value: 'stronger', label: phrase('Lifting more') },
  { value: 'leaner', label: phrase('Clothes that fit better') },
  { value: 'energy', label: phrase('More energy') },
  { value: 'pain', label: phrase('Less pain') },
  { value: 'habit', label: phrase('Training without thinking about it') },
  { value: 'event', label: phrase('A race, a trip or a day that matters') },
];
