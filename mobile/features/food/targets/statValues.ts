import { formatBodyWeight } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { formatHeight } from '@corvanta/shared/src/training/measurements/formatHeight';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** What people tell about their body in numbers. */
export type BodyStat = 'age' | 'heightCm' | 'weightKg' | 'goalWeightKg';

export const STAT_LABELS: Record<BodyStat, Phrase> = {
  age: phrase('Age'),
  heightCm: phrase('Height'),
  weightKg: phrase('Weight'),
  goalWeightKg: phrase('Goal weight'),
};

export function statText(stat: BodyStat, value: number, system: MeasurementSystem): string {
  if (stat === 'age') return String(value);
  return stat === 'heightCm' ? formatHeight(value, system) : formatBodyWeight(value, system);
}
