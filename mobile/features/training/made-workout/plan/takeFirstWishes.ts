import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { keyForUser } from '#/lib/stores/deviceItems';
import { WISHES_KEY } from '#/features/training/workout-wishes/wishesKey';
import { keyValueStore } from '#/platform/storage/keyValueStore';

/** A new phone makes workouts for where the person trains, until they choose something else on it. */
export async function takeFirstWishes({
  userId,
  userPrivateMeta,
}: Pick<UserInfo, 'userId' | 'userPrivateMeta'>) {
  if (!userPrivateMeta?.workoutLocation && !userPrivateMeta?.experienceLevel) return;
  if ((await keyValueStore.get(keyForUser(WISHES_KEY, userId))) !== null) return;
  const [{ toWishes }, { workoutWishes }] = await Promise.all([
    import('@corvanta/shared/src/training/optim/toWishes'),
    import('#/features/training/workout-wishes/workoutWishesStore'),
  ]);
  workoutWishes.update((wishes) => toWishes(userPrivateMeta, wishes));
}
