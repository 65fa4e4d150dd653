import { expect, test } from 'vitest';
import {
  formatAchievementDeltaNumber,
  formatAchievementValue,
  formatVolumeWithUnit,
  formatWeightWithUnit,
} from './figureTexts.ts';

test.each([
  [formatVolumeWithUnit(1234.6, 'metric'), '1,235 kg'],
  [formatVolumeWithUnit(1000, 'imperial'), '2,205 lbs'],
  [formatVolumeWithUnit(0, 'metric'), ''],
  [formatWeightWithUnit(null, 'metric'), ''],
  [formatWeightWithUnit(82.5, 'metric'), '82.5 kg'],
  [formatAchievementValue(100, null, 'KG', 'metric'), '100 kg'],
  [formatAchievementValue(12.345, null, 'reps', 'metric'), '12.3 reps'],
  [formatAchievementValue(0, null, 'reps', 'metric'), '0 reps'],
  [formatAchievementValue(undefined, 'WEIGHT', null, 'metric'), ''],
  [formatAchievementDeltaNumber(2.5, 'WEIGHT', 'metric'), '+2.5'],
  [formatAchievementDeltaNumber(-1.25, null, 'metric'), '-1.3'],
  [formatAchievementDeltaNumber(0, null, 'metric'), '0'],
])('a card says "%s"', (text, expected) => expect(text).toBe(expected));
