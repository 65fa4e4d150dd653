import { expect, test } from 'vitest';
import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { Person } from '@corvanta/shared/src/training/optim/makeWorkout';
import { getCatalogue } from '../exercises/catalogue.ts';
import { readDescription } from './words/readDescription.ts';
import { makeByWords } from './workoutByWords.ts';

const exercises = [...getCatalogue().values()];
const WOMAN = { gender: 'Female', weightKg: 64, age: 35, experienceLevel: 'Intermediate' } as const;

function makeFor(wish: string, privateMeta: Person['privateMeta'] = WOMAN) {
  const { workoutData = [] } = makeByWords(
    {
      sources: { exercises, completedWorkouts: [] },
      person: { privateMeta, measurementSystem: 'metric' },
      now: new Date('2026-03-01T10:00:00Z'),
    },
    { ...readDescription(wish), muscleGroupCodes: [], files: [] },
  );
  return workoutData;
}

const codesOf = (wish: string) => makeFor(wish).map(({ exerciseCode }) => exerciseCode);

test.each([
  ['I just want to sweat, no equipment, 20 min', 20],
  ['cardio sin saltos en casa, media hora', 30],
  ['16 kg kettlebell and I want to sweat. 25 min', 25],
  ['25 minutes of jump rope and bodyweight', 25],
  ['lose belly fat at home, no equipment, 20 min', 20],
  ['trying to lose weight for a wedding, 3 kg dumbbells, 20 min', 20],
  ['quick sweat in my hotel room, nothing with me, 10 min', 10],
])('“%s” goes round for %s minutes, with short rests', (wish, minutes) => {
  const round = makeFor(wish);
  expect(round.length).toBeGreaterThan(3);
  expect(new Set(round.map(({ exerciseGroupType }) => exerciseGroupType))).toEqual(new Set(['CIRCUIT']));
  const sets = round.flatMap(({ exerciseData = [] }) => exerciseData);
  const valuesOf = (code: string) =>
    sets.map((set) => Number(findMeasurement(set, code)?.measurementPlaceholder ?? 0));
  expect(Math.max(...valuesOf('REST'))).toBeLessThanOrEqual(60);
  const work = valuesOf('DURATION').map((held) => held || 40);
  const seconds = [...valuesOf('REST'), ...work].reduce((sum, one) => sum + one, 0);
  expect(Math.abs(seconds / 60 - minutes)).toBeLessThan(minutes * 0.45);
});

test.each([
  ['upper body and core circuit, dumbbells and a jump rope, 30 min', 30],
  ['legs and abs circuit, no equipment, 25 min', 25],
  ['abs and a jump rope, 20 min', 20],
])('“%s” is one round of all, again and again', (wish, minutes) => {
  const round = makeFor(wish);
  expect(new Set(round.map(({ exerciseGroupId }) => exerciseGroupId))).toEqual(new Set([1]));
  const seconds = round.flatMap(({ exerciseData = [] }) =>
    exerciseData.map((set) => Number(findMeasurement(set, 'DURATION')?.measurementPlaceholder ?? 0)),
  );
  expect(Math.max(...seconds)).toBeLessThanOrEqual(60);
  expect(Math.abs(seconds.length * 1.2 - minutes)).toBeLessThan(minutes * 0.6);
});

test('so many rounds are done as somebody wants', () => {
  const round = makeFor('4 rounds, push-ups squats and rows with a band');
  expect(round.map(({ exerciseData = [] }) => exerciseData.length)).toEqual([4, 4, 4]);
});

test('who lives above others makes no noise, and children play', () => {
  const loud = /JUMP|(?<!STEP\.BACK\.)BURPEE|HIGH\.KNEES|CLIMBER|\bRUN/;
  expect(codesOf('want to sweat at home, no equipment').join()).toMatch(loud);
  expect(codesOf('want to sweat at home, no equipment, no jumping').join()).not.toMatch(loud);
  expect(codesOf('sore knee, want to sweat at home, 20 min').join()).not.toMatch(loud);
  expect(codesOf('my kids, 6 and 9, want to join in, garden, make it fun').join()).toMatch(/BEAR\.CRAWL/);
});

test.each(['10 minutes, no sweat', "10 minutes at work, can't sweat", '15 min at home without sweating'])(
  '“%s” drives nobody',
  (wish) => expect(codesOf(wish).join()).not.toMatch(/JUMP|BURPEE|CLIMBER/),
);

test('a bike is ridden where there is one', () => {
  expect(codesOf('cardio at the gym, 30 min').join()).toMatch(/CYCLING|ROWING|ELLIPTICAL|TREADMILL/);
});

test('a race is trained for with what stands in its way', () => {
  const race = codesOf('hyrox in 5 weeks. have rower, sled, wall ball. 50 min').join();
  for (const part of ['ROWING', 'SLED.PUSH', 'WALL.BALL']) expect(race).toContain(part);
  expect(race).not.toMatch(/DUMBBELL|SKI|CURL|ROWING.*ROWING/);
  expect(codesOf('legs, gym, and a sled push to end it').join()).toMatch(/SQUAT|LEG\.PRESS/);
});

test.each([
  ['need to shift a couple of stone, exercise bike and 5 kg dumbbells, half an hour', 9, 18],
  ['slim down, machines at the gym and the elliptical, an hour', 18, 30],
  ['5 min warm up on the elliptical then back and shoulders, 45 min total', 5, 5],
])('“%s” rides for %s to %s minutes', (wish, least, most) => {
  const beginner = { ...WOMAN, experienceLevel: 'Beginner' } as const;
  const ride = makeFor(wish, beginner).find(({ exerciseCode = '' }) =>
    /^(?:CYCLING|ELLIPTICAL)/.test(exerciseCode),
  );
  const minutes =
    Number(findMeasurement(ride?.exerciseData?.[0] ?? {}, 'DURATION')?.measurementPlaceholder) / 60;
  expect(ride?.exerciseData?.length).toBe(1);
  expect(minutes).toBeGreaterThanOrEqual(least);
  expect(minutes).toBeLessThanOrEqual(most);
});
