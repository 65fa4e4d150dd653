import { clockText } from '../../units/formatDuration.ts';

export interface Lap {
  /** From 1. */
  number: number;
  splitMs: number;
  /** From the start to the end of this lap. */
  totalMs: number;
}

export function recordLap(laps: readonly Lap[], startedAt: number, now: number): Lap[] {
  const totalMs = Math.max(0, now - startedAt);
  const splitMs = totalMs - (laps.at(-1)?.totalMs ?? 0);
  return [...laps, { number: laps.length + 1, splitMs, totalMs }];
}

export const averageLapMs = (laps: readonly Lap[]): number | null => {
  const last = laps.at(-1);
  return last ? last.totalMs / laps.length : null;
};

/** Of equally fast laps, the first. */
export const bestLapNumber = (laps: readonly Lap[]): number | null =>
  laps.toSorted((a, b) => a.splitMs - b.splitMs)[0]?.number ?? null;

/** Tenths are cut off, so that a time never looks longer than it was. From an hour on there are none. */
export function formatClock(ms: number, showTenths = true): string {
  const tenths = Math.floor(Math.max(0, ms) / 100);
  const seconds = Math.floor(tenths / 10);
  const text = clockText(seconds);
  return showTenths && seconds < 3600 ? `${text}.${tenths % 10}` : text;
}
