import {
  menuConstraintSearchText,
  namedMenuConstraints,
  satisfiesMenuConstraints,
} from '../menuConstraints.ts';
import { tokenize } from '../../../text/tokenize.ts';
import type { MenuItem } from './BrandMenu.ts';

interface MenuMatch {
  item: MenuItem;
  /** 1 for the same words, 0 for none in common. */
  score: number;
}

const IGNORED = ['a', 'an', 'and', 'of', 'on', 'the', 'with'];
const LEAST_SCORE = 0.4;
/** A hint only decides between dishes that fit alike. */
const HINT_WEIGHT = 0.05;

/** The dishes of a menu that share words with a text, the most alike first. Who asks for chicken is offered no beef. */
export function rankMenuMatches(items: readonly MenuItem[], text: string, hint = ''): MenuMatch[] {
  const asked = namedMenuConstraints(text);
  const wanted = wordsOf(menuConstraintSearchText(text, asked));
  const hinted = wordsOf(hint);
  return items
    .map((item) => {
      const named = namedMenuConstraints(item.name);
      // Many dishes leave out what everybody knows: a burger is beef.
      const told = asked.filter(({ id }) => named.some((one) => one.id === id));
      if (!satisfiesMenuConstraints(item.name, told)) return { item, score: 0 };
      const words = wordsOf(menuConstraintSearchText(item.name, named));
      const score = likeness(words, wanted);
      return { item, score: score > 0 ? score + HINT_WEIGHT * likeness(words, hinted) : 0 };
    })
    .filter(({ score }) => score > 0)
    .toSorted((a, b) => b.score - a.score);
}

/** The dish that a text means; nothing when none is like it. */
export function bestMenuMatch(items: readonly MenuItem[], text: string, hint = ''): MenuItem | undefined {
  const [best] = rankMenuMatches(items, text, hint);
  return best && best.score >= LEAST_SCORE ? best.item : undefined;
}

const wordsOf = (text: string) => [
  ...new Set(
    tokenize(text).flatMap(({ kind, key }) => (kind === 'punct' || IGNORED.includes(key) ? [] : key)),
  ),
];

const likeness = (words: readonly string[], others: readonly string[]) =>
  words.length + others.length === 0
    ? 0
    : (2 * words.filter((word) => others.includes(word)).length) / (words.length + others.length);
