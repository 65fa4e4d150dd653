import { getGymLocationEquipment } from '@corvanta/shared/src/api/client/getGymLocationEquipment.generated';
import { GYM_CHOICE_PREFIX } from '@corvanta/shared/src/training/optim/equipmentChoice';
import type { GymChoice } from '@corvanta/shared/src/training/optim/workoutWishes';
import { inTime } from '@corvanta/shared/src/utils/inTime';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';

/** A workout doesn't wait longer for a bad connection. */
const PATIENCE_MS = 3000;

export const isOwnGym = (choice: GymChoice) => choice.startsWith(GYM_CHOICE_PREFIX);

export async function readGymEquipment(gym: GymChoice): Promise<string[]> {
  const { data } = toRecord(await getGymLocationEquipment(gym.slice(GYM_CHOICE_PREFIX.length)));
  return Array.isArray(data) ? data.filter((code) => typeof code === 'string') : [];
}

/** Asks again what the chosen gym has, where it couldn't be read before. Without an answer all equipment holds. */
export async function readMissingGymEquipment(): Promise<void> {
  await workoutWishes.whenRead();
  const { gymChoice, gymEquipment: known } = workoutWishes.getSnapshot();
  if (known !== null || !isOwnGym(gymChoice)) return;
  const answer = readGymEquipment(gymChoice).then(
    (gymEquipment) =>
      workoutWishes.update((now) => (now.gymChoice === gymChoice ? { ...now, gymEquipment } : now)),
    () => undefined, // the next workout asks again
  );
  await inTime(answer, PATIENCE_MS, () => undefined);
}
