import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { BmiCategory } from '@corvanta/shared/src/food/nutrition-target/bmiCategory';

/** The scale begins here and is 25 units wide. */
export const BMI_SCALE_MIN = 15;

/** Each band ends at its limit, where the next one begins. */
export const BMI_BANDS: readonly { cat: BmiCategory; to: number }[] = [
  { cat: 'underweight', to: 18.5 },
  { cat: 'healthy', to: 25 },
  { cat: 'overweight', to: 30 },
  { cat: 'obese', to: 40 },
];

export const BMI_CATEGORY_STYLES: Readonly<Record<BmiCategory, { label: Phrase; color: string }>> = {
  underweight: { label: phrase('light'), color: '#38BDF8' },
  healthy: { label: phrase('healthy'), color: '#22C55E' },
  overweight: { label: phrase('above'), color: '#F59E0B' },
  obese: { label: phrase('well above'), color: '#F97316' },
};
