import type { VoiceDemoState } from '../stage/VoiceDemoState';
import { SEAT_SIZE } from './islandGeometry';

const SMALL = 186;
const LONG = 28;
const TWO_LINES = 74;

/** As large as what it says now, and no larger than the room. */
export function islandSize({ caption, hint, receipt }: VoiceDemoState, room: number) {
  const text = caption ?? (receipt ? null : hint);
  if (text === null && !receipt) return { width: SMALL, height: SEAT_SIZE };
  if (text !== null && receipt && caption !== null) return { width: room, height: TWO_LINES };
  return { width: room, height: text !== null && text.length > LONG ? TWO_LINES : SEAT_SIZE };
}
