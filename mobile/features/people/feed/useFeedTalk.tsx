import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { useCallback, useState } from 'react';
import { FeedCommentBottomSheet } from '#/features/reactions/comments/FeedCommentBottomSheet';

/** The comments of a list's cards: one sheet for all of them. */
export function useFeedTalk(onChanged: () => void) {
  const [talkedAbout, setTalkedAbout] = useState<FeedItem>();
  const [isTalking, setIsTalking] = useState(false);
  const openComments = useCallback((feedItem: FeedItem) => {
    setTalkedAbout(feedItem);
    setIsTalking(true);
  }, []);
  const commentsSheet = (
    <FeedCommentBottomSheet
      feedItemId={talkedAbout?.feedItemId ?? ''}
      visible={isTalking}
      onClose={() => setIsTalking(false)}
      onChanged={onChanged}
    />
  );
  return { openComments, commentsSheet };
}
