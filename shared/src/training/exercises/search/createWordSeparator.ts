import { MAX_CORRECTION_SCORE } from './computeTokenCorrectionScore.ts';
import { createCorrectionScore, type ExerciseTokenIndex } from './findFuzzyExerciseCandidates.ts';
import { getTokenVariants, tokenizeForFuzzySearch } from './searchWords.ts';

/** With at most one wrong letter in four, the meaning is clear. */
const CLEAR_SCORE = 0.25;
const SHORTEST_JOINED = 4; // "tbar"

/** Takes words apart that were typed as one: "legpress", "legpre" and "lehpress" become "leg press". */
export function createWordSeparator(
  rows: readonly { searchNames: string }[],
  { vocabulary, exerciseIdsByToken }: ExerciseTokenIndex,
) {
  let pairs: ReadonlyMap<string, string> | undefined;

  const separate = (word: string) => {
    const isKnown = getTokenVariants(word).some((form) => exerciseIdsByToken.has(form));
    if (isKnown || word.length < SHORTEST_JOINED) return word;
    const single = findClosest(vocabulary, word);
    if (single.score <= CLEAR_SCORE) return word;

    pairs ??= readPairs(rows);
    const joined = findClosest([...pairs.keys()], word);
    // If the text may also be a single word, the two must be much closer to it.
    const most = single.score <= MAX_CORRECTION_SCORE ? single.score / 2 : CLEAR_SCORE;
    const isMeant = joined.score <= most;
    return (isMeant && pairs.get(joined.word)) || word;
  };
  return (query: string) => tokenizeForFuzzySearch(query).map(separate).join(' ');
}

/** Each two neighbouring words of the names, by how they look without the blank. */
function readPairs(rows: readonly { searchNames: string }[]): ReadonlyMap<string, string> {
  const pairs = new Map<string, string>();
  for (const name of rows.flatMap(({ searchNames }) => searchNames.split(';'))) {
    let first = '';
    for (const second of name.split(' ')) {
      if (first) pairs.set(first + second, `${first} ${second}`);
      first = second;
    }
  }
  return pairs;
}

function findClosest(words: readonly string[], typed: string) {
  const toScore = createCorrectionScore(typed);
  let closest = { word: '', score: Infinity };
  for (const word of words) {
    const score = toScore(word);
    if (score < closest.score) closest = { word, score };
  }
  return closest;
}
