import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { HomeWidget } from '../HomeWidget';
import { ANDROID_WIDGET_STORAGE_KEY } from '../widgetKeys';
import { getAndroidWidgetSize, PLACED_SIZES } from '../widgetSize';
import { FALLBACK_WIDGET_THEME } from '../widgetTheme';
import {
  buildLeaderboardWidgetPlaceholderData,
  type LeaderboardWidgetData,
} from './buildLeaderboardWidgetData';
import { isPeriodOver, loadCachedLeaderboardWidgetData, observeKeptBoard } from './keptBoard';
import { LeaderboardAndroidWidget } from './LeaderboardAndroidWidget';

/** Who leads among somebody's people, as the feed showed it last. */
export const leaderboardHomeWidget: HomeWidget<LeaderboardWidgetData> = {
  key: ANDROID_WIDGET_STORAGE_KEY,
  name: 'LeaderboardWidget',
  title: phrase('Leaderboard'),
  sizes: PLACED_SIZES,
  fallback: {
    status: 'empty',
    entries: [],
    currentUserRank: null,
    currentUserName: 'You',
    currentUserInitials: 'Y',
    currentUserProfileId: null,
    currentUserStatValue: null,
    currentUserAvatarUrl: null,
    currentUserAvatarFileUrl: null,
    statType: 'workouts',
    period: 'week',
    measurementSystem: 'metric',
    scopeLabel: 'Buddies',
    lastUpdated: new Date(0).toISOString(),
    theme: FALLBACK_WIDGET_THEME,
  },
  async read({ user, theme, now }) {
    const measurementSystem = user.measurementSystem ?? 'metric';
    const kept = await loadCachedLeaderboardWidgetData(user.userId);
    if (!kept || isPeriodOver(kept.period, kept.lastUpdated, now))
      return buildLeaderboardWidgetPlaceholderData({ status: 'empty', measurementSystem, theme, now });
    return { ...kept, status: kept.entries.length > 0 ? 'ready' : 'empty', measurementSystem, theme };
  },
  follow: () => [observeKeptBoard()],
  signedOut: (theme, now) =>
    buildLeaderboardWidgetPlaceholderData({ status: 'signedOut', measurementSystem: 'metric', theme, now }),
  toNextDay: (data, now) =>
    isPeriodOver(data.period, data.lastUpdated, now)
      ? buildLeaderboardWidgetPlaceholderData({ ...data, status: 'empty', now })
      : data,
  draw: (data, width, height) =>
    LeaderboardAndroidWidget(data, getAndroidWidgetSize(width, height), Math.min(width, height)),
};
