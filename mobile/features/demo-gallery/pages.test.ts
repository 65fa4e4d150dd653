import { readFileSync } from 'node:fs';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { filterCandidates } from '@corvanta/shared/src/training/optim/filterCandidates';
import { makeWorkout, toOptimContext } from '@corvanta/shared/src/training/optim/makeWorkout';
import { buildOptimProfile } from '@corvanta/shared/src/training/optim/profiles';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import { USUAL_WISHES } from '@corvanta/shared/src/training/optim/workoutWishes';
import { expect, test } from 'vitest';
import { sectionProgress } from './page-kit/sectionProgress';
import {
  buildFixScatter,
  buildPathGeometry,
  ROUTE_POINTS,
} from './people-and-route-pages/move/routeGeometry';
import { ALTERNATIVES } from './training-pages/library/alternatives.table';
import { controlValue, funnelOf, OPTIONS, TIME, VIRAD_START } from './training-pages/programs/viradControls';
import { POOL } from './training-pages/programs/viradPool.table';

const RANGE = { from: 0.94, to: 0.44 };

test.each([
  // A long page.
  [1000, 248, 5000, 0],
  [1000, 448, 5000, 0.5],
  [1000, 648, 5000, 1],
  [0, 0, 5000, 1],
  // The page ends before the section gets up to the middle of the window.
  [1000, 299, 1100, 1],
  // All of it fits.
  [700, 0, 780, 1],
])('a section at %i, scrolled by %i of %i, has come in by %f', (top, scrollY, contentHeight, progress) => {
  const view = { scrollY, viewportHeight: 800, contentHeight };
  expect(sectionProgress(top, view, RANGE)).toBeCloseTo(progress);
});

/** Written at set-up, as the app ships them. */
const exercises = JSON.parse(
  readFileSync(new URL('../../../.build/content/exercises.json', import.meta.url), 'utf8'),
) as Exercise[];
const byCode = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));

test('the funnel shows what the catalogue has, roughly', () => {
  const profiles = exercises.map(buildOptimProfile);
  const leftFor = (split: OptimSplit, gym: keyof typeof POOL) => {
    const person = { privateMeta: null, measurementSystem: 'metric' } as const;
    const sources = { exercises, completedWorkouts: [] };
    const now = new Date('2026-03-02T17:00:00Z');
    const wishes = { ...USUAL_WISHES, gymChoice: gym };
    const { inputs } = makeWorkout(wishes, sources, person, { split, seed: 1, now });
    const context = toOptimContext(sources, person, now);
    return filterCandidates(profiles, inputs, context, new Map(), now.getTime()).eligible.length;
  };
  const differences = Object.entries(POOL).flatMap(([gym, bySplit]) =>
    Object.entries(bySplit).map(([split, shown]) => {
      const left = leftFor(split as OptimSplit, gym as keyof typeof POOL);
      return Math.abs(shown - left) / left;
    }),
  );
  expect(Math.max(...differences)).toBeLessThan(0.1);
});

test('five minutes more never bring fewer exercises', () => {
  for (const { value: goal } of OPTIONS.goal) {
    for (const cardio of [false, true]) {
      let before = 0;
      for (let minutes = TIME.least; minutes <= TIME.most; minutes += TIME.step) {
        const { picked } = funnelOf({ ...VIRAD_START, minutes, goal, cardio });
        expect(picked).toBeGreaterThanOrEqual(before);
        before = picked;
      }
    }
  }
});

test('controls tell what they are set to', () => {
  expect(controlValue('time', VIRAD_START)).toBe('45 minutes');
  expect(controlValue('gym', { ...VIRAD_START, gym: 'bodyweight' })).toBe('Nothing');
  const extras = [{ warmup: false }, { warmup: true }, { warmup: true, cardio: true }];
  expect(extras.map((some) => controlValue('extras', { ...VIRAD_START, cardio: false, ...some }))).toEqual([
    'None',
    '1 on',
    '2 on',
  ]);
});

test.each(ALTERNATIVES)('$name is in the catalogue as it is shown', ({ id, name, muscles, equipment }) => {
  const exercise = byCode.get(id);
  expect(exercise?.exerciseName).toBe(name);
  const primary = exercise?.exerciseMuscles?.flatMap((one) => (one.isPrimary ? [one.muscleCode] : []));
  expect(muscles.map(({ muscleCode }) => muscleCode)).toEqual(primary);
  const choices = exercise?.exerciseEquipment?.required ?? [];
  expect(equipment.map(({ code }, index) => choices[index]?.includes(code))).toEqual(choices.map(() => true));
});

test('a way is drawn into its box, and positions lie around it on every device alike', () => {
  const { d, fractions } = buildPathGeometry(ROUTE_POINTS, { width: 108, height: 62, margin: 8 });
  expect(d).toMatch(/^M 24\.56 44\.80 L 35\.60 44\.80/);
  expect(fractions.at(-1)).toBe(1);
  expect(buildPathGeometry([{ x: 1, y: 1 }], { width: 108, height: 62 })).toMatchObject({
    total: 1,
    fractions: [0],
  });
  const fixes = buildFixScatter();
  expect(fixes).toHaveLength(24);
  expect(fixes[0]?.x).toBeCloseTo(8.82, 2);
  expect(fixes[20]?.y).toBeCloseTo(14.69, 2);
});
