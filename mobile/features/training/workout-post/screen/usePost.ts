import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useState } from 'react';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { toast } from '#/components/toast/toast';
import { DEFAULT_LOCAL_PREFERENCES } from '#/features/notifications/reminders/localPreferences';
import { askForReviewAfterWorkout } from '#/features/onboarding/reviews/reviewAskStore';
import {
  markAskedToEnableWorkoutReminders,
  shouldOfferWorkoutReminders,
} from '#/features/notifications/reminders/reminderOffer';
import {
  suggestWorkoutReminderDefaults,
  type WorkoutReminderSettings,
} from '#/features/notifications/reminders/workoutReminders';
import { setStoredShareToFeed } from '#/features/training/active-workout/shareToFeed';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import { reporter } from '#/lib/reporting/reporter';
import type { PickedImage } from '#/platform/images/pickedImage';
import { useShowFeed } from '#/shell/navigation/useShowFeed';
import { useShowTrainHistory } from '#/shell/navigation/useShowTrainHistory';
import { persistWorkoutEditLocally, type WorkoutEdit } from '../persistWorkoutEditLocally';
import { useUploadMedia } from '#/hooks/useUploadMedia';
import { type PostPhoto, savePost } from './savePost';

interface PostOptions {
  workout: Workout;
  isEdit: boolean;
  /** Called right before the page is left. */
  onLeave: () => void;
}

/** Saves a post and leaves; stays when something of it is missing. */
export function usePost({ workout, isEdit, onLeave }: PostOptions) {
  const { t } = useLocalization();
  const { uploadMedia } = useUploadMedia();
  const goBack = useGoBack();
  const showHistory = useShowTrainHistory();
  const showFeed = useShowFeed();
  const [isShared, setIsShared] = useState(false);
  /** Whoever shares a workout sees it among those of their friends. */
  const leave = (toFeed = isShared) => {
    onLeave();
    if (isEdit) return goBack();
    return toFeed ? showFeed() : showHistory();
  };
  const { guard, isBusy: isPosting } = useSubmitGuard();
  const [sending, setSending] = useState<{ uri: string; share: number | undefined } | null>(null);
  const [reminder, setReminder] = useState<WorkoutReminderSettings | null>(null);
  const { workoutId = '', workoutLogStartedAt } = workout;

  const upload = async (image: PickedImage) => {
    setSending({ uri: image.uri, share: undefined });
    const { uri, mimeType, fileName } = await downscaleImageForUpload(image);
    const file = { uri, name: fileName ?? 'workout.jpg', type: mimeType || 'image/jpeg' };
    const onProgress = (share: number) => setSending({ uri: image.uri, share });
    return uploadMedia(file, { mediaType: 'IMAGE', directory: 'workout-logs', onProgress });
  };

  /** Resolves to the photos that are still to be sent. */
  const post = async (edit: WorkoutEdit, photos: readonly PostPhoto[]): Promise<readonly PostPhoto[]> =>
    (await guard(() => tryToPost(edit, photos))) ?? photos;

  const tryToPost = async (edit: WorkoutEdit, photos: readonly PostPhoto[]) => {
    toast.dismiss(); // what an earlier try said no longer holds
    try {
      const save = (part: WorkoutEdit) => persistWorkoutEditLocally(workoutId, part);
      const missing = await savePost(edit, photos, { save, upload });
      const isShown = edit.showInFeed !== false;
      setIsShared(isShown);
      if (!isEdit) void setStoredShareToFeed(isShown);
      if (missing.length > 0) {
        toast.error(t('Some photos couldn’t be uploaded. Your workout was saved without them.'));
        return missing;
      }
      if (!isEdit) await followPost(isShown);
      else leave();
      return [];
    } catch (error) {
      reporter.captureException(error, { tags: { feature: 'workout-post' } });
      toast.error(t('Your post could not be saved'), t('Please try again.'));
      return photos;
    } finally {
      setSending(null);
    }
  };

  /** After a workout the person is asked for one thing at most. */
  const followPost = async (isShown: boolean) => {
    haptics.success();
    if (await shouldOfferWorkoutReminders()) {
      void markAskedToEnableWorkoutReminders();
      const started = new Date(workoutLogStartedAt ?? Number.NaN);
      const at = Number.isNaN(started.getTime()) ? new Date() : started;
      setReminder(suggestWorkoutReminderDefaults(at, DEFAULT_LOCAL_PREFERENCES.reminderDays));
      return;
    }
    void askForReviewAfterWorkout();
    leave(isShown);
  };
  return { post, isPosting, sending, reminder, leave };
}
