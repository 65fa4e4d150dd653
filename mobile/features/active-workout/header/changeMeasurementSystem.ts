import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { updateUserInfo } from '#/lib/session/currentUser';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';

/** Every screen converts at once. False when the server refused, which puts the old system back. */
export async function changeMeasurementSystem(choice: string): Promise<boolean> {
  const measurementSystem: MeasurementSystem = choice === 'imperial' ? 'imperial' : 'metric';
  const previous = getCurrentMeasurementSystem();
  if (measurementSystem === previous) return true;
  updateUserInfo({ measurementSystem });
  try {
    await updateCurrentUserInfo({ measurementSystem });
    return true;
  } catch {
    updateUserInfo({ measurementSystem: previous });
    return false;
  }
}
