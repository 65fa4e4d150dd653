import { clamp } from '@corvanta/shared/src/utils/clamp';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import type { VoiceDemoLayout } from '../stage/useVoiceDemoLayout';

export const ISLAND_GROUND = '#0c0c0f';

/** In its seat the island is a circle of this size. */
export const SEAT_SIZE = MIC_DOCK_SIZE;
/** A lower island is round at its ends. A taller one keeps these corners and grows downwards. */
const ROUND_UP_TO = 64;
const MARGIN = 10;

export interface IslandGeometry {
  cx: number;
  cy: number;
  /** The most that an island can take. */
  room: number;
  stageWidth: number;
}

/** None until the stage is measured. */
export const islandGeometry = ({ mic, height, width }: VoiceDemoLayout): IslandGeometry | null =>
  height > 0 ? { cx: mic.x, cy: mic.y, room: width - 2 * MARGIN, stageWidth: width } : null;

/** Over its seat, as far as the stage has room there. */
export const islandLeft = ({ cx, stageWidth }: IslandGeometry, width: number) =>
  clamp(cx - width / 2, MARGIN, Math.max(MARGIN, stageWidth - MARGIN - width));

export function islandRadius(height: number): number {
  'worklet';
  return Math.min(height, ROUND_UP_TO) / 2;
}
