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
}

/** A way as a file that other apps read. */
export const writeGpx = ({ name, type, at, stretches }: GpxTrack): string =>
  [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<gpx version="1.1" creator="Corvanta" xmlns="http://www.topografix.com/GPX/1/1">',
    `<metadata><time>${new Date(at).toISOString()}</time></metadata>`,
    `<trk><name>${escapeXml(name)}</name><type>${escapeXml(type)}</type>`,
    ...stretches.map((stretch) => `<trkseg>\n${stretch.map(writePoint).join('\n')}\n</trkseg>`),
    '</trk>',
    '</gpx>',
  ].join('\n');

function writePoint({ latitude, longitude, altitude, at }: GpxPoint): string {
  const height = altitude === undefined ? '' : `<ele>${altitude}</ele>`;
  const time = at === undefined ? '' : `<time>${new Date(at).toISOString()}</time>`;
  return `<trkpt lat="${latitude}" lon="${longitude}">${height}${time}</trkpt>`;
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
