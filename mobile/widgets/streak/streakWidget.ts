import { phrase } from '@corvanta/shared/src/localization/phrase';
import { hasTimeOff } from '@corvanta/shared/src/training/programs/programTimeOff';
import { readDayStreak } from '@corvanta/shared/src/training/streaks/readDayStreak';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { optional } from '#/db/optional';
import { getTrainedDays } from '#/db/workouts/getTrainedDays';
import { getT } from '#/lib/localization/chosenLanguage';
import type { HomeWidget } from '../HomeWidget';
import { ANDROID_STREAK_WIDGET_STORAGE_KEY } from '../widgetKeys';
import { PLACED_SIZES } from '../widgetSize';
import { FALLBACK_WIDGET_PALETTE, FALLBACK_WIDGET_THEME } from '../widgetTheme';
import {
  buildStreakWeek,
  buildStreakWidgetData,
  type StreakWidgetData,
  toHeadline,
} from './buildStreakWidgetData';
import { StreakAndroidWidget } from './StreakAndroidWidget';

/** Each Monday gives them anew. */
const REST_DAYS = 2;
const emptyDay = { date: '', hasWorkout: false, isFrozen: false, isToday: false, isFuture: false };

/** How many days somebody has trained in a row. */
export const streakWidget: HomeWidget<StreakWidgetData> = {
  key: ANDROID_STREAK_WIDGET_STORAGE_KEY,
  name: 'StreakWidget',
  title: phrase('Streak'),
  sizes: PLACED_SIZES,
  fallback: {
    status: 'ready',
    streak: 0,
    isFrozen: false,
    freezesAvailable: 0,
    workedOutToday: false,
    week: ['M', 'T', 'W', 'T', 'F', 'S', 'S'].map((label) => ({ ...emptyDay, label })),
    workoutsThisWeek: 0,
    remainingRestDays: REST_DAYS,
    headline: '',
    lastUpdated: new Date(0).toISOString(),
    theme: FALLBACK_WIDGET_THEME,
    palette: FALLBACK_WIDGET_PALETTE,
  },
  async read({ theme, now }) {
    const trainedDays = await getTrainedDays();
    const today = toLocalYmd(now);
    const isOff = hasTimeOff(await optional.queryLocalProgramProgress(), today);
    const streak = readDayStreak(trainedDays, today);
    return buildStreakWidgetData({ isSignedIn: true, isOff, streak, trainedDays, theme, now });
  },
  follow: () => [optional.observeFinishedLogs(), optional.observeLocalProgramProgressDetailed()],
  signedOut: (theme, now) =>
    buildStreakWidgetData({
      isSignedIn: false,
      streak: readDayStreak([], toLocalYmd(now)),
      trainedDays: [],
      theme,
      now,
    }),
  /** The streak stays as it was: nobody knows yet whether it still runs. */
  toNextDay(data, now) {
    const marked = (kind: 'hasWorkout' | 'isFrozen') =>
      new Set(data.week.filter((day) => day[kind]).map(({ date }) => date));
    const week = buildStreakWeek(toLocalYmd(now), marked('hasWorkout'), marked('isFrozen'));
    const isSameWeek = week[0]?.date === data.week[0]?.date;
    const restDaysLeft = isSameWeek ? data.remainingRestDays : REST_DAYS;
    return {
      ...data,
      workedOutToday: false,
      week,
      workoutsThisWeek: isSameWeek ? data.workoutsThisWeek : 0,
      freezesAvailable: restDaysLeft,
      remainingRestDays: restDaysLeft,
      headline: getT()(
        toHeadline({ days: data.streak, trainedToday: false, restDaysLeft, isOff: data.isOff }),
      ),
      lastUpdated: now.toISOString(),
    };
  },
  draw: StreakAndroidWidget,
};
