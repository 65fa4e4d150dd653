import type { Place, SetsSoFar } from './SetsSoFar.ts';

/** "10 km with the middle 5 km at race pace" */
const OF_RUN = /^(?:middle|last|first|[uú]ltim|primer|\d+\s?k?m?\s(?:at|@|a)\s)/iu;
const LEAD = /(?<!\p{L})(?:with|con)\s+(?:(?:the|los|las)\s+)?$/iu;

/** What leads to a note that is said of a part of the run. */
export const leadOf = ({ open, text }: SetsSoFar, { mark }: Place): string =>
  (open.way && OF_RUN.test(mark.text) && LEAD.exec(text.slice(0, mark.start))?.[0]) || '';
