import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { updateUserInfo } from '#/lib/session/currentUser';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { sessionState } from '#/lib/session/sessionState';
import { onServerUser } from '#/lib/session/userChange';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

interface Choice {
  userId: string;
  measurementSystem: MeasurementSystem;
}

/** What the server has not heard of yet, and what its record must not undo. */
const unsent = createPersistedExternalStore<Choice | null>({
  initialValue: null,
  sanitize: (stored) =>
    isRecord(stored) && typeof stored.userId === 'string'
      ? { userId: stored.userId, measurementSystem: toSystem(stored.measurementSystem) }
      : null,
  ...secureJson('measurement-system-unsent'),
});

const toSystem = (choice: unknown): MeasurementSystem => (choice === 'imperial' ? 'imperial' : 'metric');

/** Every screen converts at once, also offline. False when the server refused, which puts the old system back. */
export async function changeMeasurementSystem(choice: string): Promise<boolean> {
  const measurementSystem = toSystem(choice);
  const previous = getCurrentMeasurementSystem();
  const userId = sessionState.getSnapshot().authData?.userInfo.userId;
  if (measurementSystem === previous || !userId) return true;
  updateUserInfo({ measurementSystem });
  unsent.set({ userId, measurementSystem });
  if (await sendChoice()) return true;
  updateUserInfo({ measurementSystem: previous });
  return false;
}

/** Sends what was chosen offline once the server can be reached. */
export function startMeasurementSystemSync() {
  subscribeReconnect(() => void sendChoice());
  onServerUser(({ userId, measurementSystem }) => {
    const choice = unsent.getSnapshot();
    if (choice?.userId !== userId) return;
    if (choice.measurementSystem !== measurementSystem) {
      updateUserInfo({ measurementSystem: choice.measurementSystem });
    }
    void sendChoice();
  });
}

/** False when the server refused. While it cannot be asked, the choice holds and stays unsent. */
async function sendChoice(): Promise<boolean> {
  const choice = unsent.getSnapshot();
  if (!choice || choice.userId !== sessionState.getSnapshot().authData?.userInfo.userId) return true;
  const answer = await tellServer(choice.measurementSystem);
  const isNewest = unsent.getSnapshot() === choice;
  if (isNewest && answer !== 'none') unsent.set(null);
  return !isNewest || answer !== 'refused';
}

async function tellServer(measurementSystem: MeasurementSystem): Promise<'taken' | 'refused' | 'none'> {
  try {
    await updateCurrentUserInfo({ measurementSystem });
    return 'taken';
  } catch (failure) {
    return getFailureStatus(failure) === undefined ? 'none' : 'refused';
  }
}
