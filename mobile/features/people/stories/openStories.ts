import type { StoryGroup } from '@corvanta/shared/src/stories/storyGroups';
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

/** What the viewer shows over the whole app. */
export const storyShow = createExternalStore<StoryShow | null>({ initialValue: null });

export const openStories = (show: StoryShow) => void storyShow.set(show);
export const closeStories = () => void storyShow.set(null);
