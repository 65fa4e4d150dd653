import type { DailyMetrics } from '@corvanta/shared/src/health/DailyActivity';
import { DAY_LETTERS } from '@corvanta/shared/src/localization/weekdayNames';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { sundayFirstOf } from '@corvanta/shared/src/utils/weekday';
import { optional } from '#/db/optional';
import { getT } from '#/lib/localization/chosenLanguage';
import type { WidgetPayload } from '../HomeWidget';
import { buildWidgetPalette, type WidgetPalette, type WidgetTheme } from '../widgetTheme';

export interface StepsWidgetDay {
  date: string;
  steps: number;
  /** The weekday's letter. */
  label: string;
  isToday: boolean;
}

export interface StepsWidgetData extends WidgetPayload {
  status: 'ready' | 'noData' | 'signedOut';
  date: string;
  steps: number;
  goal: number;
  /** How much of the goal is done, 0 to 1 and beyond. */
  progress: number;
  distanceMeters: number | null;
  activeEnergyKcal: number | null;
  /** The seven days up to this one. */
  week: readonly StepsWidgetDay[];
  weekAverage: number;
  headline: string;
  measurementSystem: MeasurementSystem;
  palette: WidgetPalette;
}

type TodayActivity = Pick<DailyMetrics, 'steps' | 'distanceMeters' | 'activeEnergyKcal'>;

interface StepsInput {
  isSignedIn: boolean;
  todayActivity: TodayActivity | null;
  stepGoal: number;
  measurementSystem: MeasurementSystem;
  theme: WidgetTheme;
  now: Date;
  /** Days without a count are missing. */
  stepsByDate: ReadonlyMap<string, number>;
}

const DAYS_BEFORE = [6, 5, 4, 3, 2, 1, 0];

export function buildStepsWidgetData(input: StepsInput): StepsWidgetData {
  const { isSignedIn, todayActivity, stepGoal, measurementSystem, theme, now, stepsByDate } = input;
  const date = toLocalYmd(now);
  const steps = stepsByDate.get(date) ?? 0;
  const t = getT();
  const week = DAYS_BEFORE.map((days): StepsWidgetDay => {
    const day = addDaysYmd(date, -days);
    const letter = DAY_LETTERS[sundayFirstOf(parseYmd(day))];
    return {
      date: day,
      steps: stepsByDate.get(day) ?? 0,
      label: letter ? t(letter) : '',
      isToday: days === 0,
    };
  });
  const sum = week.reduce((total, day) => total + day.steps, 0);
  // Days on which nothing counted say nothing about how much somebody walks.
  const weekAverage = stepsByDate.size > 0 ? Math.round(sum / stepsByDate.size) : 0;
  return {
    status: !isSignedIn ? 'signedOut' : stepsByDate.size > 0 ? 'ready' : 'noData',
    date,
    steps,
    goal: stepGoal,
    progress: steps / stepGoal,
    distanceMeters: todayActivity?.distanceMeters ?? null,
    activeEnergyKcal: todayActivity?.activeEnergyKcal ?? null,
    week,
    weekAverage,
    headline:
      steps >= stepGoal ? t('Goal reached') : t('{left} to go', { left: wholeText(stepGoal - steps) }),
    measurementSystem,
    lastUpdated: now.toISOString(),
    theme,
    palette: buildWidgetPalette(theme),
  };
}

/** The counted days of the week that ends today. A day that can't be read is left out. */
export async function readWeekSteps(
  today: string,
  todayActivity: TodayActivity | null,
): Promise<ReadonlyMap<string, number>> {
  const read = async (day: string) => {
    const stored = await optional.getLocalDailyActivityByDate(day).catch(() => null);
    return [day, toCount(stored?.activity.steps)] as const;
  };
  const before = DAYS_BEFORE.slice(0, -1).map((days) => read(addDaysYmd(today, -days)));
  const counts = [...(await Promise.all(before)), [today, toCount(todayActivity?.steps)] as const];
  return new Map(counts.filter((day): day is [string, number] => day[1] !== null));
}

/** Health platforms have also handed over counts as texts. */
function toCount(value: unknown): number | null {
  const count = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof count === 'number' && Number.isFinite(count) && count >= 0 ? count : null;
}
