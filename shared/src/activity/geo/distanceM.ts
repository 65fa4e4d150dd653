interface Place {
  latitude: number;
  longitude: number;
}

export const EARTH_RADIUS_M = 6_371_000;
/** Northwards. */
export const METRES_PER_DEGREE = (Math.PI / 180) * EARTH_RADIUS_M;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The metres between two places, over the ground. */
export function distanceM(from: Place, to: Place): number {
  const [fromLatitude, toLatitude] = [toRadians(from.latitude), toRadians(to.latitude)];
  const up = Math.sin((toLatitude - fromLatitude) / 2) ** 2;
  const across = Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2;
  const share = up + Math.cos(fromLatitude) * Math.cos(toLatitude) * across;
  return 2 * EARTH_RADIUS_M * Math.asin(Math.min(1, Math.sqrt(share)));
}
