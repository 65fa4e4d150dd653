export interface TrackPoint {
  latitude: number;
  longitude: number;
  altitude: number | null;
  /** Epoch milliseconds, or null in tracks that were drawn by hand. */
  at: number | null;
}

/** What another app has noted of a whole track. */
interface GpxStats {
  distanceMeters: number | null;
  climbMeters: number | null;
}

interface Gpx extends GpxStats {
  /** As its writer calls it, such as "running". Empty where nothing is said. */
  type: string;
  points: TrackPoint[];
}

/** A GPX file's tracks, or else its routes. Points without a place are left out. */
export function readGpx(file: string): Gpx {
  const gpx = withoutPrefix(file);
  const track = readPoints(gpx, 'trkpt');
  // What is said of a track stands before its points.
  const head = (gpx.split('<trk>', 2)[1] ?? '').split('<trkseg', 1)[0] ?? '';
  return {
    type: contentOf(head, 'type'),
    distanceMeters: toNumber(contentOf(head, 'gpxtrkx:Distance')),
    climbMeters: toNumber(contentOf(head, 'gpxtrkx:Ascent')),
    points: track.length > 0 ? track : readPoints(gpx, 'rtept'),
  };
}

export const readGpxTrack = (file: string): TrackPoint[] => readGpx(file).points;

/** A ride of a long day, a place each second, is less. */
export const MOST_GPX_BYTES = 5 * 1024 * 1024;

const GPX_START = /<(?:([\w.-]{1,40}):)?gpx[\s>]/;

export const isGpx = (file: string): boolean => GPX_START.test(file);

/** Some writers put their own prefix before each tag. */
function withoutPrefix(file: string): string {
  const prefix = GPX_START.exec(file)?.[1];
  return prefix ? file.replaceAll(`<${prefix}:`, '<').replaceAll(`</${prefix}:`, '</') : file;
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
