import { DAY_LETTERS } from '@corvanta/shared/src/localization/weekdayNames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { DayStreak } from '@corvanta/shared/src/training/streaks/readDayStreak';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';
import { getT } from '#/lib/localization/chosenLanguage';
import type { WidgetPayload } from '../HomeWidget';
import { buildWidgetPalette, type WidgetPalette, type WidgetTheme } from '../widgetTheme';

export interface StreakWidgetDay {
  date: string;
  label: string;
  hasWorkout: boolean;
  isFrozen: boolean;
  isToday: boolean;
  isFuture: boolean;
}

export interface StreakWidgetData extends WidgetPayload {
  status: 'ready' | 'signedOut';
  streak: number;
  /** A day of rest holds it. */
  isFrozen: boolean;
  freezesAvailable: number;
  workedOutToday: boolean;
  /** Monday first. */
  week: readonly StreakWidgetDay[];
  workoutsThisWeek: number;
  remainingRestDays: number;
  headline: string;
  /** Their coach has given them time off, perhaps for an illness. */
  isOff?: boolean;
  palette: WidgetPalette;
}

interface StreakInput {
  isSignedIn: boolean;
  isOff?: boolean;
  streak: DayStreak;
  /** The days of all finished workouts, those of two workouts twice. */
  trainedDays: readonly string[];
  theme: WidgetTheme;
  now: Date;
}

const WEEK = [0, 1, 2, 3, 4, 5, 6];

export function buildStreakWidgetData({
  isSignedIn,
  isOff = false,
  streak,
  trainedDays,
  theme,
  now,
}: StreakInput): StreakWidgetData {
  const week = buildStreakWeek(toLocalYmd(now), new Set(trainedDays), new Set(streak.frozenDays));
  const dates = new Set(week.map(({ date }) => date));
  return {
    status: isSignedIn ? 'ready' : 'signedOut',
    streak: streak.days,
    isFrozen: streak.isFrozen,
    freezesAvailable: streak.restDaysLeft,
    workedOutToday: streak.trainedToday,
    week,
    workoutsThisWeek: trainedDays.filter((day) => dates.has(day)).length,
    remainingRestDays: streak.restDaysLeft,
    headline: getT()(toHeadline({ ...streak, isOff })),
    isOff,
    lastUpdated: now.toISOString(),
    theme,
    palette: buildWidgetPalette(theme),
  };
}

export function buildStreakWeek(
  today: string,
  trained: ReadonlySet<string>,
  frozen: ReadonlySet<string>,
): StreakWidgetDay[] {
  const t = getT();
  return WEEK.map((place) => {
    const date = addDaysYmd(mondayOf(today), place);
    const letter = DAY_LETTERS[(place + 1) % 7];
    return {
      date,
      label: letter ? t(letter) : '',
      hasWorkout: trained.has(date),
      isFrozen: frozen.has(date),
      isToday: date === today,
      isFuture: date > today,
    };
  });
}

export function toHeadline({
  days,
  trainedToday,
  restDaysLeft,
  isOff = false,
}: Pick<DayStreak, 'days' | 'trainedToday' | 'restDaysLeft'> & { isOff?: boolean | undefined }): Phrase {
  if (isOff) return phrase('Time off');
  if (days === 0) return phrase('One workout lights it');
  if (trainedToday) return phrase('Done for today');
  return restDaysLeft > 0 ? phrase('Today may be a day of rest') : phrase('Train today to keep it');
}
