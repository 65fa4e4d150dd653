import { setStoryHidden } from '@corvanta/shared/src/api/client/setStoryHidden.generated';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { useState } from 'react';
import { removeWorkoutMediaLocally } from '#/features/training/workout-post/persistWorkoutEditLocally';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { removeActivityMedia } from '#/features/activity/activity-post/activityMedia';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { noteRemovedMedia } from '../data/removedMedia';
import type { useStoryFrames } from './useStoryFrames';

/** The story stands still for so long that a failure can be read. */
const READING_MS = 3000;

/** What owners change of the story on show, one change at a time. */
export function useStoryEdits(
  { isHidden, noteHidden, noteRemoved }: ReturnType<typeof useStoryFrames>,
  { item, media }: StoryViewerFrame,
  onStoriesChanged: (() => void) | undefined,
) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const [error, setError] = useState<string | null>(null);

  const change = (work: () => Promise<unknown>, then: () => void, failed: string) =>
    guard(async () => {
      setError(null);
      try {
        await work();
      } catch (failure) {
        reportUnexpected(failure);
        setError(failed);
        await new Promise((resolve) => setTimeout(resolve, READING_MS));
        return;
      }
      onStoriesChanged?.();
      then();
    });
  return {
    isBusy,
    error,
    toggleHidden: () =>
      change(
        () => setStoryHidden(item.feedItemId, { hidden: !isHidden }),
        () => noteHidden(!isHidden),
        t('Couldn’t update your story. Check your connection and try again.'),
      ),
    deleteMedia: () =>
      change(
        () =>
          item.feedItemType === 'ACTIVITY'
            ? removeActivityMedia(item.feedItemId, media)
            : removeWorkoutMediaLocally(item.feedItemId, media),
        () => {
          noteRemovedMedia(media);
          noteRemoved();
        },
        isStoryVideo(media)
          ? t('Couldn’t delete this video. Check your connection and try again.')
          : t('Couldn’t delete this photo. Check your connection and try again.'),
      ),
  };
}
