import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { clamp } from '@corvanta/shared/src/utils/clamp';

interface CrowdLevel {
  /** From 0 to 100. */
  percent: number;
  label: Phrase;
}

export function crowdLevel(current: number, capacity: number): CrowdLevel {
  const percent = capacity > 0 ? clamp(Math.round((current / capacity) * 100), 0, 100) : 0;
  if (percent < 35) return { percent, label: phrase('Plenty of room') };
  if (percent < 65) return { percent, label: phrase('A good crowd') };
  return { percent, label: percent < 90 ? phrase('Busy') : phrase('Packed') };
}

export const memberCrowdLine = (current: number, capacity: number): Phrase =>
  phrase('{level}, {count} in now', { level: crowdLevel(current, capacity).label, count: current });
