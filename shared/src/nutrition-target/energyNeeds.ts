import { phrase } from '../localization/phrase.ts';

/** Kilocalories of a kilogram of body weight that comes or goes. */
export const KCAL_PER_KG = 7700;

export type Sex = 'male' | 'female';

/** What the profile's gender says about energy. Null when it says nothing. */
export function sexFromGender(gender: string | null | undefined): Sex | null {
  if (gender === 'Male') return 'male';
  return gender === 'Female' ? 'female' : null;
}

export type ActivityLevel = 'sedentary' | 'light' | 'moderate' | 'active' | 'athlete';

export const ACTIVITY_ORDER: readonly ActivityLevel[] = [
  'sedentary',
  'light',
  'moderate',
  'active',
  'athlete',
];

/** The factors by which the day's activity raises the basal rate. */
export const ACTIVITY = {
  sedentary: { label: phrase('Mostly sitting'), hint: phrase('Desk work, little exercise'), factor: 1.2 },
  light: {
    label: phrase('Lightly active'),
    hint: phrase('On your feet, or training 1 to 2 days a week'),
    factor: 1.375,
  },
  moderate: { label: phrase('Active'), hint: phrase('Training 3 to 5 days a week'), factor: 1.55 },
  active: { label: phrase('Very active'), hint: phrase('Training hard 6 to 7 days a week'), factor: 1.725 },
  athlete: { label: phrase('Athlete'), hint: phrase('Two sessions a day, or heavy work'), factor: 1.9 },
};

interface Body {
  sex: Sex;
  weightKg: number;
  heightCm: number;
  /** In years. */
  age: number;
}

/** Kilocalories a day at rest, by the Mifflin-St Jeor equation. */
export const mifflinStJeorBmr = ({ sex, weightKg, heightCm, age }: Body) =>
  10 * weightKg + 6.25 * heightCm - 5 * age + (sex === 'male' ? 5 : -161);

/** Kilocalories that a day takes. */
export const tdee = (basalRate: number, level: ActivityLevel) => basalRate * ACTIVITY[level].factor;

/** What a weekly pace, in percent of the weight, adds to a day's energy or takes from it. */
export const kcalPerDayOfRate = (ratePctPerWeek: number, weightKg: number) =>
  ((Math.abs(ratePctPerWeek) / 100) * weightKg * KCAL_PER_KG) / 7;
