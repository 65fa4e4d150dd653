import { isYmd } from '../../../utils/localDay.ts';
import { buildProgramSchedule, flattenProgramDays, nextDay } from '../programSchedule.ts';
import { programTimeOffDateKey } from '../programTimeOff.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import type { ProgressionEnrollment } from './progressionEnrollment.ts';

/** Where a person stands on a day of the program. Dates are YYYY-MM-DD. */
export type ProgressionTiming =
  | { status: 'completed' | 'next' | 'projected'; dateKey: string }
  | { status: 'passed' | 'paused' | 'unscheduled' | 'template' | 'loading' | 'notStarted' };

export const timingKey = (weekNumber: number, dayNumber: number) => `${weekNumber}:${dayNumber}`;

/** The timings of all days of the program, by `timingKey`. */
export function progressionTimings(
  weeks: readonly ProgramWeek[],
  enrollment: ProgressionEnrollment,
): ReadonlyMap<string, ProgressionTiming> {
  const days = flattenProgramDays(weeks);
  const toTiming = timingOfDays(weeks, days, enrollment);
  return new Map(days.map((day) => [timingKey(day.weekNumber, day.dayNumber), toTiming(day)]));
}

type FlatDays = ReturnType<typeof flattenProgramDays>;

function timingOfDays(
  weeks: readonly ProgramWeek[],
  days: FlatDays,
  enrollment: ProgressionEnrollment,
): (day: FlatDays[number]) => ProgressionTiming {
  if (enrollment.kind !== 'client') return () => ({ status: enrollment.kind });
  const { progress, day: today, completedLogs } = enrollment;
  if (!progress?.startedAt) return () => ({ status: 'notStarted' });

  const { programTimeOff: timeOff, startedAt } = progress;
  const cursor = progress.lastCompletedDay ?? 0;
  const dayOf = (instant: string | null | undefined) => {
    const date = new Date(instant ?? '');
    const zone = { timeZone: enrollment.timeZone ?? timeOff?.timeZone ?? null };
    return Number.isNaN(date.getTime()) ? '' : programTimeOffDateKey(zone, date);
  };
  const hasTrainedToday = dayOf(progress.lastCompletedAt) === today;
  // Whoever does a program again has logs of the same days from before.
  const firstDay = dayOf(startedAt);
  const done = new Map(
    completedLogs.flatMap(({ sourceWorkoutId, localDate }) =>
      sourceWorkoutId && isYmd(localDate) && localDate >= firstDay ? [[sourceWorkoutId, localDate]] : [],
    ),
  );
  const dates = new Map(
    buildProgramSchedule({
      weeks,
      cursor,
      timeOff,
      today: hasTrainedToday ? nextDay(today) : today,
      finished: [...done].map(([workoutId, dateKey]) => ({ workoutId, dateKey, title: '' })),
    }).flatMap(({ absoluteDay, dateKey }) =>
      absoluteDay !== null && absoluteDay > cursor ? [[absoluteDay, dateKey]] : [],
    ),
  );
  const next = Math.min(...dates.keys());
  const isHeldBack = days.some(
    ({ day: { programDayType }, absoluteDay }) =>
      absoluteDay > cursor &&
      programDayType !== 'Rest' &&
      programDayType !== 'Empty' &&
      !dates.has(absoluteDay),
  );
  return ({ day, absoluteDay }) => {
    if (absoluteDay <= cursor) {
      const doneOn = done.get(day.workoutId ?? '');
      return doneOn ? { status: 'completed', dateKey: doneOn } : { status: 'passed' };
    }
    const dateKey = dates.get(absoluteDay);
    if (dateKey) return { status: absoluteDay === next ? 'next' : 'projected', dateKey };
    return { status: isHeldBack ? 'paused' : 'unscheduled' };
  };
}
