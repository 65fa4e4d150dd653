import { randomUUID } from 'node:crypto';
import type { ProgramWeek } from '@corvanta/shared/src/programs/WorkoutProgram';
import { isEmptyValue } from '@corvanta/shared/src/measurements/measurementValue';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { readWorkout } from '@corvanta/shared/src/workout/readWorkout';
import type { SetMeasurement, Workout, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { readList, readOptionalText } from '../input.ts';

/** What the program gave ids to before. No other id is taken over, since it could be another person's. */
interface KnownIds {
  weeks: ReadonlySet<string>;
  days: ReadonlySet<string>;
}

/** The weeks of a request as they are stored: numbered without doubles, each week and day with an id of its own. */
export function readProgramWeeks(
  body: Record<string, unknown>,
  workoutProgramId: string,
  known: KnownIds = { weeks: new Set(), days: new Set() },
): ProgramWeek[] {
  const toWeekId = keepKnown(known.weeks);
  const toDayId = keepKnown(known.days);
  return numbered(readList(body, 'programWeeks'), 'weekNumber').map(([week, weekNumber]) => ({
    workoutProgramWeekId: toWeekId(week.workoutProgramWeekId),
    weekNumber,
    weekTitle: readOptionalText(week, 'weekTitle') ?? null,
    weekContent: readOptionalText(week, 'weekContent') ?? null,
    workoutProgramDays: numbered(readList(week, 'workoutProgramDays'), 'dayNumber').map(
      ([record, dayNumber]): Workout => {
        const day = readWorkout({ ...record, workoutData: toEntries(record.workoutData) });
        return {
          ...day,
          workoutId: toDayId(day.workoutId),
          workoutType: 'ProgramDay',
          programDayType: day.programDayType ?? (day.workoutData?.length ? 'Workout' : 'Rest'),
          workoutProgramId,
          weekNumber,
          dayNumber,
        };
      },
    ),
  }));
}

/** Keeps the first use of a known id, and makes new ones for all others. */
function keepKnown(known: ReadonlySet<string>) {
  const free = new Set(known);
  return (wanted: unknown) => (typeof wanted === 'string' && free.delete(wanted) ? wanted : randomUUID());
}

/** In the order of their numbers. Gaps stay; what has no number, or one that is taken, gets the next. */
function numbered(list: readonly unknown[], field: string): [Record<string, unknown>, number][] {
  const numberOf = (record: Record<string, unknown>) => {
    const number = record[field];
    return typeof number === 'number' && Number.isSafeInteger(number) ? number : 0;
  };
  let last = 0;
  return list
    .filter(isRecord)
    .toSorted((a, b) => numberOf(a) - numberOf(b))
    .map((record) => [record, (last = Math.max(last + 1, numberOf(record)))]);
}

/** Imports name groups by texts and write targets as values. */
export function toEntries(value: unknown): WorkoutDataEntry[] {
  const groups = new Map<unknown, number>();
  const toGroupId = (name: unknown) => {
    if (typeof name !== 'string') return name;
    if (!groups.has(name)) groups.set(name, groups.size + 1);
    return groups.get(name);
  };
  const records = Array.isArray(value) ? value.filter(isRecord) : [];
  const { workoutData = [] } = readWorkout({
    workoutData: records.map((entry) => ({ ...entry, exerciseGroupId: toGroupId(entry.exerciseGroupId) })),
  });
  return workoutData.map((entry) => ({
    ...entry,
    ...(entry.exerciseData && {
      exerciseData: entry.exerciseData.map((set) => ({
        ...set,
        setCompleted: false,
        setMeasurements: (set.setMeasurements ?? []).map(toTarget),
      })),
    }),
  }));
}

const toTarget = (measurement: SetMeasurement): SetMeasurement => {
  const { measurementValue, measurementPlaceholder = null } = measurement;
  return {
    ...measurement,
    measurementValue: null,
    measurementPlaceholder: isEmptyValue(measurementValue)
      ? measurementPlaceholder
      : (measurementValue ?? null),
  };
};
