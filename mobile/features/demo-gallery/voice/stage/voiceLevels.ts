import type { VoiceDemoStatus } from './VoiceDemoState';

/** How loud a voice is that nobody has: it speaks in bursts that swell, and between them the room murmurs. */
export function voiceLevel(status: VoiceDemoStatus, seconds: number, random: number): number {
  if (status === 'listening') return 0.03 + 0.05 * random;
  if (status !== 'hearing') return 0;
  const burst = Math.abs(Math.sin(4.5 * Math.PI * seconds));
  const swell = 0.55 + 0.45 * Math.sin(1.1 * Math.PI * seconds + 1.3);
  return Math.min(1, 0.18 + 0.72 * burst * swell * (0.75 + 0.25 * random));
}

/** The level at a place between the newest (0) and the oldest (1), read between its two neighbours. */
export function levelAt(levels: readonly number[], place: number): number {
  'worklet';
  const position = place * (levels.length - 1);
  const index = Math.floor(position);
  const newer = levels[index] ?? 0;
  return newer + ((levels[index + 1] ?? 0) - newer) * (position - index);
}
