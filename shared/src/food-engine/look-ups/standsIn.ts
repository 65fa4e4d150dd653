import { DETERMINERS, FILLER } from '../language/english.table.ts';
import type { FoundFood } from '../../nutrition/FoundFood.ts';
import { type TextToken, tokenize } from '../../text/tokenize.ts';

/** Whether each word that somebody said stands whole in a food's name: half of "coke zero" is another drink. */
export function standsIn(said: string, { name, brand }: FoundFood): boolean {
  const known = new Set(tokenize(`${name ?? ''} ${brand ?? ''}`).map(({ key }) => key));
  return tokenize(said).every((token) => !isTelling(token) || known.has(token.key));
}

const isTelling = ({ kind, word }: TextToken) =>
  kind === 'word' && word !== 'of' && !DETERMINERS.has(word) && !FILLER.has(word);
