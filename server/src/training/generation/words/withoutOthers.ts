import { normalizeSpoken } from '@corvanta/shared/src/text/spoken/normalizeSpoken';
import { LIVED_WITH } from '../../../understanding/conditions.ts';
import { toEnglishRequest } from '../../../understanding/toEnglishRequest.ts';

/** "I'm diabetic | and want to train" */
export const PIECES = /[,.;!?\n]+|\s(?=(?:and|but|so|for|y|pero|para)\s)/i;

const OTHER =
  /^(?:my|our) (?:wife|girlfriend|husband|boyfriend|fiancee?|partner|sister|brother|mother|mum|mom|father|dad|friend) /;
/** A "leg day" is nobody else's. */
const TRAINS =
  /\b(?:i|myself|yo)\b|\b(?:legs?|arms?|chest|back|shoulders?|push|pull|body) day\b|(?<!\bles? )\btoca\b/i;
/** "And so am I", "and wants to train", "for my wife" */
const TOGETHER =
  /\b(?:too|also|so (?:am|do|have) i|same|s?he|her|him|they|them|we|us|both|together|wants|needs|tambi[eé]n|ella|nosotr[oa]s|junt[oa]s|quiere|necesita|(?:for|with) my|(?:para|con) mi \p{L}+)(?!\p{L})/iu;

/** "My wife is pregnant, leg day" is a leg day for somebody who isn't pregnant. */
export function withoutOthers(wish: string): string {
  const pieces = wish.split(PIECES);
  const own = pieces.filter((piece) => {
    const said = normalizeSpoken(toEnglishRequest(piece));
    return !OTHER.test(said) || !LIVED_WITH.test(said.replace(OTHER, ''));
  });
  const rest = own.join(', ').trim();
  return own.length < pieces.length && TRAINS.test(rest) && !TOGETHER.test(rest) ? rest : wish;
}
