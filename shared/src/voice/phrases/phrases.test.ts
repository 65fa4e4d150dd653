import { describe, expect, it } from 'vitest';
import { extractMealSlot, readFoodItem, splitFoodList } from './food/foodItems.ts';
import type { LocalParse } from './LocalParse.ts';
import { bestRoutineTitle } from './matchRoutine.ts';
import { parseBodyWeight } from './parseBodyWeight.ts';
import { parseGoal } from './parseGoal.ts';
import { parseWater } from './parseWater.ts';
import { sayCalls, toContext } from './testing/sentences.table.ts';
import { goToExercise, removeExercise } from './workout/exerciseIntents.ts';
import { resolveWorkoutExercise } from './workout/resolveWorkoutExercise.ts';
import { timerSeconds } from './workout/restTimer.ts';

/** "log_water amount=1 unit=glass 0.88" */
const say = (found: LocalParse | null | undefined) =>
  found ? `${sayCalls(found.calls)} ${Math.round(found.confidence * 100) / 100}` : '';

it.each([
  ['drank 500ml', 'log_water amount=500 unit=ml 0.7'],
  ['had 2 cups', ''],
  ['log a glass', 'log_water amount=1 unit=glass 0.88'],
  ['a couple of glasses of water', 'log_water amount=2 unit=glass 0.95'],
  ['a few mugs of water', 'log_water amount=3 unit=cup 0.95'],
  ['water 2 pints', 'log_water amount=946 unit=ml 0.9'],
  ['big glass of water after my run', 'log_water amount=1 unit=glass 0.9'],
  ['finished my water bottle 0.5 l', 'log_water amount=0.5 unit=l 0.9'],
  ['emptied my 750 ml bottle', 'log_water amount=750 unit=ml 0.7'],
  ['my water bottle holds 750 ml', ''],
  ['finished a bottle of wine', ''],
  ['water reminder at 5', ''],
  ['log water goal', ''],
])('hears water in "%s"', (text, expected) => expect(say(parseWater(text)[0])).toBe(expected));

it.each([
  ['i weigh 180', 'log_body_weight weight=180 0.93'],
  ['todays weight 80', 'log_body_weight weight=80 0.93'],
  ['log my weight 82.5 kg', 'log_body_weight weight=82.5 unit=kg 0.93'],
  ['set weight 100', 'log_body_weight weight=100 0.4'],
  ['my weight is 1200', ''],
  ['my body weight 80 kg this morning', ''],
])('hears a weigh-in in "%s"', (text, expected) => expect(say(parseBodyWeight(text)[0])).toBe(expected));

it.each([
  ['i meditated', 'log_goal goal=Meditate 0.94'],
  ['read 5 pages', 'log_goal goal=Read 10 pages value=5 0.9'],
  ['had a read', 'log_goal goal=Read 10 pages 0.76'],
  ['i took it', ''],
  ['drink water', ''],
])('hears a goal in "%s"', (text, expected) =>
  expect(say(parseGoal(text, toContext('today'))[0])).toBe(expected),
);

it('takes small numbers for minutes, and others for seconds or a clock', () => {
  const spoken = [3, 90, 130, 145, 150, 160, 230, 959];
  expect(spoken.map((value) => timerSeconds(value))).toEqual([180, 90, 90, 105, 150, 160, 150, 599]);
  expect([timerSeconds(1.5, 'min'), timerSeconds(2, 'h')]).toEqual([90, 7200]);
});

it('prefers the exercise that the words name whole', () => {
  const context = toContext('gym');
  const [bench] = context.workout.exercises;
  if (!bench) throw new Error('The workout has exercises.');
  const exercises = [
    { ...bench, index: 1, name: 'Incline Bench Press' },
    { ...bench, index: 2 },
  ];
  const workout = { ...context.workout, exercises, current: null };
  expect(resolveWorkoutExercise('bench press', { workout })).toEqual({ index: 2, score: 1 });
  expect(say(goToExercise('go to bench press', { ...context, workout }))).toBe(
    'go_to_exercise exercise=2 0.95',
  );
  expect(resolveWorkoutExercise('this one', { workout })).toBeNull();
  expect(removeExercise('remove that', context)).toBeNull();
});

describe('foods', () => {
  it.each([
    ['for breakfast i had eggs', 'eggs', 'BREAKFAST'],
    ['add toast to my lunch', 'add toast', 'LUNCH'],
    ['biscuits with tea', 'biscuits with tea', null],
    ['for tea i had beans', 'beans', 'DINNER'],
    ['for breakfast', 'for breakfast', null],
    ['soup at lunch time', 'soup', 'LUNCH'],
    ['chips as a snack', 'chips as a snack', null],
  ])('finds the meal of "%s"', (said, text, mealSlot) =>
    expect(extractMealSlot(said)).toEqual({ text, mealSlot }),
  );

  it.each([
    ['2 eggs and toast', ['2 eggs', 'toast']],
    ['mac and cheese and a coke', ['mac and cheese', 'a coke']],
    ['peanut butter and jelly sandwich and milk', ['peanut butter and jelly sandwich', 'milk']],
    ['eggs and also with toast', ['eggs', 'toast']],
  ])('parts "%s"', (list, pieces) => expect(splitFoodList(list)).toEqual(pieces));

  it.each([
    ['200 g of chicken', '200 g chicken'],
    ['12 floz of orange juice', '355 ml orange juice'],
    ['2 lb of potatoes', '907 g potatoes'],
    ['a dozen eggs', '12 serving eggs'],
    ['a pair of eggs', '2 serving eggs'],
    ['an apple too', '1 serving apple'],
    ['half a bagel', '0.5 serving a bagel'],
    ['a half sandwich', '0.5 serving sandwich'],
    ['a slice', '1 serving slice'],
    ['0 eggs', ''],
    ['it', ''],
    ['a banana 2 hours ago', ''],
    ['3 calories', ''],
    ['200g of chicken', ''],
  ])('reads "%s"', (piece, expected) => {
    const item = readFoodItem(piece);
    expect(item ? `${item.quantity} ${item.unit} ${item.name}` : '').toBe(expected);
  });
});

it.each([
  ['push', ['Push Pull Legs', 'Push Day'], 'Push Day'],
  ['upper body', ['Upper', 'Upper Body Strength'], 'Upper Body Strength'],
  ['the workout', ['The Workout'], null],
  ['leg day', ['Arms', 'Leg Day A'], 'Leg Day A'],
  ['legs', ['Leg Day', 'Day of Legs'], 'Leg Day'],
])('finds the routine "%s"', (spoken, titles, title) => expect(bestRoutineTitle(spoken, titles)).toBe(title));
