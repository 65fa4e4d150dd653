import type { ChatStory, StoryReply } from '@corvanta/shared/src/chat/ChatRecords';
import { toStoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { storyEndsAt } from '@corvanta/shared/src/people/stories/storyRules';
import type { ServerContext } from '../../context.ts';
import { openFeedItems } from '../feed/feedItems.ts';
import { Refusal } from '../../api/refusal.ts';
import { openStoryMarks } from './storyMarks.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

/** What stands above an answer to a story. */
export const openStoryPictures = oncePerServer((context: ServerContext) => {
  const items = openFeedItems(context);
  const marks = openStoryMarks(context);

  /** The picture that somebody answers, as they see it now. Whoever may not see the story finds none. */
  return (writerId: string, { feedItemId, media }: StoryReply): ChatStory => {
    try {
      const story = toStoryItem(items.read(writerId, feedItemId));
      const wanted = media?.mediaAssetId;
      const picture = story?.media.find(({ mediaAssetId }) => !wanted || mediaAssetId === wanted);
      if (!story || !picture) return GONE;
      const playsUntil = marks.isHidden(feedItemId) ? 0 : storyEndsAt(story.eventDateTime);
      return { picture, playsUntil };
    } catch (failure) {
      if (failure instanceof Refusal) return GONE;
      throw failure;
    }
  };
});

const GONE: ChatStory = { picture: null, playsUntil: 0 };
