/*
 * Scores how well a query fits the names of an exercise, from 1000 for a whole name down to 0 when
 * there is nothing to compare. The names arrive as one text framed by ";", so plain substring
 * tests can tell the beginning, the end and the middle of a name apart. The first test that holds
 * decides, so their order is the order of worth.
 */
import { clamp } from '../../../utils/clamp.ts';
import { normalizeName } from './normalizeName.ts';

/** Prepares a query once, to be matched with thousands of exercises. */
export function createNameMatcher(query: string, canonicalQuery = ''): (searchNames: string) => number {
  // The canonical form counts only for whole names; the partial matches below look for the typed
  // query alone.
  const queries = [...new Set([query, normalizeName(canonicalQuery)])].filter(Boolean);
  const sortedQueries = queries.map(sortWords);

  return (searchNames) => {
    if (!searchNames || queries.length === 0) return 0;
    if (queries.some((text) => searchNames.includes(`;${text};`))) return 1000;
    if (sortedQueries.some((sorted) => hasNameOfWords(searchNames, sorted))) return 1000;
    if (!query || !searchNames.includes(query)) return 300;
    if (searchNames.includes(` ${query};`))
      return 900 - fewestExtraWords(searchNames, query, (name) => name.endsWith(` ${query}`));
    if (searchNames.includes(`;${query} `))
      return 800 - fewestExtraWords(searchNames, query, (name) => name.startsWith(`${query} `));
    if (searchNames.includes(` ${query} `))
      return 700 - fewestExtraWords(searchNames, query, (name) => name.includes(` ${query} `));
    // Here the query was found only across the edge of a word, as "ben" in "bench".
    return 500;
  };
}

/** Whether some name has exactly these words, in any order. The cheap tests spare sorting nearly every name. */
function hasNameOfWords(searchNames: string, sorted: string): boolean {
  // Equal words have equal total length, so names of another length are never sorted.
  const words = sorted.split(' ');
  return (
    words.length > 1 &&
    words.every((word) => searchNames.includes(word)) &&
    searchNames.split(';').some((name) => name.length === sorted.length && sortWords(name) === sorted)
  );
}

function fewestExtraWords(searchNames: string, query: string, fits: (name: string) => boolean): number {
  const wordCounts = searchNames.split(';').filter(fits).map(countWords);
  // The limit of 99 keeps the steps apart: an ending scores at least 801, above the best beginning
  // at 799. "bench press" in "barbell bench press" has one extra word and scores 899.
  return clamp(Math.min(...wordCounts) - countWords(query), 0, 99);
}

const sortWords = (text: string) => text.split(' ').sort().join(' ');
const countWords = (text: string) => text.split(' ').length;
