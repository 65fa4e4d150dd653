import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { askedRemovalStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { removeExercise } from '#/features/training/active-workout/workoutEditor';

/** Logged sets go only when the person says so. */
export function RemovalQuestion() {
  const { t } = useLocalization();
  const entryKey = useExternalStore(askedRemovalStore);
  const name = useEntryPart(entryKey ?? '', (entry) => entry && nameEntry(entry, t));
  const close = () => void askedRemovalStore.set(null);
  return (
    <ConfirmDialog
      open={entryKey !== null && name !== undefined}
      title={t('Remove {{exercise}}?', { exercise: name ?? '' })}
      description={t('The sets that you logged for it go as well.')}
      confirmText={t('Remove')}
      destructive
      onConfirm={() => {
        close();
        if (entryKey) removeExercise(entryKey);
      }}
      onClose={close}
    />
  );
}
