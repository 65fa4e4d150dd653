import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { StoryGroup, StoryItem } from './storyGroups.ts';
import { postMediaKey } from './storyMediaFiles.ts';

/** One photo or video of a story. */
export interface StoryViewerFrame {
  item: StoryItem;
  media: MediaAsset;
}

/** What the owner has changed while looking. */
export interface StoryEdits {
  hiddenItemIds: ReadonlySet<string>;
  removedMediaKeys: ReadonlySet<string>;
}

export const NO_EDITS: StoryEdits = { hiddenItemIds: new Set(), removedMediaKeys: new Set() };

/** Which frame of whose stories. */
export interface StoryPosition {
  groupIndex: number;
  frameIndex: number;
}

export const frameMediaKey = ({ item, media }: StoryViewerFrame) =>
  `${item.feedItemId}:${postMediaKey(media)}`;

export const isFramePlayable = (frame: StoryViewerFrame, { hiddenItemIds, removedMediaKeys }: StoryEdits) =>
  !hiddenItemIds.has(frame.item.feedItemId) && !removedMediaKeys.has(frameMediaKey(frame));

export const framesForGroup = (group: StoryGroup | undefined, edits: StoryEdits): StoryViewerFrame[] =>
  (group?.items ?? [])
    .flatMap((item) => item.media.flatMap((media) => (media.fileUrl ? { item, media } : [])))
    .filter((frame) => isFramePlayable(frame, edits));

/** The next frame, of the same person or the next one who has any. Null after the last. */
export function nextPosition(
  groups: readonly StoryGroup[],
  { groupIndex, frameIndex }: StoryPosition,
  edits: StoryEdits,
): StoryPosition | null {
  if (frameIndex + 1 < framesForGroup(groups[groupIndex], edits).length) {
    return { groupIndex, frameIndex: frameIndex + 1 };
  }
  return firstAfter(groups, groupIndex, edits);
}

/** The frame before. Who is at the very first one stays there. */
export function previousPosition(
  groups: readonly StoryGroup[],
  { groupIndex, frameIndex }: StoryPosition,
  edits: StoryEdits,
): StoryPosition {
  if (frameIndex > 0) return { groupIndex, frameIndex: frameIndex - 1 };
  for (let index = groupIndex - 1; index >= 0; index -= 1) {
    const { length } = framesForGroup(groups[index], edits);
    if (length > 0) return { groupIndex: index, frameIndex: length - 1 };
  }
  return { groupIndex, frameIndex };
}

/** What to show once the owner has hidden or deleted something: what took its place, or what follows. Null when nothing does. */
export function settleAfterEdit(
  groups: readonly StoryGroup[],
  { groupIndex, frameIndex }: StoryPosition,
  before: StoryEdits,
  after: StoryEdits,
): StoryPosition | null {
  const group = groups[groupIndex];
  const kept = framesForGroup(group, before)
    .slice(0, frameIndex)
    .filter((frame) => isFramePlayable(frame, after)).length;
  if (kept < framesForGroup(group, after).length) return { groupIndex, frameIndex: kept };
  return firstAfter(groups, groupIndex, after);
}

function firstAfter(groups: readonly StoryGroup[], groupIndex: number, edits: StoryEdits) {
  const next = groups.findIndex(
    (group, index) => index > groupIndex && framesForGroup(group, edits).length > 0,
  );
  return next < 0 ? null : { groupIndex: next, frameIndex: 0 };
}
