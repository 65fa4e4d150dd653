import { expect, test } from 'vitest';
import { activeFormula, bmrOxford, calculateBmr, goalTargets, recommendedFormula } from './energy.ts';
import { buildStandardsTable, calculateMaxLift, findAgeGroup, type MaxLiftInput } from './maxLift.ts';
import {
  calculatePeptideFillPercent,
  calculatePeptidePullUnits,
  formatPeptidePullUnits,
  isPeptideSyringeCapacityExceeded,
  isPeptideVialExceeded,
} from './peptideDose.ts';

const lift = (more: Partial<MaxLiftInput>): MaxLiftInput => ({
  liftType: 'squat',
  weight: '100',
  reps: '10',
  bodyweight: '80',
  gender: 'male',
  ageGroup: '18-39',
  isImperial: false,
  ...more,
});

test.each([
  [{}, 133.33, 'intermediate'],
  [{ reps: '1' }, 100, 'novice'],
  [{ reps: '1', weight: '99.9' }, 99.9, 'untrained'],
  [{ reps: '36' }, 3600, 'elite'],
  [{ weight: '82,5', reps: '1' }, 82.5, 'untrained'],
])('%o lifts %d at most: %s', (typed, oneRM, level) => {
  const result = calculateMaxLift(lift(typed));
  expect(result?.oneRM).toBeCloseTo(oneRM, 2);
  expect(result?.level).toBe(level);
});

test('numbers that are missing or odd give no maximum, and pounds the same ratio as kilograms', () => {
  for (const typed of [
    { reps: '37' },
    { reps: '0.5' },
    { weight: '' },
    { bodyweight: '0' },
    { weight: 'x' },
  ]) {
    expect(calculateMaxLift(lift(typed))).toBeNull();
  }
  const inPounds = calculateMaxLift(lift({ weight: '300', reps: '1', bodyweight: '200', isImperial: true }));
  expect(inPounds?.ratio).toBeCloseTo(1.5);
  expect([15, 17, 18, 39, 52, 80, null].map(findAgeGroup)).toEqual([
    '14-17',
    '14-17',
    '18-39',
    '18-39',
    '50-59',
    '70+',
    '18-39',
  ]);
  const table = buildStandardsTable({ ...lift({ isImperial: true }), bodyweightKg: 83 });
  expect(table[3]).toEqual({ bodyweight: 176, isOwn: true, weights: [220, 265, 397, 485] });
  expect(table.filter(({ isOwn }) => isOwn)).toHaveLength(1);
});

const man = { sex: 'male', ageYears: 30, weightKg: 80, heightCm: 180 };

test('five equations tell what a body burns at rest', () => {
  expect(calculateBmr('mifflin', man)).toBe(1780);
  expect(calculateBmr('harris', man)).toBeCloseTo(1853.63);
  expect(calculateBmr('katch', man)).toBeNull();
  expect(calculateBmr('katch', { ...man, bodyFatPercent: 0 })).toBe(2098);
  expect(calculateBmr('cunningham', { ...man, bodyFatPercent: 20 })).toBe(1908);
  expect([29, 30, 59, 60].map((ageYears) => Math.round(bmrOxford({ ...man, ageYears })))).toEqual([
    1825, 1729, 1729, 1594,
  ]);
  expect(bmrOxford({ ...man, sex: '' })).toBeCloseTo(1473.2);
});

test('a picked equation comes back with the body fat that it needs', () => {
  expect([undefined, 8, 20].map(recommendedFormula)).toEqual(['mifflin', 'cunningham', 'katch']);
  expect([activeFormula('katch', undefined), activeFormula('katch', 8), activeFormula('harris', 8)]).toEqual([
    'mifflin',
    'katch',
    'harris',
  ]);
});

test('nobody is told to eat too little', () => {
  const [cut, maintain, bulk] = goalTargets(1400, { sex: 'female' });
  expect(cut).toMatchObject({ calories: 1200, deltaPercent: -20 });
  expect(cut?.weeklyChangeKg).toBeCloseTo(-0.18);
  expect([maintain?.calories, bulk?.calories]).toEqual([1400, 1540]);
  expect(goalTargets(1400)[0]?.calories).toBe(1120);
  expect([14, 24, 25].map((cutPercent) => goalTargets(2000, { cutPercent })[0]?.description.source)).toEqual([
    'A gentle deficit that is easy to keep up',
    'A sustainable deficit that preserves muscle',
    'An aggressive deficit, best for short pushes',
  ]);
});

const dose = { vialMg: 5, waterMl: 2, doseMcg: 250, syringeCapacityUnits: 100 };

test.each([
  [dose, '10', 10, false],
  [{ ...dose, syringeCapacityUnits: 30 }, '10', 100 / 3, false],
  [{ ...dose, doseMcg: 2000, syringeCapacityUnits: 50 }, '80', 100, true],
  [{ ...dose, syringeCapacityUnits: 10 }, '10', 100, false],
  [{ ...dose, vialMg: 0 }, '0', 0, false],
  [{ ...dose, doseMcg: 312 }, '12.5', 12.5, false],
  [{ ...dose, syringeCapacityUnits: 0 }, '10', 0, true],
])('%o is drawn to %s units', (input, units, percent, isTooMuch) => {
  expect(formatPeptidePullUnits(calculatePeptidePullUnits(input))).toBe(units);
  expect(calculatePeptideFillPercent(input)).toBeCloseTo(percent);
  expect(isPeptideSyringeCapacityExceeded(input)).toBe(isTooMuch);
  expect(formatPeptidePullUnits(Number.NaN)).toBe('0');
});

test.each([
  [5000, false],
  [5001, true],
])('a vial of 5 mg has too little for %s mcg: %s', (doseMcg, isExceeded) =>
  expect(isPeptideVialExceeded({ ...dose, doseMcg })).toBe(isExceeded),
);
