import { useEffect } from 'react';
import { ComingSheet } from '#/components/lazy/ComingSheet';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { storyPlaces } from '#/shell/requests/storyPlaces';
import { ComingStories } from '../feed/ComingStories';
import { feedPlaces } from '../feed/feedPlaces';
import { closeStories, storyShow } from './openStories';

const StoryRow = createLazyPart(async () => (await import('./row/StoryRow')).StoryRow, ComingStories);
const StoryViewerModal = createLazyPart(
  async () => (await import('./viewer/StoryViewerModal')).StoryViewerModal,
  () => <ComingSheet onClose={closeStories} />,
);
const loadOpeners = () => import('./openStoryOf');

/** Puts friends' stories at the head of the feed, and shows them over the whole app. */
export function StoriesHost() {
  const show = useExternalStore(storyShow);
  useEffect(() => {
    const takeBack = [
      feedPlaces.fill({ Stories: StoryRow }),
      storyPlaces.fill({
        openStoryOf: (feedItemId) => void loadOpeners().then((open) => open.openStoryOf(feedItemId)),
        openOwnWorkout: (workout) => void loadOpeners().then((open) => open.openOwnWorkout(workout)),
        openOwnActivity: (activity) => void loadOpeners().then((open) => open.openOwnActivity(activity)),
      }),
    ];
    return () => takeBack.forEach((empty) => empty());
  }, []);
  return show && <StoryViewerModal />;
}
