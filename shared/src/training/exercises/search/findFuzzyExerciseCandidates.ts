/*
 * Finds exercises for a query whose words may be mistyped. An index maps each word of the names to
 * the exercises that have it. Each typed word is looked up there, or replaced by the closest words
 * of the vocabulary, and only exercises matched by every typed word remain. Their score is the
 * mean over the words, so lower is better.
 */
import { computeTokenCorrectionScore, MAX_CORRECTION_SCORE } from './computeTokenCorrectionScore.ts';
import { compareNormalized } from './normalizeName.ts';
import { getTokenVariants, singularize, tokenizeForFuzzySearch } from './searchWords.ts';

/**
 * A single letter is close to too many words to be corrected.
 */
const MIN_CORRECTION_LENGTH = 2;
const CORRECTIONS_PER_TOKEN = 20;

export type ExerciseTokenIndex = { vocabulary: string[]; exerciseIdsByToken: Map<string, string[]> };

export type FuzzyExerciseCandidate = {
  id: string;
  /** 0 when every word was right, up to 1. */
  score: number;
  /**
   * One word for each typed one, in the order of the query, so that joined they form the corrected
   * text that ranking compares with the names.
   */
  correctedTokens: string[];
};

type TokenMatch = { token: string; score: number };

/** Build it once for a set of rows: it costs far more than the searches that use it. */
export function buildExerciseTokenIndex(
  rows: readonly { id: string; searchNames: string }[],
): ExerciseTokenIndex {
  const exerciseIdsByToken = new Map<string, string[]>();
  for (const { id, searchNames } of rows) {
    // Rows without an id couldn't be told apart in the answer.
    if (!id) continue;
    for (const token of searchNames.split(/[; ]/)) {
      if (!token) continue;
      const ids = exerciseIdsByToken.get(token);
      // The words of one row come in succession, so a look at the last id is enough to keep a word
      // that two of its names share from listing the row twice.
      if (!ids) exerciseIdsByToken.set(token, [id]);
      else if (ids.at(-1) !== id) ids.push(id);
    }
  }
  return { vocabulary: [...exerciseIdsByToken.keys()].sort(), exerciseIdsByToken };
}

/** Exercises that have every word of a mistyped query, best first. */
export function findFuzzyExerciseCandidates(
  index: ExerciseTokenIndex,
  query: string,
  limit = 300,
): FuzzyExerciseCandidate[] {
  // A query without words leaves the first entry undefined, and there are no candidates.
  const [first, ...others] = tokenizeForFuzzySearch(query).map((token) => matchExercises(index, token));
  if (!first) return [];
  const candidates = [...first]
    .filter(([id]) => others.every((matches) => matches.has(id)))
    .map(([id, match]) => toCandidate(id, [match, ...others.flatMap((matches) => matches.get(id) ?? [])]));
  return candidates
    .sort(
      (a, b) =>
        a.score - b.score || compareNormalized(a.corrected, b.corrected) || compareNormalized(a.id, b.id),
    )
    .slice(0, limit)
    .map(({ id, score, correctedTokens }) => ({ id, score, correctedTokens }));
}

function toCandidate(id: string, matches: readonly TokenMatch[]) {
  const correctedTokens = matches.map(({ token }) => token);
  // For "bnech pres" and an exercise with "bench press", the swap costs 0.2 and the beginning
  // "pres" nothing, which makes 0.1.
  const score = matches.reduce((sum, match) => sum + match.score, 0) / matches.length;
  return { id, score, correctedTokens, corrected: correctedTokens.join(' ') };
}

/** The exercises that match a typed word, each with its best matching word. */
function matchExercises({ vocabulary, exerciseIdsByToken }: ExerciseTokenIndex, typed: string) {
  // A word that exists in some form is taken as meant, and no similar words are offered beside it.
  const exact = getTokenVariants(typed).filter((variant) => exerciseIdsByToken.has(variant));
  const matches =
    exact.length > 0 ? exact.map((token) => ({ token, score: 0 })) : correctToken(vocabulary, typed);
  const bestById = new Map<string, TokenMatch>();
  for (const match of matches) {
    for (const id of exerciseIdsByToken.get(match.token) ?? []) {
      // An exercise may have several of the matching words. The lowest score wins, and equal ones
      // are settled by the alphabet, so the result doesn't depend on the order of the matches.
      const best = bestById.get(id);
      if (!best || compareMatches(match, best) < 0) bestById.set(id, match);
    }
  }
  return bestById;
}

const compareMatches = (a: TokenMatch, b: TokenMatch) =>
  a.score - b.score || compareNormalized(a.token, b.token);

function correctToken(vocabulary: readonly string[], typed: string): TokenMatch[] {
  if (typed.length < MIN_CORRECTION_LENGTH) return [];
  // Among equally good corrections, the word nearest in length to the typed one comes first and is
  // more likely to survive the cut.
  const lengthGap = ({ token }: TokenMatch) => Math.abs(token.length - typed.length);
  const toScore = createCorrectionScore(typed);
  return vocabulary
    .map((token) => ({ token, score: toScore(token) }))
    .filter(({ score }) => score <= MAX_CORRECTION_SCORE)
    .sort((a, b) => a.score - b.score || lengthGap(a) - lengthGap(b) || compareNormalized(a.token, b.token))
    .slice(0, CORRECTIONS_PER_TOKEN);
}

/** A mistyped word may be a plural, or only end like one. */
export function createCorrectionScore(typed: string): (token: string) => number {
  // The better of both readings counts: "sqauts" is 2 / 6 away from "squat", but its singular
  // "sqaut" only 1 / 5.
  const singular = singularize(typed);
  if (singular === typed) return (token) => computeTokenCorrectionScore(typed, token);
  return (token) =>
    Math.min(computeTokenCorrectionScore(typed, token), computeTokenCorrectionScore(singular, token));
}
