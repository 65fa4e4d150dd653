import { learnLabels } from './learnLabels.ts';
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

const LIKELY = 0.5;
let labeller: ReturnType<typeof learnLabels<Wish>> | undefined;

export function readWishes(text: string): ReadonlySet<Wish> {
  labeller ??= learnLabels(
    listSentences().map(({ text: sentence, labels }) => ({
      features: toTextFeatures(sentence),
      labels: WISHES.filter((wish) => labels.has(wish)),
    })),
  );
  return new Set(
    [...labeller(toTextFeatures(text))].flatMap(([wish, likely]) => (likely > LIKELY ? wish : [])),
  );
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
