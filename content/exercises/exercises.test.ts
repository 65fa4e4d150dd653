import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { createExerciseCatalogSearch } from '@corvanta/shared/src/training/exercises/search/createExerciseCatalogSearch';
import { inDarkAppearance } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { EXERCISE_STEPS } from '@corvanta/shared/src/localization/spanish/exerciseSteps.table';
import { expect, test } from 'vitest';
import { root } from '../../scripts/tools.ts';
import { families } from './families.ts';
import { toExercises } from './toExercises.ts';

const exercises = toExercises(families, () => []);
const search = createExerciseCatalogSearch(exercises);

test.each([
  ['pullups', 'PULL-UP'],
  ['press bench', 'BARBELL.BENCH.PRESS'],
  ['bnech pres', 'BARBELL.BENCH.PRESS'],
  ['dumbell curls', 'DUMBBELL.CURL'],
  ['rdl', 'ROMANIAN.DEADLIFT'],
  ['ohp', 'BARBELL.OVERHEAD.PRESS'],
  ['lat pulldown', 'LAT.PULLDOWN'],
  ['lat pull down', 'LAT.PULLDOWN'],
  ['squat', 'BARBELL.SQUAT'],
  ['squats', 'BARBELL.SQUAT'],
  ['deadlift', 'BARBELL.DEADLIFT'],
  ['pushups', 'PUSH-UP'],
  ['push up', 'PUSH-UP'],
  ['bicep curl', 'DUMBBELL.CURL'],
  ['tricep pushdown', 'TRICEPS.PUSHDOWN'],
  ['side raise', 'LATERAL.RAISE'],
  ['hip thrust', 'BARBELL.HIP.THRUST'],
  ['calf raises', 'STANDING.CALF.RAISE'],
  ['bench', 'BARBELL.BENCH.PRESS'],
  ['curl', 'DUMBBELL.CURL'],
  ['row', 'DUMBBELL.ROW'],
  ['lunges', 'DUMBBELL.LUNGE'],
  ['plank', 'PLANK'],
  ['situp', 'SIT.UP'],
  ['run', 'RUNNING'],
  ['swings', 'KETTLEBELL.SWING'],
  ['chins', 'CHIN-UP'],
  ['pulups', 'PULL-UP'],
  ['pressups', 'PUSH-UP'],
  ['stepups', 'STEP.UP'],
  ['legpress', 'LEG.PRESS'],
  ['1 arm row', 'DUMBBELL.ROW'],
  ['stiff legged deadlift', 'STIFF.LEG.DEADLIFT'],
])('"%s" finds %s first', (query, code) => {
  expect(search(query)[0]?.exerciseCode).toBe(code);
});

test('each exercise has as many steps in Spanish as in English', () => {
  const spanish = Object.entries(EXERCISE_STEPS).map(([code, steps]) => [code, steps.length]);
  const english = exercises.map((one) => [one.exerciseCode, one.exerciseInstructions?.[0]?.steps.length]);
  expect(Object.fromEntries(spanish)).toEqual(Object.fromEntries(english));
});

test('no two exercises share a code or a name, and what they refer to exists', () => {
  const codes = exercises.map(({ exerciseCode }) => exerciseCode);
  const names = exercises.map(({ exerciseName }) => normalizeName(exerciseName));
  const named = exercises.flatMap((exercise) => [
    ...(exercise.recommendedExerciseCodes ?? []),
    ...(exercise.relatedExerciseCodes ?? []),
  ]);
  expect(new Set(codes).size).toBe(codes.length);
  expect(new Set(names).size).toBe(names.length);
  expect(named.filter((code) => !codes.includes(code))).toEqual([]);
});

test('what is drawn is drawn for both appearances, and found there', () => {
  const folder = join(root, 'content/media/exercises');
  const light = readdirSync(folder).filter((name) => name !== 'dark');
  const found = light.map((name) => inDarkAppearance(`/exercises/${name}`));
  expect(found).toEqual(readdirSync(join(folder, 'dark')).map((name) => `/exercises/dark/${name}`));
});
