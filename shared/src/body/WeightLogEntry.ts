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
}
