import { deleteUserPost } from '@corvanta/shared/src/api/client/deleteUserPost.generated';
import { createUserPost } from '@corvanta/shared/src/api/client/createUserPost.generated';
import { useRef } from 'react';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announcePost, announceRemoval } from '../feed/feedNews';

interface NewPost {
  text: string;
  /** In the order in which they were attached. */
  mediaAssetIds: readonly string[];
  squadId: string | undefined;
  canPost: boolean;
  draftId: string | undefined;
  onDone: () => void;
}

/** Sends a post once, however often somebody presses and whatever answer gets lost. */
export function useSubmitPost({ text, mediaAssetIds, squadId, canPost, draftId, onDone }: NewPost) {
  const { t } = useLocalization();
  const { guard, isBusy: isSubmitting, unanswered } = useSubmitGuard(draftId);
  const isDiscarded = useRef(false);

  const submit = () =>
    guard(async (once) => {
      if (!canPost && !isDiscarded.current) return;
      const post = { content: text.trim(), mediaAssetIds, ...(squadId && { squadId }) };
      try {
        const { data: posted } = await createUserPost(post, { once });
        if (isDiscarded.current) {
          const postId = posted.userPostId ?? '';
          await deleteUserPost(postId, { once: {} });
          announceRemoval(postId);
          return;
        }
        if (posted.userPostId) announcePost(posted);
        toast.dismiss(); // what an earlier try said no longer holds
        haptics.success();
        onDone();
      } catch (failure) {
        toast.error(
          isDiscarded.current ? t('Your post could not be deleted') : t('Could not post'),
          getErrorMessage(failure, t('Please try again.')),
        );
      }
    });
  return {
    submit,
    isSubmitting,
    /** What is on its way by then, or has arrived without an answer, is taken back. */
    discard: () => {
      isDiscarded.current = true;
      if (unanswered) void submit(); // the same request tells the post's id
    },
  };
}
