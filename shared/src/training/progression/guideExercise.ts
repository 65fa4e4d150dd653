import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { defaultIncrementForExercise, type IncrementChoice } from './defaultIncrement.ts';
import { type ExercisePlan, exercisePlan } from './exercisePlan.ts';
import { type LastSession, lastSession } from './lastSession.ts';
import { buildNextTimeSummary, type NextTimeContext, type NextTimeItem } from './nextSession.ts';
import { type ProgressionHistoryItem, withChosenCode } from './performanceHistory.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { progressionAdditionalData } from './progressionEntry.ts';
import { projectWorkoutProgression } from './projectWorkoutProgression.ts';
import type { SetTarget } from './SetTarget.ts';

/** What the person is told about an exercise of the open workout. */
export interface ExerciseGuide {
  /** The entry with its targets planned. */
  exercise: WorkoutDataEntry;
  /** The set that stands for the exercise, with the reason for its load. */
  target: SetTarget | null;
  plan: ExercisePlan | null;
  last: LastSession | null;
  increment: IncrementChoice;
  trainingMaxKg: number | null;
}

/** Plans the exercise with the loads that its equipment has. */
export function guideExercise(entry: WorkoutDataEntry, context: ProgressionContext): ExerciseGuide {
  const increment = incrementFor(entry, context);
  const planned = withChosenCode(entry);
  const { exercise, setTargets } = projectWorkoutProgression(planned, { ...context, ...loadsOf(increment) });
  return {
    exercise: exercise === planned ? entry : { ...exercise, exerciseCode: entry.exerciseCode ?? '' },
    target: setTargets[0] ?? null,
    plan: exercisePlan(entry),
    last: lastSession(planned, context),
    increment,
    trainingMaxKg: context.trainingMaxesKg?.[normalizeCode(planned.exerciseCode)] ?? null,
  };
}

/** The planned entry, or the entry itself if planning is switched off. */
export function projectExerciseProgression(
  entry: WorkoutDataEntry,
  context: ProgressionContext,
): WorkoutDataEntry {
  const isGenerated = progressionAdditionalData(entry).generatedTargetsVersion === 1;
  return context.mode === 'auto-progression' || isGenerated ? guideExercise(entry, context).exercise : entry;
}

/** What comes next in each exercise of a finished workout. */
export const nextTimeFor = (
  entries: readonly WorkoutDataEntry[],
  { history, ...context }: Omit<NextTimeContext, 'loadsFor'> & { history: readonly ProgressionHistoryItem[] },
): NextTimeItem[] =>
  buildNextTimeSummary(entries, history, {
    ...context,
    loadsFor: (entry) => loadsOf(incrementFor(entry, context)),
    stallDeloadEnabled: true,
  });

type LoadContext = Pick<
  ProgressionContext,
  'equipmentFor' | 'measurementSystem' | 'incrementOverridesKg' | 'incrementKg'
>;

function incrementFor(entry: WorkoutDataEntry, context: LoadContext): IncrementChoice {
  const exerciseCode = withChosenCode(entry).exerciseCode ?? '';
  const record = context.equipmentFor?.(normalizeCode(exerciseCode));
  const exerciseName = record?.exerciseName || entry.exerciseName;
  return defaultIncrementForExercise(
    { ...record, exerciseCode, ...(exerciseName && { exerciseName }) },
    context.measurementSystem ?? 'metric',
    { incrementOverridesKg: context.incrementOverridesKg, accountIncrementKg: context.incrementKg },
  );
}

const loadsOf = ({ incrementKg, availableLoadsKg }: IncrementChoice) => ({ incrementKg, availableLoadsKg });
