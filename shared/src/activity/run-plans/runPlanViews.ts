import { clamp } from '../../utils/clamp.ts';
import { daysBetween } from '../../utils/localDay.ts';
import type { MondayFirst } from '../../utils/weekday.ts';
import type { RunKind, RunPlan, RunPlanEvent, RunSession } from './RunPlan.ts';
import { addRunDays, runDayOf, runPlanEndDate, type RunPlanSettings } from './runPlanSettings.ts';
import { runSessionBlueprint } from './runSessionBlueprint.ts';

export interface RunPlanDay {
  date: string;
  weekday: MondayFirst;
  runs: RunSession[];
  event: RunPlanEvent | null;
}

type Span = Pick<RunPlanSettings, 'startDate' | 'weeks'>;
type Done = ReadonlySet<string>;

const NONE: Done = new Set();

/** The seven days of a plan's week, which begins on the weekday on which the plan does. */
export function runPlanWeekDays(
  plan: RunPlan,
  { startDate }: Pick<Span, 'startDate'>,
  weekIndex: number,
): RunPlanDay[] {
  const runs = plan.weeks[weekIndex]?.runs ?? [];
  return Array.from({ length: 7 }, (_value, place) => {
    const date = addRunDays(startDate, weekIndex * 7 + place);
    return {
      date,
      weekday: runDayOf(date),
      runs: runs.filter((run) => run.date === date),
      event: plan.events?.find((event) => event.date === date) ?? null,
    };
  });
}

export const runPlanWeekTabs = (plan: RunPlan, done = NONE) =>
  plan.weeks.map(({ index, phase, runs, minutes }) => ({
    index,
    title: phase,
    runs: runs.length,
    completedRuns: runs.filter(({ id }) => done.has(id)).length,
    minutes,
    hasQualitySession: runs.some((run) => runSessionBlueprint(run) !== null),
  }));

/** A plan in a few numbers. */
export function runPlanOverview(plan: RunPlan, settings: Span) {
  const active = plan.weeks.filter(({ runs }) => runs.length > 0);
  const runs = plan.weeks.flatMap((week) => week.runs);
  const minutes = active.map((week) => week.minutes);
  return {
    weeks: settings.weeks,
    totalRuns: runs.length,
    runsPerWeek: mostFrequent(active.map((week) => week.runs.length)),
    averageWeeklyMinutes: Math.round(
      minutes.reduce((sum, one) => sum + one, 0) / Math.max(1, minutes.length),
    ),
    peakWeeklyMinutes: Math.max(0, ...minutes),
    qualitySessions: runs.filter((run) => runSessionBlueprint(run) !== null).length,
    startDate: settings.startDate,
    endDate: runPlanEndDate(settings),
  };
}

/** Of several as frequent, the largest. */
function mostFrequent(numbers: readonly number[]): number {
  const counts = new Map<number, number>();
  for (const number of numbers) counts.set(number, (counts.get(number) ?? 0) + 1);
  const [most] = [...counts].toSorted((a, b) => b[1] - a[1] || b[0] - a[0]);
  return most?.[0] ?? 0;
}

/** Before the plan its first week, after it its last. */
export const runPlanWeekIndexForDate = ({ startDate, weeks }: Span, date: string) =>
  clamp(Math.floor(daysBetween(startDate, date) / 7), 0, weeks - 1);

export const nextPlannedRun = (plan: RunPlan, today: string, done = NONE): RunSession | null =>
  plan.weeks.flatMap(({ runs }) => runs).find(({ date, id }) => date >= today && !done.has(id)) ?? null;

const RUN_SESSION_KEYS: Readonly<Record<RunKind, string>> = {
  easy: 'easy',
  long: 'long-run',
  intervals: 'intervals',
  tempo: 'tempo',
  progression: 'progression',
  hills: 'hills',
  'run-walk': 'run-walk',
  event: 'race-day',
};

/** Under which the server has a text about such sessions. */
export const runSessionKey = ({ sessionKey, kind }: Pick<RunSession, 'sessionKey' | 'kind'>) =>
  sessionKey ?? RUN_SESSION_KEYS[kind];
