import { USUAL_WISHES } from '@corvanta/shared/src/training/optim/workoutWishes';
import { expect, test } from 'vitest';
import { announceUserChange } from '#/lib/session/userChange';
import { takeFirstWishes } from './plan/takeFirstWishes';
import { toWishes } from '@corvanta/shared/src/training/optim/toWishes';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';

test('a new phone makes workouts for where somebody trains, until they choose something else on it', async () => {
  const ada = { userId: 'ada', userPrivateMeta: { workoutLocation: 'home', experienceLevel: 'Beginner' } };
  await announceUserChange({ userId: 'ada', previousUserId: null });
  await takeFirstWishes(ada);
  expect(workoutWishes.getSnapshot()).toMatchObject({ gymChoice: 'custom', durationMinutes: 30 });
  workoutWishes.update((wishes) => ({ ...wishes, gymChoice: 'bodyweight' }));
  await workoutWishes.whenKept();
  await takeFirstWishes(ada);
  expect(workoutWishes.getSnapshot().gymChoice).toBe('bodyweight');
});

test.each([
  ['somebody who has just begun', 'Beginner', 45, 30],
  ['somebody who has begun and chose a length', 'Beginner', 60, 60],
  ['somebody who has trained for years', 'Advanced', 45, 45],
] as const)('%s gets workouts of a fitting length', (_who, experienceLevel, durationMinutes, expected) => {
  const wishes = { ...USUAL_WISHES, durationMinutes };
  expect(toWishes({ experienceLevel, workoutLocation: 'home' }, wishes)).toEqual({
    ...wishes,
    gymChoice: 'custom',
    customEquipment: expect.arrayContaining(['DUMBBELLS']) as string[],
    durationMinutes: expected,
  });
});
