import type { ImportedEntry, ImportedWeek } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { isMeasuredIn, readStep, type StepOfMany, withChangedWeights } from './changeWeights.ts';
import type { WrittenEntry as Entry } from './exerciseLine.ts';
import { isCalled, isMainLift, joinNotes } from './planEntries.ts';
import { readDayHeader } from './planHeaders.ts';
import type { Day } from './toProgram.ts';

/** Notes with each exercise how it grows, where one line says so for several. */
export function noteSteps(
  days: readonly Day[],
  steps: readonly StepOfMany[],
  { weightUnit, isSpanish }: { weightUnit: 'KG' | 'LB'; isSpanish: boolean },
) {
  // "5 kg on squats, 2.5 kg on everything else"
  for (const { written, names, isEachTime, weeks = 1 } of steps.toSorted(
    (a, b) => Number(!a.names) - Number(!b.names),
  )) {
    const [english, spanish] = isEachTime ? ['workout', 'entreno'] : ['week', 'semana'];
    const [inEnglish, inSpanish] =
      weeks > 1 ? [`every ${weeks} weeks`, `cada ${weeks} semanas`] : [`each ${english}`, `cada ${spanish}`];
    const note = `${written} ${isSpanish ? inSpanish : inEnglish}`;
    const unit = readStep(note, weightUnit)?.by.unit ?? weightUnit;
    const growing = days.flatMap((day) =>
      day.entries.filter(
        (entry) =>
          isMeasuredIn(entry, unit) &&
          !readStep(entry.exerciseNotes ?? '', weightUnit) &&
          (!names || names.some((name) => isMeant(name, entry, day))),
      ),
    );
    // "Add 1 km each week" doesn't say to which of several runs.
    const isOpen =
      !names &&
      /^(?:K?M|MI)$/.test(unit) &&
      new Set(growing.map(({ exerciseData }) => JSON.stringify(exerciseData))).size > 1;
    if (!isOpen) for (const entry of growing) entry.exerciseNotes = joinNotes(entry.exerciseNotes, note);
  }
}

const MANNERS = /\b(?:long|easy|slow|tempo|steady|fast|recovery|hard|larg[oa]|suave|lent[oa])\b/i;
const MOVED =
  /^(?:the\s+|your\s+|el\s+|la\s+)?(?:runs?|rides?|walks?|swims?|rows?|jogs?|one|sessions?|workouts?|days?|carreras?|rodajes?|tiradas?|salidas?)?$/i;
const LEGS =
  /squat|deadlift|lunge|leg|hip|glute|calf|hamstring|quad|step-?up|good morning|thruster|clean|snatch/i;

/** "The long run", "Saturday's ride", "upper body lifts" and "squat" */
function isMeant(written: string, entry: Entry, { weekday }: Day): boolean {
  const name = written.replace(/['’]s\b/, '');
  const [place] = readDayHeader(name)?.weekdays ?? [];
  if (place && place !== weekday) return false;
  const [manner = ''] = MANNERS.exec(name) ?? [];
  if (manner && !entry.exerciseNotes?.toLowerCase().includes(manner.toLowerCase().replace(/[oa]$/, '')))
    return false;
  const exercise = entry.exerciseName ?? '';
  const [, part] =
    /^(?:the\s+)?(upper|lower|legs?|tren\s+(?:superior|inferior)|torso|piernas?)(?:[\s-]+body)?(?:\s+(?:lifts?|exercises?|days?|ones))?$/i.exec(
      name,
    ) ?? [];
  if (part) return LEGS.test(exercise) === /lower|leg|inferior|pierna/i.test(part);
  const plain = (place ? (readDayHeader(name)?.rest ?? '') : name).replace(MANNERS, '').trim();
  return (
    ((place ?? manner) && MOVED.test(plain)) || (isMainLift(exercise, plain) ?? isCalled(exercise, plain))
  );
}

/** "Squat 3x5 60 kg, +2.5 kg each workout": it is heavier each time that it comes. */
export function withStepsEachTime(weeks: readonly ImportedWeek[], weightUnit: 'KG' | 'LB'): ImportedWeek[] {
  const firstWeights = new Map<string, string>();
  /** Whoever wrote down how the weight grows isn't helped by more. */
  const isToldByDay = new Set<string>();
  for (const entry of weeks.flatMap(listEntries)) {
    const weights = JSON.stringify(listWeights(entry));
    if ((firstWeights.get(nameOf(entry)) ?? weights) !== weights) isToldByDay.add(nameOf(entry));
    firstWeights.set(nameOf(entry), weights);
  }
  const times = new Map<string, number>();
  const growing = new Map(
    weeks.flatMap(listEntries).flatMap((entry) => {
      const step = readStep(entry.exerciseNotes ?? '', weightUnit);
      return step && !step.isWeekly && !isToldByDay.has(nameOf(entry))
        ? [[nameOf(entry), step.by] as const]
        : [];
    }),
  );
  const grow = (entry: ImportedEntry): ImportedEntry => {
    const by = growing.get(nameOf(entry));
    if (!by) return entry;
    const before = times.get(nameOf(entry)) ?? 0;
    times.set(nameOf(entry), before + 1);
    if (before === 0) return entry;
    return withChangedWeights(entry, { isDeload: false, by: { ...by, amount: by.amount * before } });
  };
  return weeks.map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => ({
      ...day,
      workoutData: (day.workoutData ?? []).map(grow),
    })),
  }));
}

const nameOf = ({ exerciseName }: ImportedEntry) => (exerciseName ?? '').toLowerCase();
const listEntries = ({ workoutProgramDays }: ImportedWeek) =>
  (workoutProgramDays ?? []).flatMap(({ workoutData }) => workoutData ?? []);
const listWeights = ({ exerciseData }: ImportedEntry) => [
  ...new Set(
    (exerciseData ?? []).flatMap(({ setMeasurements }) =>
      (setMeasurements ?? []).flatMap((one) =>
        one.measurementCode === 'WEIGHT' ? [one.measurementValue] : [],
      ),
    ),
  ),
];
