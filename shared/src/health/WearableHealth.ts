/** Where a figure was measured, and how it has to be credited. */
export interface WearableSource {
  provider?: string | null;
  attribution?: string | null;
}

export interface WearableSleep extends WearableSource {
  durationMinutes?: number | null;
  deepMinutes?: number | null;
  lightMinutes?: number | null;
  remMinutes?: number | null;
  awakeMinutes?: number | null;
}

export interface WearableFigure extends WearableSource {
  value?: number | null;
}

export interface WearableRange extends WearableSource {
  high?: number | null;
  low?: number | null;
}

/** What a wearable measured on one day. */
export interface WearableHealthDay {
  /** The calendar day, YYYY-MM-DD. A night belongs to the day on which it ended. */
  date: string;
  sleep?: WearableSleep | null;
  /** The heart-rate variability in milliseconds. */
  hrv?: WearableFigure | null;
  restingHeartRate?: WearableFigure | null;
  bodyBattery?: WearableRange | null;
  /** From 0 to 100. */
  stress?: WearableFigure | null;
}

/** The first and the last calendar day. */
export interface WearableWindow {
  startDate: string;
  endDate: string;
}

/** The days of a window for which there are any figures. */
export interface WearableHealthResponse extends WearableWindow {
  days: WearableHealthDay[];
  attributions: string[];
  fetchedAt: string;
  /** The wearable's own service could not be asked just now. */
  stale: boolean;
}
