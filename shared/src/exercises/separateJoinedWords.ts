import { computeTokenCorrectionScore, MAX_CORRECTION_SCORE } from './computeTokenCorrectionScore.ts';
import type { ExerciseTokenIndex } from './findFuzzyExerciseCandidates.ts';
import { getTokenVariants, tokenizeForFuzzySearch } from './searchWords.ts';

/** Letters. Whatever "ghr" is, it isn't "high bar". */
const MOST_MISSING = 2;

/** Takes words apart that were typed as one: "legpress", "legpre" and "lehpress" become "leg press". */
export function separateJoinedWords(query: string, index: ExerciseTokenIndex): string {
  const { vocabulary, exerciseIdsByToken, pairs } = index;
  const separate = (word: string) => {
    if (getTokenVariants(word).some((form) => exerciseIdsByToken.has(form))) return word;
    const begun = [...pairs].find(([joined, pair]) => joined.startsWith(word) && reachesSecond(word, pair));
    if (begun) return begun[1];
    if (findClosest(vocabulary, word)) return word;
    const alike = [...pairs.keys()].filter(({ length }) => Math.abs(length - word.length) <= MOST_MISSING);
    return pairs.get(findClosest(alike, word) ?? '') ?? word;
  };
  return tokenizeForFuzzySearch(query).map(separate).join(' ');
}

/** By two letters: "seatedd" is no "seated dumbbell". */
const reachesSecond = (word: string, pair: string) => word.length >= pair.indexOf(' ') + 2;

function findClosest(words: Iterable<string>, typed: string): string | undefined {
  let closest: string | undefined;
  let least = MAX_CORRECTION_SCORE;
  for (const word of words) {
    const score = computeTokenCorrectionScore(typed, word);
    if (score < least) [closest, least] = [word, score];
  }
  return closest;
}
