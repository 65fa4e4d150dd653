import { expect, test } from 'vitest';
import { defaultLibraryItem } from './libraryItems';
import { resolveTrainReselect } from './trainReselect';

test.each([
  ['goes back from another section first', { section: 'history', discoverOpen: true }, 'workout-section'],
  ['opens the menu of a workout', { workoutHasExercises: true }, 'workout-menu'],
  ['closes the picks', { launchPanelVisible: true, discoverOpen: true }, 'close-discover'],
  ['starts a workout', { launchPanelVisible: true }, 'start-workout'],
  ['does nothing in an empty workout', {}, null],
] as const)('a press on the open Train tab %s', (_, state, action) => {
  const idle = { section: 'workout', workoutHasExercises: false, launchPanelVisible: false } as const;
  expect(resolveTrainReselect({ ...idle, ...state })).toBe(action);
});

const yesterday = {
  workoutProgramId: 'yesterday',
  remainingWorkouts: 3,
  lastCompletedWorkoutAt: '2026-03-10T18:00:00Z',
  startedAt: '2026-01-01T08:00:00Z',
};
const lastWeek = { workoutProgramId: 'last-week', remainingWorkouts: 9, startedAt: '2026-03-04T08:00:00Z' };
const ended = { ...yesterday, workoutProgramId: 'ended', remainingWorkouts: 0 };

test.each([
  ['the running program that was trained last', { programs: [lastWeek, yesterday, ended] }, 'yesterday'],
  ["the coach's program", { programs: [yesterday, lastWeek], coachProgramId: 'last-week' }, 'last-week'],
  ["no coach's program that isn't there", { programs: [yesterday], coachProgramId: 'gone' }, 'yesterday'],
  ['a workout before an ended program', { programs: [ended], firstWorkoutId: 'legs' }, 'legs'],
  ['an ended program when there is nothing else', { programs: [ended] }, 'ended'],
  ['nothing', { programs: [] }, undefined],
])('the library opens on %s', (_, library, id) => {
  expect(defaultLibraryItem(library)?.id).toBe(id);
});
