import type { FitnessActivity, RouteTrackPoint } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/geo/polyline';
import { Refusal } from '../refusal.ts';

type Recorded = Pick<
  FitnessActivity,
  'title' | 'activityType' | 'startedAt' | 'routeTrack' | 'routePolyline'
>;

type Point = Pick<RouteTrackPoint, 'latitude' | 'longitude'> & Partial<RouteTrackPoint>;

/** An activity's way as a file that other apps read, with its times where they were recorded. */
export function toGpx({ title, activityType, startedAt, routeTrack = [], routePolyline }: Recorded): string {
  const startMs = Date.parse(startedAt);
  const points: Point[] =
    routeTrack.length > 0
      ? routeTrack
      : decodePolyline(routePolyline).map(({ lat, lng }) => ({ latitude: lat, longitude: lng }));
  if (points.length === 0) throw new Refusal(404, 'This activity has no route.', 'no_route_recorded');
  const stretches: string[][] = [];
  for (const { latitude, longitude, elapsedSeconds, breakBefore } of points) {
    if (stretches.length === 0 || breakBefore) stretches.push([]);
    const time =
      elapsedSeconds === undefined
        ? ''
        : `<time>${new Date(startMs + elapsedSeconds * 1000).toISOString()}</time>`;
    stretches.at(-1)?.push(`<trkpt lat="${latitude}" lon="${longitude}">${time}</trkpt>`);
  }
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<gpx version="1.1" creator="Corvanta" xmlns="http://www.topografix.com/GPX/1/1">',
    `<metadata><time>${new Date(startMs).toISOString()}</time></metadata>`,
    `<trk><name>${escapeXml(title ?? '')}</name><type>${activityType.toLowerCase()}</type>`,
    ...stretches.map((stretch) => `<trkseg>\n${stretch.join('\n')}\n</trkseg>`),
    '</trk>',
    '</gpx>',
  ].join('\n');
}

const ENTITIES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
};

/** Control characters have no place in such a file, escaped or not. */
const escapeXml = (text: string) =>
  text.replace(/\p{Cc}/gu, ' ').replace(/[&<>"]/g, (sign) => ENTITIES[sign] ?? sign);
