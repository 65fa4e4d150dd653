import { useSyncExternalStore } from 'react';
import { sessionState } from '#/lib/session/sessionState';
import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';

/**
 * Whether the next recording shows in the feed: as it was last chosen, on whichever device. Whoever has hidden their
 * workouts doesn't show the way from their door, either, until they say so.
 */
export const getShowInFeed = () =>
  getUserSetting('showRecordingsInFeed') ?? getUserSetting('showWorkoutsInFeed') ?? true;
export const useShowInFeed = () => useSyncExternalStore(sessionState.subscribe, getShowInFeed);

export const keepShowInFeed = (showRecordingsInFeed: boolean) =>
  void changeUserSettings({ showRecordingsInFeed });
