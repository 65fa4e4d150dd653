import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { trainingMaxLifts } from '@corvanta/shared/src/training/programs/trainingMaxLifts';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useMemo, useState } from 'react';
import { useWorkoutProgressionAccount } from '#/features/training/progression/useWorkoutProgressionAccount';
import { coachedTraining } from './coachedTraining';

/** Whether to ask for what a program's percentages are of. A coach's program begins by itself, so it asks when opened. */
export function useTrainingMaxQuestion(
  program: WorkoutProgram | undefined,
  progress: ProgramProgress | undefined,
) {
  const lifts = useMemo(() => trainingMaxLifts(program), [program]);
  const { account } = useWorkoutProgressionAccount();
  const { programId } = coachedTraining.use();
  const [isAsking, setIsAsking] = useState(false);
  const [wasAsked, setWasAsked] = useState(false);
  const isOwed =
    lifts.length > 0 &&
    program?.workoutProgramId === programId &&
    progress?.totalWorkoutsCompleted === 0 &&
    !account.trainingMaxesKg?.[progress.workoutProgramId];
  if (isOwed && !wasAsked) {
    setWasAsked(true);
    setIsAsking(true);
  }
  return { lifts, isAsking, setIsAsking };
}
