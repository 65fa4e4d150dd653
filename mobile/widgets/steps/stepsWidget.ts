import { phrase } from '@corvanta/shared/src/localization/phrase';
import { stepsToFlag } from '@corvanta/shared/src/goals/steps/stepsToFlag';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { getLocalDailyActivityByDate, observeLocalDailyActivityByDate } from '#/db/dailyActivities';
import { observeLocalGoalInstances } from '#/db/goals/goalTables';
import { readOnce } from '#/db/record/live';
import type { HomeWidget } from '../HomeWidget';
import { ANDROID_STEPS_WIDGET_STORAGE_KEY } from '../widgetKeys';
import { PLACED_SIZES } from '../widgetSize';
import { FALLBACK_WIDGET_PALETTE, FALLBACK_WIDGET_THEME } from '../widgetTheme';
import { buildStepsWidgetData, readWeekSteps, type StepsWidgetData } from './buildStepsWidgetData';
import { StepsAndroidWidget } from './StepsAndroidWidget';

const NO_STEPS: ReadonlyMap<string, number> = new Map();

/** What somebody has walked today and in the days before. */
export const stepsWidget: HomeWidget<StepsWidgetData> = {
  key: ANDROID_STEPS_WIDGET_STORAGE_KEY,
  name: 'StepsWidget',
  title: phrase('Steps'),
  sizes: PLACED_SIZES,
  fallback: {
    status: 'noData',
    date: '',
    steps: 0,
    goal: 10_000,
    progress: 0,
    distanceMeters: null,
    activeEnergyKcal: null,
    week: [],
    weekAverage: 0,
    headline: '',
    measurementSystem: 'metric',
    lastUpdated: new Date(0).toISOString(),
    theme: FALLBACK_WIDGET_THEME,
    palette: FALLBACK_WIDGET_PALETTE,
  },
  async read({ user, theme, now }) {
    const today = toLocalYmd(now);
    const [stored, goals] = await Promise.all([
      getLocalDailyActivityByDate(today),
      readOnce(observeLocalGoalInstances()),
    ]);
    const todayActivity = stored?.activity ?? null;
    return buildStepsWidgetData({
      isSignedIn: true,
      todayActivity,
      stepGoal: stepsToFlag(goals),
      measurementSystem: user.measurementSystem ?? 'metric',
      theme,
      now,
      stepsByDate: await readWeekSteps(today, todayActivity),
    });
  },
  follow: (today) => [observeLocalDailyActivityByDate(today), observeLocalGoalInstances()],
  signedOut: (theme, now) =>
    buildStepsWidgetData({
      isSignedIn: false,
      todayActivity: null,
      stepGoal: stepsToFlag([]),
      measurementSystem: 'metric',
      theme,
      now,
      stepsByDate: NO_STEPS,
    }),
  toNextDay: ({ week, goal, measurementSystem, theme }, now) =>
    buildStepsWidgetData({
      isSignedIn: true,
      todayActivity: null,
      stepGoal: goal,
      measurementSystem,
      theme,
      now,
      stepsByDate: new Map([...week.map(({ date, steps }) => [date, steps] as const), [toLocalYmd(now), 0]]),
    }),
  draw: StepsAndroidWidget,
};
