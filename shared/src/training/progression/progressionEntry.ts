import type { ExercisePrescriptionRuleEnum } from '../../api/valueSets/exercisePrescriptionRuleEnum.generated.ts';
import { exercisePrescriptionRuleEnum } from '../../api/valueSets/exercisePrescriptionRuleEnum.generated.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { cellLock, readCellLocks } from '../workout/sets/cellLocks.ts';
import { parseAdditionalData } from '../workout/workoutDataTypes.ts';

/** How an exercise is meant to progress. */
export interface ExercisePrescription {
  rule?: ExercisePrescriptionRuleEnum;
  minReps?: number;
  maxReps?: number;
  /** The session is lighter on purpose, and tells nothing of what the person can do. */
  deload?: boolean;
  /**
   * The share of the training maximum for each working set: 0.75 is 75 %. The last one applies to all further sets.
   */
  trainingMaxPercents?: number[];
}

export interface ProgressionAdditionalData {
  /** The exercise that was chosen from a list. */
  selectedExerciseCode?: string;
  excludeFromProgression?: boolean;
  /** Planned cells that the person fixed: the set's number, a colon and the measurement's code. */
  progressionLocks: readonly string[];
  prescription?: ExercisePrescription;
  /** 1 when the app made the entry's targets. */
  generatedTargetsVersion?: number;
  /** When the loads were chosen for that day's workout. */
  loadsChosenAtMs?: number;
  /** When the plan's author wrote the loads, or made them lighter. */
  loadsWrittenAtMs?: number;
}

const RULES: readonly string[] = Object.values(exercisePrescriptionRuleEnum);

/** What the entry says of its progression. Other people write programs, so each field is checked. */
export function progressionAdditionalData(
  entry: WorkoutDataEntry | null | undefined,
): ProgressionAdditionalData {
  const data = (entry && parseAdditionalData(entry)) ?? {};
  const { selectedExerciseCode, excludeFromProgression, prescription } = data;
  const { generatedTargetsVersion, loadsChosenAtMs, loadsWrittenAtMs } = data;
  return {
    ...(typeof selectedExerciseCode === 'string' && selectedExerciseCode.trim() && { selectedExerciseCode }),
    ...(excludeFromProgression === true && { excludeFromProgression }),
    progressionLocks: entry ? readCellLocks(entry) : [],
    ...(isRecord(prescription) && { prescription: readPrescription(prescription) }),
    ...(typeof generatedTargetsVersion === 'number' && { generatedTargetsVersion }),
    ...(typeof loadsChosenAtMs === 'number' && { loadsChosenAtMs }),
    ...(typeof loadsWrittenAtMs === 'number' && { loadsWrittenAtMs }),
  };
}

function readPrescription(record: Record<string, unknown>): ExercisePrescription {
  const { rule, minReps, maxReps, deload, trainingMaxPercents } = record;
  const isReps = (value: unknown): value is number => Number.isInteger(value) && (value as number) > 0;
  const percents = Array.isArray(trainingMaxPercents)
    ? trainingMaxPercents.filter((one): one is number => typeof one === 'number' && one > 0 && one <= 1.5)
    : [];
  return {
    ...(typeof rule === 'string' && RULES.includes(rule) && { rule: rule as ExercisePrescriptionRuleEnum }),
    ...(isReps(minReps) && { minReps }),
    ...(isReps(maxReps) && { maxReps }),
    ...(deload === true && { deload }),
    ...(percents.length > 0 && { trainingMaxPercents: percents }),
  };
}

/** The entry says nothing of what comes next. */
export function isExcludedFromProgression(entry: WorkoutDataEntry): boolean {
  const { excludeFromProgression, prescription } = progressionAdditionalData(entry);
  return Boolean(excludeFromProgression || prescription?.deload);
}

export const isLockedCell = (locks: readonly string[], set: ExerciseSet, measurementCode: string) =>
  locks.includes(cellLock(set.setNumber ?? 0, measurementCode));

/** What planning may not change: a logged value, or a planned one that the person fixed. */
export function getFixedCell(
  locks: readonly string[],
  set: ExerciseSet,
  measurementCode: string,
): number | null {
  const cell = findMeasurement(set, measurementCode);
  const logged = readNumber(cell?.measurementValue);
  if (logged !== null) return logged;
  return isLockedCell(locks, set, measurementCode) ? readNumber(cell?.measurementPlaceholder) : null;
}
