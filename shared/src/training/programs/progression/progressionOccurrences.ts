import { type Phrase, phrase, phraseFromData } from '../../../localization/phrase.ts';
import { SHORT_MONTHS } from '../../../localization/shortMonths.ts';
import { DAY_LABELS } from '../../../localization/weekdayNames.ts';
import { parseYmd } from '../../../utils/localDay.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { progressionExerciseKey } from './exerciseKey.ts';
import type { ProgressionEnrollment } from './progressionEnrollment.ts';
import { type ProgressionTiming, progressionTimings, timingKey } from './progressionTimings.ts';

/** What one week has in the place of a day. "unloaded" has a workout whose exercises aren't here yet. */
export type ProgressionSlotKind = 'missing' | 'rest' | 'empty' | 'training' | 'unloaded';

export interface ProgressionExercise {
  key: string | null;
  /** Its place in the day's list. */
  dataIndex: number;
  exercise: WorkoutDataEntry;
}

/** One week's copy of a day. */
export interface ProgressionOccurrence {
  weekId: string;
  weekNumber: number;
  /** The week's own title, if it says more than its number. */
  weekLabel: string | null;
  dayNumber: number;
  workoutId: string | null;
  kind: ProgressionSlotKind;
  title: Phrase;
  exercises: readonly ProgressionExercise[];
  timing: ProgressionTiming;
  /** Why this copy can't be changed any more. */
  lockReason: Phrase | null;
}

const FIXED_TITLES = {
  rest: phrase('Rest day'),
  empty: phrase('Nothing planned'),
  missing: phrase('No such day'),
} as const;

function slotKindOf(day: Workout): Exclude<ProgressionSlotKind, 'missing'> {
  const { programDayType, workoutTitle, workoutData } = day;
  if (programDayType === 'Rest') return 'rest';
  if (programDayType === 'Empty' || (!programDayType && !workoutTitle?.trim())) return 'empty';
  return Array.isArray(workoutData) ? 'training' : 'unloaded';
}

/** Every day number that the program has, with how many weeks train on it. */
export function programProgressionDays(
  weeks: readonly ProgramWeek[],
): { dayNumber: number; sessions: number }[] {
  const sessions = new Map<number, number>();
  for (const week of weeks) {
    const numbers = (week.workoutProgramDays ?? []).flatMap((day) =>
      typeof day.dayNumber === 'number' ? day.dayNumber : [],
    );
    for (const dayNumber of new Set(numbers)) {
      const slot = slotOf(week, dayNumber);
      const kind = slot && slotKindOf(slot);
      const isTrained = kind === 'training' || kind === 'unloaded';
      sessions.set(dayNumber, (sessions.get(dayNumber) ?? 0) + (isTrained ? 1 : 0));
    }
  }
  return [...sessions]
    .map(([dayNumber, count]) => ({ dayNumber, sessions: count }))
    .toSorted((a, b) => a.dayNumber - b.dayNumber);
}

/** The day with this number, if the week has just one. */
function slotOf({ workoutProgramDays }: ProgramWeek, dayNumber: number): Workout | undefined {
  const [day, ...others] = (workoutProgramDays ?? []).filter((one) => one.dayNumber === dayNumber);
  return others.length === 0 ? day : undefined;
}

interface OccurrencesRequest {
  weeks: readonly ProgramWeek[];
  dayNumber: number;
  enrollment: ProgressionEnrollment;
}

/** One day of the program in each of its weeks. */
export function programProgressionOccurrences({
  weeks,
  dayNumber,
  enrollment,
}: OccurrencesRequest): ProgressionOccurrence[] {
  const sorted = weeks.toSorted((a, b) => (a.weekNumber ?? 0) - (b.weekNumber ?? 0));
  const timings = progressionTimings(sorted, enrollment);
  const untimed: ProgressionTiming = {
    status: enrollment.kind === 'client' ? 'unscheduled' : enrollment.kind,
  };
  return sorted.flatMap((week, index) => {
    const { workoutProgramWeekId: weekId, weekNumber = null } = week;
    if (!weekId) return [];
    const number = weekNumber ?? index + 1;
    const slot = slotOf(week, dayNumber);
    const kind = slot ? slotKindOf(slot) : 'missing';
    const timing = (slot && timings.get(timingKey(number, dayNumber))) ?? untimed;
    const label = week.weekTitle?.trim();
    return {
      weekId,
      weekNumber: number,
      weekLabel: label && label !== `Week ${number}` ? label : null,
      dayNumber,
      workoutId: slot?.workoutId ?? null,
      kind,
      title: kind === 'training' || kind === 'unloaded' ? titleOf(slot) : FIXED_TITLES[kind],
      exercises: kind === 'training' ? toExercises(slot?.workoutData ?? []) : [],
      timing,
      lockReason: lockReasonOf(timing),
    };
  });
}

function titleOf(day: Workout | undefined): Phrase {
  const title = day?.workoutTitle?.trim();
  return title ? phraseFromData(title) : phrase('Untitled workout');
}

const toExercises = (entries: readonly WorkoutDataEntry[]): ProgressionExercise[] =>
  entries
    .map((exercise, dataIndex) => ({ key: progressionExerciseKey(exercise), dataIndex, exercise }))
    .toSorted((a, b) => orderOf(a) - orderOf(b));

const orderOf = ({ exercise, dataIndex }: ProgressionExercise) => exercise.exerciseOrder ?? dataIndex;

function lockReasonOf({ status }: ProgressionTiming): Phrase | null {
  if (status === 'loading') {
    return phrase('Their progress has not loaded yet, so it is not known which sessions are behind them.');
  }
  if (status === 'completed') return phrase('They already trained this session.');
  return status === 'passed' ? phrase('Their program has moved past this session.') : null;
}

export function formatProgressionTiming({ timing, weekNumber, dayNumber }: ProgressionOccurrence): Phrase {
  switch (timing.status) {
    case 'completed':
      return phrase('Done {date}', { date: dateText(timing.dateKey) });
    case 'passed':
      return phrase('Passed');
    case 'next':
      return phrase('Up next, {date}', { date: dateText(timing.dateKey) });
    case 'projected':
      return phrase('Projected {date}', { date: dateText(timing.dateKey) });
    case 'paused':
      return phrase('No date while on time off');
    case 'loading':
      return phrase('Dates loading');
    case 'notStarted':
      return phrase('Not started');
    case 'unscheduled':
    case 'template':
      return phrase('Week {week}, Day {day}', { week: weekNumber, day: dayNumber });
  }
}

function dateText(dateKey: string): Phrase {
  const date = parseYmd(dateKey);
  return phrase('{weekday} {day} {month}', {
    weekday: DAY_LABELS[date.getDay()] ?? '',
    day: date.getDate(),
    month: SHORT_MONTHS[date.getMonth()] ?? '',
  });
}
