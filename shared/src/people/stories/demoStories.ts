/*
 * Groups feed rows by person into story groups, in the order in which people first have a row that
 * yields a story item. The person's own rows are skipped, and a workout without photos borrows its
 * background picture before it is turned into an item.
 */
import type { MediaAsset } from '../../media/MediaAsset.ts';
import { postStoryMedia } from '../../media/storyMedia.ts';
import type { FeedItem } from '../FeedItem.ts';
import { type StoryGroup, type StoryItem, toStoryGroup, toStoryItem } from './storyGroups.ts';

const DEMO_MAX_GROUPS = 10;
const DEMO_MAX_ITEMS_PER_GROUP = 3;

/** A cover stands in for a workout without photos. */
function withCover(row: FeedItem): FeedItem {
  const { workout } = row;
  const cover: MediaAsset[] = postStoryMedia(
    workout?.workoutBackgroundImage ? [workout.workoutBackgroundImage] : [],
  );
  // Copies the row and its workout, so the feed's own objects stay as they were.
  return workout && !workout.workoutMedia?.length && cover.length > 0
    ? { ...row, workout: { ...workout, workoutMedia: cover } }
    : row;
}

/** Stories out of any rows of the feed, however old, to try the row of faces without real ones. */
export function buildDemoStoryGroups(rows: readonly FeedItem[], ownProfileId: string): StoryGroup[] {
  const people = new Map<string, { owner: FeedItem; items: StoryItem[] }>();
  for (const row of rows) {
    const { creatorProfileId } = row;
    if (!creatorProfileId || creatorProfileId === ownProfileId) continue;
    const item = toStoryItem(withCover(row));
    const known = people.get(creatorProfileId);
    // A row without an item must not use up one of the ten places. Once these are full only
    // newcomers are turned away; known people can still gain items.
    if (!item || (!known && people.size >= DEMO_MAX_GROUPS)) continue;
    const person = known ?? { owner: row, items: [] };
    people.set(creatorProfileId, person);
    if (person.items.length < DEMO_MAX_ITEMS_PER_GROUP) person.items.push(item);
  }
  return [...people].flatMap(([creatorProfileId, { owner, items }]) => {
    const { creatorProfile = null } = owner;
    // The empty list makes flatMap drop a person for whom no group comes back.
    return toStoryGroup({ creatorProfileId, creatorProfile }, false, items) ?? [];
  });
}
