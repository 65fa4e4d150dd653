import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { beforeEach, expect, test } from 'vitest';
import { setLanguage } from '#/lib/localization/chosenLanguage';
import { database } from '../database';
import { surroundings } from '../surroundings';
import { getExerciseRecency, getRecencyFilterAvailability } from './exerciseRecency';
import { listVoiceMatchExercises } from './listVoiceMatchExercises';
import {
  clearLocalExercises,
  countExercises,
  deleteExercisesByCodes,
  getCachedRelatedCodes,
  getExerciseByCode,
  getExercisesByCodes,
} from './localExercises';
import { type LocalExercisesQuery, queryLocalExercises } from './queryLocalExercises';
import { upsertExercises } from './upsertExercises';

const NOW = Date.parse('2026-06-30T12:00:00Z');
const daysAgo = (days: number) => new Date(NOW - days * 86_400_000).toISOString();
surroundings.now = () => NOW;

const exercise = (exerciseName: string, more: Partial<Exercise> = {}): Exercise => ({
  exerciseCode: exerciseName.toUpperCase().replaceAll(' ', '.'),
  exerciseName,
  exerciseTypeCode: 'WEIGHT_AND_REPS',
  publishStatusCode: 'PUBLISHED',
  createdAt: daysAgo(400),
  updatedAt: daysAgo(400),
  ...more,
});
const alias = (...names: string[]) => names.map((exerciseName) => ({ localeCode: 'en-US', exerciseName }));

beforeEach(async () => {
  await clearLocalExercises();
  await upsertExercises([
    exercise('Barbell Bench Press', {
      popularityRating: 98,
      exerciseTranslations: alias('Barbell Bench Press', 'Bench Press'),
      exerciseMuscles: [
        { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true },
        { muscleCode: 'TRICEPS_BRACHII' },
      ],
      exerciseEquipment: { required: [['BARBELL'], ['FLAT_BENCH']] },
    }),
    exercise('Incline Bench Press', { popularityRating: 99, createdAt: daysAgo(31), updatedAt: daysAgo(2) }),
    exercise('Triceps Pushdown', {
      popularityRating: 80,
      exerciseMuscles: [{ muscleCode: 'TRICEPS_BRACHII', isPrimary: true }],
      exerciseEquipment: { required: [['SINGLE_CABLE_MACHINE']] },
    }),
    exercise('Bench Tour', { exerciseTypeCode: 'VIDEO_ONLY', popularityRating: 100 }),
    exercise('Bench Idea', { publishStatusCode: 'DRAFT' }),
    exercise('My Bench Thing', { publishStatusCode: 'UNREVIEWED', ownerUserId: 'me' }),
  ]);
});

/** More than a statement can ask for. */
const WORDS = Array.from({ length: 2000 }, (_, index) => `word${index}`).join(' ');

const namesFor = async (query: LocalExercisesQuery) =>
  (await queryLocalExercises(query)).items.map((item) => item.exerciseName);

test('exercises are found by their codes, however these are written', async () => {
  await database.write(() =>
    database.execute("UPDATE exercises SET payload = '{' WHERE exercise_code = 'TRICEPS.PUSHDOWN'"),
  );
  const found = await getExercisesByCodes([
    ' bench.tour ',
    'BENCH.TOUR',
    '',
    null,
    'TRICEPS.PUSHDOWN',
    'NONE',
  ]);
  expect([...found.keys()]).toEqual(['BENCH.TOUR']);
  expect((await getExerciseByCode('barbell.bench.press'))?.popularityRating).toBe(98);
  expect(await getExerciseByCode(undefined)).toBeUndefined();
});

test('an exercise has one row, whoever brings it', async () => {
  const renamed = exercise('Bench Tour', { exerciseName: 'Bench Walk' });
  expect(await upsertExercises([renamed, renamed, exercise('Squat')])).toEqual({ inserted: 1, updated: 1 });
  expect(await countExercises()).toBe(7);
  expect((await getExerciseByCode('BENCH.TOUR'))?.exerciseName).toBe('Bench Walk');
});

test('a new name is found at once, though the exercise is as old as before', async () => {
  expect(await namesFor({ nameSearch: 'cable press' })).toEqual([]);
  await upsertExercises([exercise('Triceps Pushdown', { exerciseName: 'Cable Press' })]);
  expect(await namesFor({ nameSearch: 'cable press' })).toEqual(['Cable Press']);
});

test('a muscle’s list begins with what is done for it, the most common first', async () => {
  const calves = (targetPercentage: number) => ({
    exerciseMuscles: [{ muscleCode: 'GASTROCNEMIUS', isPrimary: true, targetPercentage }],
  });
  await upsertExercises([
    exercise('Run', { ...calves(24), popularityRating: 88 }),
    exercise('Seated Calf Raise', { ...calves(100), popularityRating: 40 }),
    exercise('Standing Calf Raise', { ...calves(74), popularityRating: 60 }),
  ]);
  const names = ['Standing Calf Raise', 'Seated Calf Raise', 'Run'];
  expect(await namesFor({ muscleGroupCodes: ['CALVES'] })).toEqual(names);
  expect(await namesFor({ muscleGroupCodes: ['CALVES'], sortBy: 'alphabetical' })).toEqual(names.toSorted());
});

test('tags narrow a shelf down', async () => {
  const tagged = (name: string, ...codes: string[]) => exercise(name, { exerciseTags: codes });
  await upsertExercises([tagged('Cobra', 'YOGA', 'EASY'), tagged('Crow', 'YOGA'), tagged('Walk', 'EASY')]);
  expect(await namesFor({ shelfCode: 'YOGA', tagCodes: ['EASY', 'NONE'] })).toEqual(['Cobra']);
});

test.each<[string, LocalExercisesQuery, string[]]>([
  ['the very name first', { nameSearch: 'bench press' }, ['Barbell Bench Press', 'Incline Bench Press']],
  ['a mistyped name', { nameSearch: 'bnech pres' }, ['Barbell Bench Press', 'Incline Bench Press']],
  ['a mistyped name among some', { nameSearch: 'bnech', tagCodes: ['NONE'] }, []],
  [
    'signs alone',
    { nameSearch: '?!' },
    ['Incline Bench Press', 'Barbell Bench Press', 'Triceps Pushdown', 'My Bench Thing'],
  ],
  ['a pasted text', { nameSearch: WORDS }, []],
  ['drafts when asked', { nameSearch: 'bench idea', includeDrafts: true }, ['Bench Idea']],
  ['what trains a muscle, not what uses it', { muscleGroupCodes: ['TRICEPS'] }, ['Triceps Pushdown']],
  [
    'one of two kinds of equipment',
    { equipmentGroupCodes: ['CABLES', 'BARBELLS'] },
    ['Barbell Bench Press', 'Triceps Pushdown'],
  ],
  ['both filters', { equipmentGroupCodes: ['CABLES'], muscleGroupCodes: ['CHEST'] }, []],
  ['what was updated', { recency: 'updated' }, ['Incline Bench Press']],
  [
    'what was asked for first, as far as it fits',
    {
      firstCodes: ['MY.BENCH.THING', 'triceps.pushdown', 'BENCH.TOUR'],
      equipmentGroupCodes: ['CABLES', 'BARBELLS'],
    },
    ['Triceps Pushdown', 'Barbell Bench Press'],
  ],
  ['the second page', { pageSize: 3, pageIndex: 2, sortBy: 'alphabetical' }, ['Triceps Pushdown']],
])('the list holds %s', async (_name, query, expected) => {
  expect(await namesFor(query)).toEqual(expected);
});

test('a page tells of the others', async () => {
  const { pagination } = await queryLocalExercises({ nameSearch: 'bench', pageSize: 2 });
  expect(pagination).toEqual({ currentPage: 1, totalPages: 2, totalCount: 3, hasNext: true });
});

test('recency', async () => {
  const now = new Date(NOW);
  expect(getExerciseRecency({ createdAt: daysAgo(30) }, now)).toBe('new');
  expect(getExerciseRecency({ createdAt: daysAgo(31), updatedAt: daysAgo(2) }, now)).toBe('updated');
  expect(getExerciseRecency({ createdAt: daysAgo(-1), updatedAt: 'soon' }, now)).toBeNull();
  expect(await getRecencyFilterAvailability()).toEqual({ new: false, updated: true });
});

test('voices know other names', async () => {
  const [first, second] = await listVoiceMatchExercises();
  expect(first).toEqual({
    exerciseCode: 'INCLINE.BENCH.PRESS',
    exerciseName: 'Incline Bench Press',
    popularityRating: 99,
  });
  expect(second?.alternateNames).toEqual(['bench press']);
});

test('rows go by code', async () => {
  expect(await deleteExercisesByCodes([' bench.tour', 'NONE'])).toBe(1);
  expect(await countExercises()).toBe(5);
});

test('related codes come after recommended ones', () => {
  const related = { recommendedExerciseCodes: ['b '], relatedExerciseCodes: ['A', 'B', ''] };
  expect(getCachedRelatedCodes(related)).toEqual(['B', 'A']);
});

test('who reads Spanish names finds exercises by them, by those of other countries and by the English ones', async () => {
  const find = async (query: LocalExercisesQuery) =>
    (await queryLocalExercises(query)).items.map(({ exerciseCode }) => exerciseCode);
  await upsertExercises([
    exercise('Bodyweight Lunge'),
    exercise('Bodyweight Squat'),
    exercise('Barbell Squat'),
    exercise('Squat Jack'),
  ]);
  await setLanguage('es-MX');
  expect(await find({ nameSearch: 'press de banca' })).toEqual(['BARBELL.BENCH.PRESS']);
  expect(await find({ nameSearch: 'Zancada' })).toEqual(['BODYWEIGHT.LUNGE']);
  // Sentadilla con barra, Sentadilla libre, Jumping jacks en sentadilla
  const squats = ['BARBELL.SQUAT', 'BODYWEIGHT.SQUAT', 'SQUAT.JACK'];
  expect(await find({ nameSearch: 'sentadillas' })).toEqual(squats);
  expect(await find({ nameSearch: 'lunges' })).toEqual(['BODYWEIGHT.LUNGE']);
  // Desplantes, Extensión de tríceps en polea, Press de banca, Sentadilla libre
  const shownOrder = ['BODYWEIGHT.LUNGE', 'TRICEPS.PUSHDOWN', 'BARBELL.BENCH.PRESS', 'BODYWEIGHT.SQUAT'];
  expect(await find({ sortBy: 'alphabetical', exerciseCodes: shownOrder.toSorted() })).toEqual(shownOrder);
  await setLanguage('en-US');
  expect(await find({ nameSearch: 'Zancada' })).toEqual([]);
});
