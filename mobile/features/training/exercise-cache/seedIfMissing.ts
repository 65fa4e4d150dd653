import { isOnline } from '#/lib/connectivity/connectivity';
import { bootstrapExerciseCacheIfNeeded, isExerciseCacheSeeded } from './exerciseCacheService';
import { clearBootstrapRetryWindow } from './seedRecord';

/** Gets the device its exercises, no matter how recent the last try was. Never rejects. */
export async function seedIfMissing(): Promise<void> {
  if (!isOnline()) return;
  try {
    if (await isExerciseCacheSeeded()) return;
    await clearBootstrapRetryWindow();
    await bootstrapExerciseCacheIfNeeded();
  } catch {
    // It is tried again when the device is back online, or the person returns.
  }
}
