import { formatDuration } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { getExerciseRestSeconds } from '@corvanta/shared/src/training/workout/sets/setRest';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';

const CHOICES = [0, 30, 45, 60, 90, 120, 150, 180, 240, 300];

interface RestMenuProps {
  entryKey: string;
  visible: boolean;
  onClose: () => void;
}

/** How long the timer runs after each set of the exercise. */
export function RestMenu({ entryKey, visible, onClose }: RestMenuProps) {
  const { t } = useLocalization();
  const editor = useExerciseEditor();
  const current = useEntryPart(entryKey, getExerciseRestSeconds);
  const choices = CHOICES.includes(current) ? CHOICES : [...CHOICES, current].sort((a, b) => a - b);
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      title={t('Rest after each set')}
      items={choices.map((seconds) => ({
        key: String(seconds),
        title: seconds === 0 ? t('No rest') : formatDuration(seconds),
        selected: seconds === current,
        onPress: () => editor?.handlePlanRest(entryKey, seconds),
      }))}
    />
  );
}
