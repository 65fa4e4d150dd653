import type { MarkedLine } from './tags.ts';

export const KIT =
  /^\W*(?:you(?:['’]ll|\s+will)?\s+(?:have|need)|what\s+you(?:['’]ll)?\s+need|equipment(?:\s+needed)?|kit|gear|material|equipo|necesitas|necesitar[aá]s|tienes)\s*:/iu;
const IS_DONE = /\d\s*[x×]\s*\d+(?!\d|\s*(?:[.,]\d+\s*)?(?:kgs?|kilos?|lbs?)(?!\p{L}))/iu;

/** "You have: 2x5 kg, a band and a chair" asks for nothing. */
export const noteKit = (line: MarkedLine): MarkedLine =>
  KIT.test(line.text) && !IS_DONE.test(line.text) ? { ...line, role: 'talk', marks: [] } : line;
