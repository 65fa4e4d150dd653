import {
  frameMediaKey,
  framesForGroup,
  nextPosition,
  NO_EDITS,
  previousPosition,
  settleAfterEdit,
  type StoryEdits,
  type StoryPosition,
} from '@corvanta/shared/src/people/stories/storyFrames';
import { firstUnseenIndex } from '@corvanta/shared/src/people/stories/storyRules';
import { useState } from 'react';
import { seenStories } from '../data/seenStories';
import type { StoryShow } from '../openStories';

/** Which frame is on show, and what its owner has changed since the viewer was opened. */
export function useStoryFrames(show: StoryShow, onClose: () => void) {
  const { groups, keepHiddenStories = false } = show;
  const [position, setPosition] = useState(() => toStart(show));
  const [edits, setEdits] = useState(NO_EDITS);
  /** What was set here counts over what the story was opened with. */
  const [hidden, setHidden] = useState<ReadonlyMap<string, boolean>>(new Map());
  const group = groups[position.groupIndex];
  const frames = framesForGroup(group, edits);
  const frame = frames[position.frameIndex];
  const feedItemId = frame?.item.feedItemId ?? '';

  const go = (to: StoryPosition | null) => {
    if (to) setPosition(to);
    else onClose();
  };
  const edit = (after: StoryEdits) => {
    setEdits(after);
    go(settleAfterEdit(groups, position, edits, after));
  };
  return {
    group,
    frames,
    frame,
    position,
    /** What follows, to be fetched ahead. */
    following: followingFrames(show, position, edits),
    isHidden: hidden.get(feedItemId) ?? frame?.item.hiddenFromStory ?? false,
    next: () => go(nextPosition(groups, position, edits)),
    previous: () => go(previousPosition(groups, position, edits)),
    noteHidden: (isHidden: boolean) => {
      setHidden((before) => new Map(before).set(feedItemId, isHidden));
      if (isHidden && !keepHiddenStories) {
        edit({ ...edits, hiddenItemIds: new Set([...edits.hiddenItemIds, feedItemId]) });
      }
    },
    noteRemoved: () => {
      if (!frame) return;
      edit({ ...edits, removedMediaKeys: new Set([...edits.removedMediaKeys, frameMediaKey(frame)]) });
    },
  };
}

/** Where somebody goes on: at the asked story, or the first that is new to them. */
function toStart({ groups, groupIndex, feedItemId }: StoryShow): StoryPosition {
  const group = groups[groupIndex];
  const seen = new Set(Object.keys(seenStories.getSnapshot()));
  const wanted = feedItemId ?? (group && group.items[firstUnseenIndex(group, seen)]?.feedItemId);
  const index = framesForGroup(group, NO_EDITS).findIndex(({ item }) => item.feedItemId === wanted);
  return { groupIndex, frameIndex: Math.max(0, index) };
}

const AHEAD = 3;

function followingFrames({ groups }: StoryShow, from: StoryPosition, edits: StoryEdits) {
  const found = [];
  let position: StoryPosition | null = from;
  while (found.length < AHEAD) {
    position = nextPosition(groups, position, edits);
    const frame = position && framesForGroup(groups[position.groupIndex], edits)[position.frameIndex];
    if (!position || !frame) break;
    found.push(frame);
  }
  return found;
}
