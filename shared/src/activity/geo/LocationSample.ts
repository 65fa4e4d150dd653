/** One update of a position, as a phone's location service delivers it. Metres, and metres a second. */
export interface LocationSample {
  coords: {
    latitude: number;
    longitude: number;
    altitude?: number | null;
    speed?: number | null;
    /** How far off the place may be, and the altitude. */
    accuracy?: number | null;
    altitudeAccuracy?: number | null;
  };
  /** Epoch milliseconds. */
  timestamp?: number;
}
