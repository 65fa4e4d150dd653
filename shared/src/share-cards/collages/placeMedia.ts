import type { VaviDocument } from '../VaviDocument.ts';

/** A photo or a clip for one of the card's slots. */
export interface SlotMedia {
  slotId: string;
  uri: string;
  isVideo: boolean;
  durationSeconds?: number | undefined;
}

/** Puts what was picked into its slots. A card holds one clip: of several the first one, and it replaces an older one. */
export function placeMedia(document: VaviDocument, media: readonly SlotMedia[]): VaviDocument {
  const clip = media.find(({ isVideo }) => isVideo);
  const placed = media.filter((one) => !one.isVideo || one === clip);
  const slotIds = new Set(placed.map(({ slotId }) => slotId));
  const { videoSlot } = document;
  const leavesClip = clip !== undefined && videoSlot !== null;
  return {
    ...document,
    photoUris: {
      ...without(document.photoUris, new Set(leavesClip ? [videoSlot.slotId] : [])),
      ...Object.fromEntries(placed.map(({ slotId, uri }) => [slotId, uri])),
    },
    photoStyles: without(document.photoStyles, new Set(clip && [clip.slotId])),
    // What is new lies as it was taken.
    photoTransforms: without(document.photoTransforms, slotIds),
    videoSlot: clip
      ? { slotId: clip.slotId, uri: clip.uri, durationSeconds: clip.durationSeconds ?? 0, muted: false }
      : videoSlot && slotIds.has(videoSlot.slotId)
        ? null
        : videoSlot,
  };
}

/** Leaves a slot empty. */
export function clearSlot(document: VaviDocument, slotId: string): VaviDocument {
  const slot = new Set([slotId]);
  return {
    ...document,
    photoUris: without(document.photoUris, slot),
    photoStyles: without(document.photoStyles, slot),
    photoTransforms: without(document.photoTransforms, slot),
    videoSlot: document.videoSlot?.slotId === slotId ? null : document.videoSlot,
  };
}

const without = <Value>(values: Readonly<Record<string, Value>>, ids: ReadonlySet<string>) =>
  Object.fromEntries(Object.entries(values).filter(([id]) => !ids.has(id)));
