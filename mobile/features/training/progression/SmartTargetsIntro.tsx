import { Text } from '#/components/type/Text';
import { useEntryKeys } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { plannerStore } from './plannerStore';
import { ProgressionIntroCard } from './ProgressionIntroCard';
import { chooseProgressionMode } from './progressionMode';
import { useExerciseGuide } from './useExerciseGuide';
import { useWorkoutProgressionAccount } from './useWorkoutProgressionAccount';

/** Shown with the first targets that are based on the person's own history, until they choose. */
export function SmartTargetsIntro() {
  const { t } = useLocalization();
  const { account } = useWorkoutProgressionAccount();
  const { at } = useExternalStore(plannerStore);
  const [firstKey = ''] = useEntryKeys();
  const guide = useExerciseGuide(firstKey);
  if (at === 'failed' && firstKey) {
    return (
      <Text variant="bodySmall" color="textSecondary">
        {t('History could not be loaded. Existing targets remain until you log a working set.')}
      </Text>
    );
  }
  return !account.mode && guide?.last ? <ProgressionIntroCard onChoose={chooseProgressionMode} /> : null;
}
