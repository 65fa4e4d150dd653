export type BmiCategory = 'underweight' | 'healthy' | 'overweight' | 'obese';

/** The categories of the World Health Organization, each from its lowest value on. */
export function bmiCategory(bmi: number): BmiCategory {
  if (bmi < 18.5) return 'underweight';
  if (bmi < 25) return 'healthy';
  return bmi < 30 ? 'overweight' : 'obese';
}
