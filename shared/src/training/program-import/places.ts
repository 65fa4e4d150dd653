import type {
  CanonicalProgram,
  ImportedDay,
  ImportedEntry,
  ImportedMeasurement,
  ImportedSet,
  ImportedWeek,
} from './CanonicalProgram.ts';

/** A place in a program, written in numbers, because names may contain anything. */
export interface Place {
  week?: number;
  day?: number;
  exercise?: number;
  set?: number;
  /** The code of a set's measurement, or of the template's where no set is named. */
  measurement?: string;
}

export const findWeek = ({ programWeeks }: CanonicalProgram, { week }: Place): ImportedWeek | undefined =>
  programWeeks.find(({ weekNumber }) => weekNumber === week);

export const findDay = (program: CanonicalProgram, place: Place): ImportedDay | undefined =>
  findWeek(program, place)?.workoutProgramDays?.find(({ dayNumber }) => dayNumber === place.day);

export const findEntry = (program: CanonicalProgram, place: Place): ImportedEntry | undefined =>
  findDay(program, place)?.workoutData?.find(({ exerciseOrder }) => exerciseOrder === place.exercise);

export const findSet = (program: CanonicalProgram, place: Place): ImportedSet | undefined =>
  findEntry(program, place)?.exerciseData?.find(({ setNumber }) => setNumber === place.set);

export function findImportedMeasurement(
  program: CanonicalProgram,
  place: Place,
): ImportedMeasurement | undefined {
  const list =
    place.set === undefined
      ? findEntry(program, place)?.measurementTemplate
      : findSet(program, place)?.setMeasurements;
  return list?.find(({ measurementCode }) => measurementCode === place.measurement);
}

export interface Occurrence {
  weekNumber: number | null;
  dayNumber: number | null;
  exerciseOrder: number;
  workoutTitle?: string | null;
}

/** The place in words, for sorting and for showing the differences. */
export const locationOf = ({ week, day, exercise, set }: Place): string =>
  [
    week !== undefined && `Week ${week}`,
    day !== undefined && `Day ${day}`,
    exercise !== undefined && `Exercise ${exercise}`,
    set !== undefined && `Set ${set}`,
  ]
    .filter(Boolean)
    .join(' -> ');
