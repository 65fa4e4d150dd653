import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { FeedOverlayRow } from '@corvanta/shared/src/people/feedOverlay';
import { toLatest } from '#/features/activity/finished-recordings/changedActivities';

/** A row as its owner has changed it since the feed was read. Nothing is left of what they have hidden. */
export function toCurrent(
  row: FeedOverlayRow,
  changed: ReadonlyMap<string, FitnessActivity>,
  withdrawn: ReadonlySet<string>,
): FeedOverlayRow[] {
  const { feedItem } = row;
  const { feedItemType, fitnessActivity } = feedItem;
  // A session of this device has its id only within.
  const feedItemId = feedItem.feedItemId ?? fitnessActivity?.fitnessActivityId ?? '';
  if (feedItemType === 'WORKOUT') return withdrawn.has(feedItemId) ? [] : [row];
  if (feedItemType !== 'ACTIVITY' || !fitnessActivity || !changed.has(feedItemId)) return [row];
  const latest = toLatest(fitnessActivity as FitnessActivity, changed);
  return latest.showInFeed ? [{ ...row, feedItem: { ...feedItem, fitnessActivity: latest } }] : [];
}
