import { keepDeviceItem } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';
import { getLocalPreferences } from './localPreferences';

const KEY = 'workout_reminder_prompt_asked';

/** Reminders of workouts are offered once, to whoever has none. A failure never leads to the offer. */
export async function shouldOfferWorkoutReminders(): Promise<boolean> {
  try {
    const { remindersEnabled } = await getLocalPreferences();
    return !remindersEnabled && (await deviceStore.get(KEY)) !== '1';
  } catch {
    return false;
  }
}

export const markAskedToEnableWorkoutReminders = () => keepDeviceItem(KEY, '1');
