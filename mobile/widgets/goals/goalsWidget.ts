import { phrase } from '@corvanta/shared/src/localization/phrase';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { observeLocalDailyActivityByDate } from '#/db/dailyActivities';
import {
  observeLocalGoalInstances,
  observeLocalGoalLayouts,
  observeLocalGoalProgress,
} from '#/db/goals/goalTables';
import { observeLocalDiaryEntriesByDate } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import type { HomeWidget } from '../HomeWidget';
import { ANDROID_GOALS_WIDGET_STORAGE_KEY } from '../widgetKeys';
import { PLACED_SIZES } from '../widgetSize';
import { FALLBACK_WIDGET_PALETTE, FALLBACK_WIDGET_THEME } from '../widgetTheme';
import { buildGoalsWidgetData, countGoals, type GoalsWidgetData } from './buildGoalsWidgetData';
import { GoalsAndroidWidget } from './GoalsAndroidWidget';
import { readGoalsOfDay } from './readGoalsOfDay';

/** Today's goals, and which are done. */
export const goalsWidget: HomeWidget<GoalsWidgetData> = {
  key: ANDROID_GOALS_WIDGET_STORAGE_KEY,
  name: 'GoalsWidget',
  title: phrase('Goals'),
  sizes: PLACED_SIZES,
  fallback: {
    status: 'empty',
    entries: [],
    completedToday: 0,
    trackedToday: 0,
    headline: 'No goals yet',
    credit: '',
    lastUpdated: new Date(0).toISOString(),
    theme: FALLBACK_WIDGET_THEME,
    palette: FALLBACK_WIDGET_PALETTE,
  },
  read: async ({ user, theme, now }) =>
    buildGoalsWidgetData({
      isSignedIn: true,
      ...(await readGoalsOfDay(user, toLocalYmd(now))),
      theme,
      now,
    }),
  follow: (today) => [
    observeLocalGoalInstances(),
    observeLocalGoalLayouts(),
    observeLocalGoalProgress(),
    optional.observeFinishedLogs(),
    observeLocalDailyActivityByDate(today),
    observeLocalDiaryEntriesByDate(today),
  ],
  signedOut: (theme, now) =>
    buildGoalsWidgetData({ isSignedIn: false, hasGoals: false, goals: [], entriesOf: () => [], theme, now }),
  toNextDay: (data, now) => ({
    ...data,
    ...countGoals(
      data.entries.map((entry) => ({
        ...entry,
        valueLabel: '',
        progress: entry.progress === null ? null : 0,
        complete: false,
      })),
    ),
    credit: '',
    lastUpdated: now.toISOString(),
  }),
  draw: GoalsAndroidWidget,
};
