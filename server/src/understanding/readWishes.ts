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
      features: toFeatures(sentence),
      labels: WISHES.filter((wish) => labels.has(wish)),
    })),
  );
  return new Set([...labeller(toFeatures(text))].flatMap(([wish, likely]) => (likely > LIKELY ? wish : [])));
}

const NEIGHBOURS = 1;

/** Its words, their beginnings, and those that stand near each other. */
export function toFeatures(text: string): string[] {
  const tokens = toTokens(text);
  const stems = tokens.map(({ word }) => toStem(word));
  return [
    ...new Set(
      tokens.flatMap((token, index) => {
        if (isBreak(token) || token.word === ',') return [];
        const found = [token.word, `${stems[index]}~`];
        for (let next = index + 1; next <= index + NEIGHBOURS; next += 1) {
          const other = tokens[next];
          if (!other || isBreak(other)) break;
          found.push(`${stems[index]}${next === index + 1 ? ' ' : ' … '}${stems[next]}`);
        }
        return found;
      }),
    ),
  ];
}
