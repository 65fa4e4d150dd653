export interface TrackPoint {
  latitude: number;
  longitude: number;
  altitude: number | null;
  /** Epoch milliseconds, or null in tracks that were drawn by hand. */
  at: number | null;
}

/** The points of a GPX file's tracks, or else of its routes, in their order. Points without a place are left out. */
export function readGpxTrack(gpx: string): TrackPoint[] {
  const track = readPoints(gpx, 'trkpt');
  return track.length > 0 ? track : readPoints(gpx, 'rtept');
}

/** Files come from strangers, so each character is looked at a fixed number of times, whatever the file holds. */
const readPoints = (gpx: string, tag: string): TrackPoint[] =>
  gpx
    .split(`<${tag}`)
    .slice(1)
    .map((rest) => {
      const end = rest.indexOf('>');
      const attributes = rest.slice(0, end);
      const content = attributes.endsWith('/') ? '' : (rest.slice(end).split(`</${tag}`, 1)[0] ?? '');
      return {
        latitude: Number(attributeOf(attributes, 'lat')),
        longitude: Number(attributeOf(attributes, 'lon')),
        altitude: toNumber(contentOf(content, 'ele')),
        at: toNumber(Date.parse(contentOf(content, 'time'))),
      };
    })
    .filter(({ latitude, longitude }) => Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180);

const attributeOf = (attributes: string, name: string) =>
  new RegExp(`\\b${name}\\s*=\\s*["']([^"']+)["']`).exec(attributes)?.[1];

const contentOf = (content: string, name: string) =>
  new RegExp(`<${name}>([^<]*)</${name}>`).exec(content)?.[1]?.trim() ?? '';

const toNumber = (value: string | number) =>
  value === '' || !Number.isFinite(Number(value)) ? null : Number(value);
