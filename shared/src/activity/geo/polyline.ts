import { lngNear } from './lngNear.ts';
import type { LatLng } from './routeGeometry.ts';

/** Five decimals: about a metre. */
const PRECISION = 100_000;

/** A line as short text, in the form that maps and directions services share. */
export function encodePolyline(points: readonly LatLng[]): string {
  let text = '';
  let last = { lat: 0, lng: 0 };
  for (const point of points) {
    const next = {
      lat: Math.round(point.lat * PRECISION),
      lng: Math.round(lngNear(point.lng, 0) * PRECISION),
    };
    text += encodeStep(next.lat - last.lat) + encodeStep(next.lng - last.lng);
    last = next;
  }
  return text;
}

/** Groups of five bits, the lowest first; the last bit of the number holds the sign. */
function encodeStep(step: number): string {
  let rest = step < 0 ? ~(step << 1) : step << 1;
  let text = '';
  while (rest >= 0x20) {
    text += String.fromCharCode((0x20 | (rest & 0x1f)) + 63);
    rest >>= 5;
  }
  return text + String.fromCharCode(rest + 63);
}

/** The points of a line's text, joined across the 180th meridian. What is cut off in the middle ends with the last whole point. */
export function decodePolyline(text: string | null | undefined): LatLng[] {
  const points: LatLng[] = [];
  const steps: number[] = [];
  let value = 0;
  let shift = 0;
  for (const character of text ?? '') {
    const bits = character.charCodeAt(0) - 63;
    value |= (bits & 0x1f) << shift;
    shift += 5;
    if (bits >= 0x20) continue;
    steps.push(value & 1 ? ~(value >> 1) : value >> 1);
    value = 0;
    shift = 0;
  }
  let [lat, lng] = [0, 0];
  let lastLng = NaN;
  for (let place = 0; place + 1 < steps.length; place += 2) {
    lat += steps[place] ?? 0;
    lng += steps[place + 1] ?? 0;
    const told = lng / PRECISION;
    lastLng = points.length === 0 ? told : lngNear(told, lastLng);
    points.push({ lat: lat / PRECISION, lng: lastLng });
  }
  return points;
}
