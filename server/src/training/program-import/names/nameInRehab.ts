const REHAB =
  /(?<!\p{L})(?:re-?hab\p{L}*|physio\p{L}*|fisio\p{L}*|post[\s-]?op\p{L}*|surgery|cirug[ií]a)(?!\p{L})/iu;
const WALL_WALK = /^wall[\s-]+(?:walk|climb|crawl)s?$/i;

/** Whoever heals a shoulder climbs the wall with the fingers, and others into a handstand. */
export const nameInRehab = (name: string, text: string): string =>
  WALL_WALK.test(name) && REHAB.test(text) ? 'Climb the wall with your fingers' : name;
