import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { toast } from '#/components/toast/toast';
import { optional } from '#/db/optional';
import { useUploadMedia } from '#/features/training/workout-post/useUploadMedia';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';

/** Gives a workout a photo of the person's own as its cover. Without one chosen, everything stays. */
export function useWorkoutCoverUpload() {
  const { t } = useLocalization();
  const { uploading, uploadMedia } = useUploadMedia();
  const change = async ({ workoutId = '' }: Workout) => {
    const [picked] = await pickImages({ aspect: [16, 9] });
    if (!picked) return;
    const asset = await uploadMedia(
      {
        uri: picked.uri,
        name: picked.fileName || 'workout-cover.jpg',
        type: picked.mimeType || 'image/jpeg',
      },
      { mediaType: 'IMAGE', directory: 'workout-backgrounds' },
    );
    // As it stands now: it may have changed while the photo went out.
    const stored = asset?.mediaAssetId && (await optional.getLocalWorkoutById(workoutId));
    if (!stored) {
      toast.error(t('The cover could not be changed'), t('Please try again.'));
      return;
    }
    await optional.saveLocalWorkout({
      ...stored,
      workoutBackgroundImage: asset,
      workoutBackgroundImageId: asset.mediaAssetId ?? '',
    });
    requestDeferredDatabaseSync();
  };
  return { change, uploading };
}
