import { withoutAccents } from './withoutAccents.ts';

/** How names are compared in searches: "Ángel" is found by "angel". */
export const plain = (text: string) => withoutAccents(text.toLowerCase()).replace(/\s+/g, ' ').trim();
