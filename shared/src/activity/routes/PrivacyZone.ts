/** Around a place that nobody else shall find on a map, such as somebody's home. */
export interface PrivacyZone {
  privacyZoneId: string;
  name: string | null;
  latitude: number;
  longitude: number;
  radiusMeters: number;
}

/** Metres. */
export const PRIVACY_ZONE_RADII: readonly number[] = [200, 400, 800, 1600];

export const MAX_PRIVACY_ZONES = 10;
