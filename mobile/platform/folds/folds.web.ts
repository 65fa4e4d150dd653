import type { WindowRegion } from './windowRegion';

/** Not yet in the compiler's list of browser features. */
type SegmentedWindow = { viewport?: { segments?: readonly DOMRect[] | null } };

let folds: readonly WindowRegion[] = [];

/** Returns the same list until a fold appears, disappears or moves. */
export function getFolds(): readonly WindowRegion[] {
  const current = readFolds();
  if (JSON.stringify(current) !== JSON.stringify(folds)) folds = current;
  return folds;
}

export function onFoldsChange(listener: () => void): () => void {
  globalThis.addEventListener?.('resize', listener);
  return () => globalThis.removeEventListener?.('resize', listener);
}

/** The browser lists the window's unbroken parts; a fold that stands upright lies between two of them. */
function readFolds(): WindowRegion[] {
  const segments = (globalThis as SegmentedWindow).viewport?.segments ?? [];
  return segments.slice(1).flatMap((segment, index) => {
    const left = segments[index]?.right ?? 0;
    if (segment.left < left) return [];
    return [{ left, top: segment.top, width: segment.left - left, height: segment.height }];
  });
}
