export interface TrackPoint {
  latitude: number;
  longitude: number;
  altitude: number | null;
  /** Epoch milliseconds, or null in tracks that were drawn by hand. */
  at: number | null;
}

/** The points of a GPX file's tracks and routes, in their order. Points without a place are left out. */
export function readGpxTrack(gpx: string): TrackPoint[] {
  return [...gpx.matchAll(/<(trkpt|rtept)\b([^>]*?)(?:\/>|>([\s\S]*?)<\/\1>)/g)]
    .map(([, , attributes = '', content = '']) => ({
      latitude: Number(attributeOf(attributes, 'lat')),
      longitude: Number(attributeOf(attributes, 'lon')),
      altitude: toNumber(contentOf(content, 'ele')),
      at: toNumber(Date.parse(contentOf(content, 'time'))),
    }))
    .filter(({ latitude, longitude }) => Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180);
}

const attributeOf = (attributes: string, name: string) =>
  new RegExp(`\\b${name}\\s*=\\s*["']([^"']+)["']`).exec(attributes)?.[1];

const contentOf = (content: string, name: string) =>
  new RegExp(`<${name}>\\s*([^<]*?)\\s*</${name}>`).exec(content)?.[1] ?? '';

const toNumber = (value: string | number) =>
  value === '' || !Number.isFinite(Number(value)) ? null : Number(value);
