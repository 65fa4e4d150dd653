/*
 * Holds an editing session for a plan or a log from opening to saving. The entries live in a
 * holder outside React state, the title and the cover in state, and a kept draft takes precedence
 * over the workout for all three. A difference from the start arms the guard against leaving,
 * hands a draft to useKeptDraft and enables Save. Saving reads the holder, checks that there is an
 * exercise, awaits the caller's `save` and then goes back; a failure leaves the page open.
 */
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { toast } from '#/components/toast/toast';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useWorkoutCoverUpload } from '#/features/training/workout-actions/useWorkoutCoverUpload';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { createLogHolder } from './createLogHolder';
import { createPlanHolder, toPlannedEntries } from './createPlanHolder';
import { CoverPreview } from './editor/CoverPreview';
import { PlanTitle } from './PlanTitle';
import { useKeptDraft } from './keptDraft';
import { PlanEditor } from './PlanEditor';

/** What its author has written. */
export interface WrittenWorkout {
  workoutTitle: string;
  /**
   * In stored form: toPlannedEntries has gone over a plan's entries, while a log's are copied as
   * they are.
   */
  workoutData: WorkoutDataEntry[];
  /** Null while the old one stays. */
  cover: MediaAsset | null;
}

/** Names a workout's unsaved draft for when the app is closed. */
export const toKeptName = ({ workoutId = 'new', updatedAt = '' }: Workout) => ({
  name: workoutId,
  version: updatedAt,
});

interface WorkoutEditorProps {
  title: string;
  /** What was written and not saved when the app was closed. */
  kept: WrittenWorkout | undefined;
  /** The workout as it was when the editor opened. */
  workout: Workout;
  /** Whether `save` keeps a new cover. */
  hasCover?: boolean;
  /** Rejects when the device can't keep it. */
  save: (written: WrittenWorkout) => Promise<unknown>;
}

/** Writes a workout of one's own: its name, its cover, its exercises and their targets. Of one that was done, its results. */
export function WorkoutEditor({ title, workout, kept, hasCover = true, save }: WorkoutEditorProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const isLog = workout.workoutType === 'Log';
  // Made once, since the holder owns the edits and a new one would drop them. Later changes of
  // `kept` or `workout` aren't read here, so another workout needs a fresh mount.
  const [holder] = useState(() => {
    const written = kept?.workoutData ?? workout.workoutData ?? [];
    return isLog ? createLogHolder(written) : createPlanHolder(written);
  });
  // The snapshot to compare with. With a kept draft it is null, which no snapshot equals, so the
  // editor counts as changed at once and Save is enabled without a further edit.
  const [first] = useState(() => (kept ? null : holder.getSnapshot()));
  const entries = useExternalStore(holder);
  const [workoutTitle, setWorkoutTitle] = useState(kept?.workoutTitle ?? workout.workoutTitle ?? '');
  const [cover, setCover] = useState<MediaAsset | null>(kept?.cover ?? null);
  const { guard, isBusy } = useSubmitGuard();
  const upload = useWorkoutCoverUpload();
  const { alertProps, showAlert } = useAlertDialog();
  // Entries are compared by identity, so the holder must return the same snapshot until something
  // changes. The title is compared with the stored one, not with the draft's.
  const isChanged = entries !== first || workoutTitle !== (workout.workoutTitle ?? '') || cover !== null;
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, isChanged);
  // Memoised so that a render without a change to the title, entries or cover yields the same
  // draft object.
  const draft = useMemo(
    (): WrittenWorkout => ({ workoutTitle, workoutData: toStored(entries, isLog), cover }),
    [cover, entries, isLog, workoutTitle],
  );
  // The draft goes under the workout's id and its updatedAt. Null says that there is nothing to
  // keep.
  useKeptDraft('workout', isChanged ? { ...toKeptName(workout), draft } : null);

  const saveAndLeave = () =>
    guard(async () => {
      // Read from the holder at the press rather than from the last render.
      const workoutData = toStored(holder.getSnapshot(), isLog);
      if (getNetExerciseCount(workoutData) === 0) {
        showAlert({
          title: t('Add an Exercise'),
          description: t('Add at least one exercise before saving this workout.'),
        });
        return;
      }
      try {
        await save({ workoutTitle: workoutTitle.trim(), workoutData, cover });
        // `isChanged` is still true after a save, so the guard has to be told before goBack. This
        // comes after the await, so that a failed save leaves the guard in force.
        allowNextNavigation();
        toast.dismiss(); // "Undo" would come too late
        navigation.goBack();
      } catch (error) {
        reportUnexpected(error);
        console.error('Failed to save workout:', error);
        showAlert({ title: t('Error'), description: t('Failed to save workout.') });
      }
    });
  // A newly picked or kept cover is shown ahead of the stored one.
  const image = cover ?? workout.workoutBackgroundImage;
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={title}
        right={
          !isLog &&
          hasCover && (
            <ScreenHeaderButton
              icon="image-outline"
              accessibilityLabel={t('Change cover')}
              disabled={upload.uploading}
              onPress={async () => setCover((await upload.pick()) ?? cover)}
            />
          )
        }
      />
      <PlanEditor
        holder={holder}
        header={
          <>
            {!isLog && (
              <CoverPreview address={getMediaAssetImageUrl(image, 1200)} isLoading={upload.uploading} />
            )}
            <PlanTitle value={workoutTitle} onChangeText={setWorkoutTitle} />
          </>
        }
        done={
          <Button
            flex={1}
            size="lg"
            title={t('Save')}
            loading={isBusy}
            disabled={!isChanged}
            onPress={saveAndLeave}
          />
        }
      />
      <AlertDialog {...alertProps} />
      <ConfirmDialog {...confirmDialog} />
    </View>
  );
}

/**
 * A log gets a fresh array, because the snapshot is read-only while WrittenWorkout wants a mutable
 * one.
 */
const toStored = (entries: readonly WorkoutDataEntry[], isLog: boolean) =>
  isLog ? [...entries] : toPlannedEntries(entries);

const styles = StyleSheet.create({ screen: { flex: 1 } });
