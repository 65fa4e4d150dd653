import { createHash } from 'node:crypto';
import { readSign, toSign } from '@corvanta/shared/src/health/care/careWeights';

/** Something that is one of several things, and what tells it. */
export interface Chosen<Choice extends string> {
  features: readonly string[];
  choice: Choice;
}

/** Each line begins with what its feature says for each choice, and the last one holds for everything. */
export interface LearnedChoice<Choice extends string> {
  choices: readonly Choice[];
  lines: string;
}

/** How likely each choice is for something with these features, from 0 to 1. */
export type Chooser<Choice extends string> = (features: readonly string[]) => ReadonlyMap<Choice, number>;

const ROUNDS = 12;
const STEP = 0.3;
/** What only one example has teaches nothing about others. */
const LEAST_EXAMPLES = 2;
/** Answers that are as good as right need no more teaching. */
const GOOD_ENOUGH = 0.01;
/** What speaks for nothing more than this changes no answer. */
const LEAST_WEIGHT = 0.5;

/** Many features are hardly surer than a few. */
const shareOf = (features: readonly string[]) => 1 / Math.sqrt(features.length + 1);

/** How likely each choice is. */
function judge(rows: readonly ArrayLike<number>[], count: number, share: number): number[] {
  const scores = Array.from({ length: count }, (_, choice) =>
    rows.reduce((sum, row) => sum + (row[choice] ?? 0), 0),
  );
  const most = Math.max(...scores);
  const likely = scores.map((score) => Math.exp((score - most) * share));
  const sum = likely.reduce((total, one) => total + one, 0);
  return likely.map((one) => one / sum);
}

/** Softmax regression. */
export function learnChoice<Choice extends string>(
  examples: readonly Chosen<Choice>[],
): LearnedChoice<Choice> {
  const choices = [...new Set(examples.map(({ choice }) => choice))].toSorted();
  const counts = new Map<string, number>();
  for (const { features } of examples)
    for (const feature of features) counts.set(feature, (counts.get(feature) ?? 0) + 1);
  const known = [...counts].flatMap(([feature, count]) => (count >= LEAST_EXAMPLES ? feature : []));
  const toRow = () => ({
    weights: new Float64Array(choices.length),
    pasts: new Float64Array(choices.length).fill(0.01),
    sums: new Float64Array(choices.length),
  });
  const rows = new Map([...known, ''].map((feature) => [feature, toRow()]));
  const lessons = shuffle(examples).map(({ features, choice }) => ({
    own: [...features, ''].flatMap((feature) => rows.get(feature) ?? []),
    share: shareOf(features),
    wanted: choices.indexOf(choice),
  }));
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { own, share, wanted } of lessons) {
      const weights = own.map((row) => row.weights);
      for (const [choice, likely] of judge(weights, choices.length, share).entries()) {
        const error = likely - Number(choice === wanted);
        if (Math.abs(error) < GOOD_ENOUGH) continue;
        const slope = error * share;
        for (const row of own) {
          const past = (row.pasts[choice] ?? 0) + slope * slope;
          row.pasts[choice] = past;
          row.weights[choice] = (row.weights[choice] ?? 0) - (STEP * slope) / Math.sqrt(past);
        }
      }
    }
    // What it learned on the way counts, too, so that no single example decides by being the last.
    for (const { weights, sums } of rows.values())
      for (const [choice, weight] of weights.entries()) sums[choice] = (sums[choice] ?? 0) + weight / ROUNDS;
  }
  const lines = [...rows]
    .filter(([feature, { sums }]) => feature === '' || sums.some((sum) => Math.abs(sum) >= LEAST_WEIGHT))
    .map(([feature, { sums }]) => Array.from(sums, toSign).join('') + feature);
  return { choices, lines: lines.join('\n') };
}

export function createChooser<Choice extends string>({
  choices,
  lines,
}: LearnedChoice<Choice>): Chooser<Choice> {
  const rows = new Map(
    lines
      .split('\n')
      .map((line) => [line.slice(choices.length), choices.map((_, place) => readSign(line, place))] as const),
  );
  return (features) => {
    const own = [...features, ''].flatMap((feature) => [rows.get(feature) ?? []]);
    const likely = judge(own, choices.length, shareOf(features));
    return new Map(choices.map((choice, place) => [choice, likely[place] ?? 0]));
  };
}

/** In a mixed order that stays the same for all others when one comes or goes. */
const shuffle = <Choice extends string>(examples: readonly Chosen<Choice>[]) =>
  examples
    .map((one) => ({ one, place: createHash('sha1').update(one.features.join()).digest('hex') }))
    .toSorted((first, second) => (first.place < second.place ? -1 : 1))
    .map(({ one }) => one);
