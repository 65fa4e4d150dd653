import type { StoryGroup } from '@corvanta/shared/src/people/stories/storyGroups';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';

export interface StoryShow {
  /** In this order, whatever becomes of the row below meanwhile. */
  groups: readonly StoryGroup[];
  groupIndex: number;
  /** The workout or activity to begin with; by default the first that is new. */
  feedItemId?: string;
  /** A hidden story stays on show, or nobody could bring it back. */
  keepHiddenStories?: boolean;
  /** The owner has hidden or deleted something. */
  onStoriesChanged?: () => void;
}

const changes = createListeners();
/** The row above the feed hears of what was hidden or deleted elsewhere. */
export const onStoryChange = changes.add;
export const tellStoryChange = () => void changes.tell();

/** What the viewer shows over the whole app. */
export const storyShow = createExternalStore<StoryShow | null>({ initialValue: null });

export const openStories = (show: StoryShow) => void storyShow.set(show);
export const closeStories = () => void storyShow.set(null);
