import type { Stretch } from '@corvanta/shared/src/activity/segments/pickStretch';

export const HANDLE_WIDTH = 22;

export type HandleName = keyof Stretch;

/** Where the places of a profile lie across a strip, so that both handles stay on it. */
export interface StripScale {
  width: number;
  last: number;
}

export function xOfIndex(index: number, { width, last }: StripScale): number {
  'worklet';
  return HANDLE_WIDTH / 2 + (index / Math.max(1, last)) * (width - HANDLE_WIDTH);
}

/** The handle that a touch takes: the nearer one, and the end when both are as near. */
export function handleAt(x: number, { start, end }: Stretch, scale: StripScale): HandleName {
  'worklet';
  return Math.abs(x - xOfIndex(start, scale)) < Math.abs(x - xOfIndex(end, scale)) ? 'start' : 'end';
}

/** A stretch with one end moved to a place. The start never passes the end. */
export function moveHandle(stretch: Stretch, name: HandleName, index: number, last: number): Stretch {
  'worklet';
  const { start, end } = stretch;
  return name === 'start'
    ? { start: Math.max(0, Math.min(index, end - 1)), end }
    : { start, end: Math.min(last, Math.max(index, start + 1)) };
}

export function indexAtX(x: number, { width, last }: StripScale): number {
  'worklet';
  return Math.round(((x - HANDLE_WIDTH / 2) / Math.max(1, width - HANDLE_WIDTH)) * last);
}
