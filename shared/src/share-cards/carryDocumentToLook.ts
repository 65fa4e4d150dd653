import type { VaviDocument } from './VaviDocument.ts';

/** Where a card's photos go when its look or its layout changes. */
export interface TargetLook extends Pick<VaviDocument, 'presetId' | 'collageLayoutId' | 'collageDesignId'> {
  slotIds: readonly string[];
}

export const filledSlotIdsInOrder = ({ photoUris }: VaviDocument, slotIds: readonly string[]): string[] =>
  slotIds.filter((id) => photoUris[id]);

/** Photos close up in their order and begin unmoved. Those that the new look has no room for are dropped. */
export function carryDocumentToLook(
  document: VaviDocument,
  slotIds: readonly string[],
  { slotIds: newSlotIds, ...look }: TargetLook,
): VaviDocument {
  const moves = filledSlotIdsInOrder(document, slotIds)
    .slice(0, newSlotIds.length)
    .map((from, index) => [from, newSlotIds[index] ?? ''] as const);
  const move = <Value>(values: Readonly<Record<string, Value>>) =>
    Object.fromEntries(
      moves.flatMap(([from, to]) => {
        const value = values[from];
        return value === undefined ? [] : [[to, value]];
      }),
    );
  const { videoSlot } = document;
  const videoSlotId = moves.find(([from]) => from === videoSlot?.slotId)?.[1];
  return {
    ...document,
    ...look,
    photoUris: move(document.photoUris),
    photoStyles: move(document.photoStyles),
    photoTransforms: {},
    videoSlot: videoSlot && videoSlotId !== undefined ? { ...videoSlot, slotId: videoSlotId } : null,
  };
}
