import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';
import { peekDeviceItem } from '#/lib/stores/deviceItems';

/** What an older version has kept on this device counts until the account has a choice. */
const KEY = 'completed-workout-share-to-feed';

/** Whether the person's finished workouts show in the feed, as last chosen on any of their devices. */
export const getStoredShareToFeedSync = () =>
  getUserSetting('showWorkoutsInFeed') ?? peekDeviceItem(KEY) !== 'false';

export async function setStoredShareToFeed(isShared: boolean) {
  if (getUserSetting('showWorkoutsInFeed') === isShared) return;
  await changeUserSettings({ showWorkoutsInFeed: isShared });
}
