import { recordStoryView } from '@corvanta/shared/src/api/client/recordStoryView.generated';
import { pruneSeenStories, STORY_LIFETIME_MS } from '@corvanta/shared/src/people/stories/storyRules';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { onUserChange } from '#/lib/session/userChange';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { emulatedStories } from '../emulatedStories';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Seen = Readonly<Record<string, number>>;

const KEPT_MS = 2 * STORY_LIFETIME_MS;

/** When the person first saw which story on this device. */
export const seenStories = createPersonalStore<Seen>(
  {},
  personalJson('feed-stories-seen', (stored) =>
    pruneSeenStories(isRecord(stored) ? stored : {}, Date.now(), KEPT_MS),
  ),
);

export function markStorySeen(feedItemId: string) {
  const at = Date.now();
  const mark = (seen: Seen) => (feedItemId in seen ? seen : { ...seen, [feedItemId]: at });
  // A device that is full shows the story as new again.
  seenStories.update(mark).catch(reportUnexpected);
}

const reported = new Set<string>();
onUserChange(() => reported.clear());

/** Tells its owner, once while the app runs. What fails is told at the next look. */
export function reportStoryView(feedItemId: string) {
  if (reported.has(feedItemId) || emulatedStories.getSnapshot()) return;
  reported.add(feedItemId);
  recordStoryView(feedItemId).catch(() => reported.delete(feedItemId));
}
