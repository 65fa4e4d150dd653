/** The dial's own units: a square with the midnight at the top. */
export const DIAL_SIZE = 192;
const CENTRE = DIAL_SIZE / 2;
const OUTER_RADIUS = CENTRE;
const SPOKE_START = 32;
const EMPTY_SPOKE = 3;
const SHORTEST_SPOKE = 7;
const SPOKE_GROWTH = 19;
const HOUR_DEGREES = 15;

/** A place on the dial. Degrees go clockwise from the top. */
export function dialPoint(degrees: number, radius: number) {
  const angle = (degrees * Math.PI) / 180;
  return { x: CENTRE + radius * Math.sin(angle), y: CENTRE - radius * Math.cos(angle) };
}

/** From where to where an hour's spoke runs: the more workouts began in it, the longer. */
export function hourSpoke(hour: number, count: number, peakCount: number) {
  const length = count > 0 ? SHORTEST_SPOKE + SPOKE_GROWTH * (count / peakCount) : EMPTY_SPOKE;
  const degrees = (hour + 0.5) * HOUR_DEGREES;
  return { from: dialPoint(degrees, SPOKE_START), to: dialPoint(degrees, SPOKE_START + length) };
}

/** What a touch on the dial means: an hour, the middle, or nothing beside it. */
export function touchedHour(x: number, y: number): number | 'middle' | null {
  const distance = Math.hypot(x - CENTRE, y - CENTRE);
  if (distance > OUTER_RADIUS) return null;
  if (distance < SPOKE_START) return 'middle';
  const degrees = (Math.atan2(x - CENTRE, CENTRE - y) * 180) / Math.PI;
  return Math.min(23, Math.floor(((degrees + 360) % 360) / HOUR_DEGREES));
}
