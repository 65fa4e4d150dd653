import type { VoiceDemoState } from '../stage/VoiceDemoState';

export type LineZone = 'user' | 'receipt' | 'caption' | 'hint' | 'status';

/** What the bar's one line shows: the first that there is. */
export function lineZone({ caption, captionKind, receipt, hint }: VoiceDemoState): LineZone {
  if (caption !== null && captionKind === 'user') return 'user';
  if (receipt) return 'receipt';
  if (caption !== null) return 'caption';
  return hint ? 'hint' : 'status';
}

export const zoneHasTrace = (zone: LineZone) => zone === 'user' || zone === 'hint' || zone === 'status';
