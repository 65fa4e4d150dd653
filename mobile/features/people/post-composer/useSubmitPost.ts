import { createUserPost } from '@corvanta/shared/src/api/client/createUserPost.generated';
import { useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announcePost } from '../feed/feedNews';

interface NewPost {
  text: string;
  /** In the order in which they were attached. */
  mediaAssetIds: readonly string[];
  squadId: string | undefined;
  canPost: boolean;
  onDone: () => void;
}

/** Sends a post once, however often somebody presses and whatever answer gets lost. */
export function useSubmitPost({ text, mediaAssetIds, squadId, canPost, onDone }: NewPost) {
  const { t } = useLocalization();
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isUnderWay = useRef(false);
  const [clientPostId] = useState(createUuidV7);

  const submit = async () => {
    if (!canPost || isUnderWay.current) return;
    isUnderWay.current = true;
    setIsSubmitting(true);
    try {
      const { data: post } = await createUserPost({
        clientPostId,
        content: text.trim(),
        mediaAssetIds,
        ...(squadId && { squadId }),
      });
      if (post.userPostId) announcePost(post);
      toast.dismiss(); // what an earlier try said no longer holds
      haptics.success();
      onDone();
    } catch (failure) {
      toast.error(
        t('Could not post'),
        getErrorMessage(failure, t('Failed to create your post. Please try again.')),
      );
      isUnderWay.current = false;
      setIsSubmitting(false);
    }
  };
  return { submit, isSubmitting };
}
