import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { expect, test } from 'vitest';
import { formOfGoal, withForm } from './goalForm';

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
