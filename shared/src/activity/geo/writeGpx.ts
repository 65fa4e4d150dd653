import { lngNear } from './lngNear.ts';

export interface GpxPoint {
  latitude: number;
  longitude: number;
  altitude?: number | undefined;
  /** Epoch milliseconds. */
  at?: number | undefined;
}

interface GpxTrack {
  name: string;
  type: string;
  /** When it was recorded, or made. */
  at: number;
  stretches: readonly (readonly GpxPoint[])[];
  /** As they were recorded: summed up over the points, they come out a little different. */
  distanceMeters?: number | null | undefined;
  /** Without standing still. */
  movingSeconds?: number | null | undefined;
  climbMeters?: number | null | undefined;
}

const STATS = 'http://www.garmin.com/xmlschemas/TrackStatsExtension/v1';

/** Heights in files of this writer have been steadied already. */
export const GPX_CREATOR = 'creator="Corvanta"';

/** A way as a file that other apps read. */
export const writeGpx = ({ name, type, at, stretches, ...stats }: GpxTrack): string =>
  [
    '<?xml version="1.0" encoding="UTF-8"?>',
    `<gpx version="1.1" ${GPX_CREATOR} xmlns="http://www.topografix.com/GPX/1/1" xmlns:gpxtrkx="${STATS}">`,
    `<metadata><time>${new Date(at).toISOString()}</time></metadata>`,
    `<trk><name>${escapeXml(name)}</name><type>${escapeXml(type)}</type>`,
    writeStats(stats),
    ...stretches.map((stretch) => `<trkseg>\n${stretch.map(writePoint).join('\n')}\n</trkseg>`),
    '</trk>',
    '</gpx>',
  ].join('\n');

function writeStats({ distanceMeters, movingSeconds, climbMeters }: Partial<GpxTrack>): string {
  const write = (tag: string, value: number | null | undefined) =>
    typeof value === 'number' ? `<gpxtrkx:${tag}>${Math.round(value)}</gpxtrkx:${tag}>` : '';
  const stats = [
    write('Distance', distanceMeters),
    write('MovingTime', movingSeconds),
    write('Ascent', climbMeters),
  ].join('');
  return `<extensions><gpxtrkx:TrackStatsExtension>${stats}</gpxtrkx:TrackStatsExtension></extensions>`;
}

function writePoint({ latitude, longitude, altitude, at }: GpxPoint): string {
  const height = altitude === undefined ? '' : `<ele>${altitude}</ele>`;
  const time = at === undefined ? '' : `<time>${new Date(at).toISOString()}</time>`;
  return `<trkpt lat="${latitude}" lon="${lngNear(longitude, 0)}">${height}${time}</trkpt>`;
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
