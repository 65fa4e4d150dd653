import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { feedPlaces } from '../feed/feedPlaces';
import { storyShow } from './openStories';

const StoryRow = createLazyPart(async () => (await import('./row/StoryRow')).StoryRow);
const StoryViewerModal = createLazyPart(
  async () => (await import('./viewer/StoryViewerModal')).StoryViewerModal,
);

/** Puts friends' stories at the head of the feed, and shows them over the whole app. */
export function StoriesHost() {
  const show = useExternalStore(storyShow);
  useEffect(() => feedPlaces.fill({ Stories: StoryRow }), []);
  return show && <StoryViewerModal />;
}
