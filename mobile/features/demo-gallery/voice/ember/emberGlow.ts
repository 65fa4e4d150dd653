import type { VoiceDemoStatus } from '../stage/VoiceDemoState';

/** What the flame burns with. Each of them reads on light and dark pages. */
export const GLOW: Readonly<Record<VoiceDemoStatus, string>> = {
  connecting: '#c9a26b',
  listening: '#ffb300',
  hearing: '#ff6a00',
  thinking: '#6d8bff',
  error: '#f0453a',
};

export const STATUSES = Object.keys(GLOW) as VoiceDemoStatus[];
