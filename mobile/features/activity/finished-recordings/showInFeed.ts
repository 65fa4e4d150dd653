import { changeUserSettings, getUserSetting, useUserSetting } from '#/lib/session/userSettings';

/** Whether the next recording shows in the feed: as it was last chosen, on whichever device. */
export const getShowInFeed = () => getUserSetting('showRecordingsInFeed') ?? true;
export const useShowInFeed = () => useUserSetting('showRecordingsInFeed') ?? true;

export const keepShowInFeed = (showRecordingsInFeed: boolean) =>
  void changeUserSettings({ showRecordingsInFeed });
