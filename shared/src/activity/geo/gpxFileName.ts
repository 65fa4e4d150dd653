const LONGEST = 60;

/** "Café Run!" becomes "cafe-run.gpx". A name of which nothing is left gives way to the fallback. */
export const gpxFileName = (name: string | null | undefined, fallback = 'route') =>
  `${toFileBase(name, fallback)}.gpx`;

/** What every device takes for a file's name, before its ending. */
export function toFileBase(name: string | null | undefined, fallback: string): string {
  const base = (name ?? '')
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-/, '')
    .slice(0, LONGEST)
    .replace(/-$/, '');
  return base || fallback;
}
