import { useEntryKeys } from '#/features/training/active-workout/WorkoutEntries';
import { ProgressionIntroCard } from './ProgressionIntroCard';
import { chooseProgressionMode } from './progressionMode';
import { useExerciseGuide } from './useExerciseGuide';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/** Shown with the first targets that are based on the person's own history, until they choose. */
export function SmartTargetsIntro() {
  const { account } = useWorkoutProgressionAccount();
  const [firstKey = ''] = useEntryKeys();
  const guide = useExerciseGuide(firstKey);
  return !account.mode && guide?.last ? <ProgressionIntroCard onChoose={chooseProgressionMode} /> : null;
}
