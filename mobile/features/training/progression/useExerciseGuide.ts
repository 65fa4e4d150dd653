import { type ExerciseGuide, guideExercise } from '@corvanta/shared/src/training/progression/guideExercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { useMemo } from 'react';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { plannerStore } from './plannerStore';
import { whatPlansDependOn } from './usePlannedTargets';

/**
 * The plan for an exercise of the open workout, with its reason. Null without smart targets, or if the exercise has
 * none.
 */
export function useExerciseGuide(entryKey: string): ExerciseGuide | null {
  const planner = useExternalStore(plannerStore);
  const entry = useEntryPart(entryKey, (one) => one, hasSamePlan);
  return useMemo(() => {
    if (!entry || planner.at !== 'ready' || planner.context.mode !== 'auto-progression') return null;
    const guide = guideExercise(entry, planner.context);
    return guide.target ? guide : null;
  }, [entry, planner]);
}

const hasSamePlan = (a: WorkoutDataEntry | undefined, b: WorkoutDataEntry | undefined) =>
  (a && whatPlansDependOn(a)) === (b && whatPlansDependOn(b));
