import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { expect, test } from 'vitest';
import { EMPTY_FORM, formOfGoal, readNewForm, withForm, withTrackingSource } from './goalForm';

test('saving a goal takes nothing back that another device has changed since the form was opened', () => {
  const goal: GoalInstance = {
    goalInstanceId: 'g',
    name: 'Stretch',
    accentColor: '#3B9DF5',
    measurementType: 'GOAL_COUNT',
    cadence: 'DAILY',
    target: 5,
    unit: 'pages',
  };
  const opened = formOfGoal(goal);
  const renamed = { ...goal, name: 'Stretch well' };
  expect(withForm(renamed, opened, { ...opened, accentColor: '#FF6B4A' })).toMatchObject({
    name: 'Stretch well',
    accentColor: '#FF6B4A',
    target: 5,
  });
  expect(withForm(renamed, opened, { ...opened, name: 'Bend' })).toMatchObject({ name: 'Bend' });
});

test.each([
  ['ACTIVITY', 'km', 'DISTANCE_METERS', 20_000],
  ['ACTIVITY', 'Millas', 'DISTANCE_METERS', 32_187],
  ['ACTIVITY', 'runs', 'COUNT', 20],
  ['STEPS', 'km', 'DISTANCE_METERS', 20_000],
  ['WORKOUT', 'hours', 'DURATION_SECONDS', 72_000],
  ['WORKOUT', 'km', 'COUNT', 20],
] as const)('a new goal of 20 that is filled by %s in %s counts %s', (source, unit, metric, target) => {
  const form = withTrackingSource({ ...EMPTY_FORM, name: 'Move', target: '20', unit }, EMPTY_FORM, source);
  const goal = readNewForm(form);
  expect(goal).toMatchObject({ trackingConfig: { metric }, target });
  expect(formOfGoal({ goalInstanceId: 'g', ...goal }).target).toBe('20');
});

test.each([
  ['Swim 3 km a week', 'km', 'swim'],
  ['Nadar dos veces por semana', 'veces', 'swim'],
  ['Ride 100 km', 'km', 'ride'],
  ['Cycle three times', 'times', undefined],
  ['Swim or yoga', 'times', undefined],
  ['Move', 'km', undefined],
])('activities of other kinds don’t fill "%s"', (name, unit, sport) => {
  const form = withTrackingSource({ ...EMPTY_FORM, name, target: '3', unit }, EMPTY_FORM, 'ACTIVITY');
  expect(readNewForm(form).trackingConfig?.sport).toBe(sport);
});

test.each([
  ['10,000', 'steps', 10_000],
  ['10.000', 'pasos', 10_000],
  ['2.125', 'l', 2.1],
  ['2,5', 'l', 2.5],
])('a target of "%s" %s is %s', (target, unit, stored) => {
  const form = { ...EMPTY_FORM, measurementType: 'GOAL_COUNT', target, unit } as const;
  expect(readNewForm(form).target).toBe(stored);
});

test('a goal that exists goes on counting what it has counted', () => {
  const goal: GoalInstance = {
    goalInstanceId: 'g',
    name: 'Run',
    measurementType: 'GOAL_COUNT',
    cadence: 'WEEKLY',
    target: 3,
    unit: 'times',
    trackingSource: 'ACTIVITY',
    trackingConfig: { metric: 'COUNT', sport: 'run' },
  };
  const opened = formOfGoal(goal);
  const byHand = withTrackingSource(opened, opened, 'MANUAL');
  const back = withTrackingSource(byHand, opened, 'ACTIVITY');
  expect(withForm(goal, opened, { ...back, unit: 'km' })).toMatchObject({ ...goal, unit: 'km' });
});
