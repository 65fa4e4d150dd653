import type { MediaAsset } from '../media/MediaAsset.ts';

/** One weigh-in. */
export interface WeightLogEntry {
  id: string;
  weightKg: number;
  /** ISO 8601 text. */
  recordedAt: string;
  notes?: string | null;
  /** "MANUAL" when typed in the app. */
  source?: string;
  updatedAt?: string;
  /** The photos that were taken with it. */
  mediaAssets?: readonly MediaAsset[] | null;
}
