import { DETERMINERS, FILLER } from '../language/english.table.ts';
import type { FoundFood } from '../../nutrition/FoundFood.ts';
import { type TextToken, tokenize } from '../../../text/tokenize.ts';

/** They tell where a food comes from, and not what it is: "from kid's menu", "home prepared", "as served in restaurant". */
const DESCRIBING =
  /\b(?:from|as|served|eaten|bought|made|prepared) (?:(?:at|in|for|by|with|the|a|served|purchased) )*[\w'’ ]+|\b\w+[- ](?:prepared|made|style|cooked|size)\b/gi;

/**
 * Whether each word that somebody said stands whole in a food's name: half of "coke zero" is another drink. One of them
 * has to name the food, and not only to describe it. */
export function standsIn(said: string, { name, brand }: FoundFood): boolean {
  const known = new Set(tokenize(`${name ?? ''} ${brand ?? ''}`).map(({ key }) => key));
  const naming = new Set(
    tokenize(`${(name ?? '').replace(DESCRIBING, ' ')} ${brand ?? ''}`).map(({ key }) => key),
  );
  const telling = tokenize(said).filter(isTelling);
  return (
    telling.every(({ key }) => known.has(key)) &&
    (telling.length === 0 || telling.some(({ key }) => naming.has(key)))
  );
}

const isTelling = ({ kind, word }: TextToken) =>
  kind === 'word' && word !== 'of' && !DETERMINERS.has(word) && !FILLER.has(word);
