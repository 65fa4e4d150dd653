import { type Hint, settle } from './hints.ts';
import { type LearnedLabels, learnLabels, OF_MANY, weighFeatures } from './learnLabels.ts';
import { readLearned } from './readLearned.ts';
import { listSentences } from './listSentences.ts';
import { isBreak, toStem, toTokens } from './toTokens.ts';

/** What a whole sentence says, in whatever words. */
const WISHES = [
  'easy',
  'stretch',
  'sweat',
  'heavy',
  'bare',
  'gym',
  'quiet',
  'seated',
  'upright',
  'newcomer',
  'steady',
  'play',
] as const;
export type Wish = (typeof WISHES)[number];

/** What is done shows whether these were meant, and tells nothing of the others. */
const SHOWN: readonly Wish[] = ['easy', 'stretch', 'sweat', 'heavy', 'bare'];
const HIDDEN = WISHES.filter((wish) => !SHOWN.includes(wish));

const LIKELY = 0.5;

/** From the sentences, and then from all else that is known of what people meant. */
export function learnWishes(hints: readonly Hint[]): LearnedLabels<Wish> {
  const examples = listSentences().map(({ text, labels }) => ({
    features: toTextFeatures(text),
    labels: WISHES.filter((wish) => labels.has(wish)),
  }));
  const byWords = learnLabels(examples);
  const further = hints.map((hint) => {
    const features = toTextFeatures(hint.text);
    const { labels, unsure } = settle(SHOWN, byWords(features), hint);
    return { features, labels, unsure: [...unsure, ...HIDDEN] };
  });
  return weighFeatures([...examples, ...further], OF_MANY);
}

export function readWishes(text: string): ReadonlySet<Wish> {
  const likely = readLearned().wishes(toTextFeatures(text));
  return new Set(WISHES.filter((wish) => (likely.get(wish) ?? 0) > LIKELY));
}

/** Its words, their beginnings, and each two that stand side by side. */
export function toTextFeatures(text: string): string[] {
  const tokens = toTokens(text);
  const found = tokens.flatMap((token, index) => {
    if (isBreak(token) || token.word === ',') return [];
    const stem = toStem(token.word);
    const next = tokens[index + 1];
    return [token.word, `${stem}~`, ...(next && !isBreak(next) ? [`${stem} ${toStem(next.word)}`] : [])];
  });
  return [...new Set(found)];
}
