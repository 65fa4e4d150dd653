const LONGEST = 60;

/** "Café Run!" becomes "cafe-run.gpx". A name of which nothing is left gives way to the fallback. */
export function gpxFileName(name: string | null | undefined, fallback = 'route'): string {
  const base = (name ?? '')
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-/, '')
    .slice(0, LONGEST)
    .replace(/-$/, '');
  return `${base || fallback}.gpx`;
}
