import { createHash } from 'node:crypto';

export interface Example<Label extends string> {
  features: readonly string[];
  labels: readonly Label[];
  /** Whether these hold isn't known. */
  unsure?: readonly Label[];
}

/** How likely each label holds for something with these features, from 0 to 1. */
export type Labeller<Label extends string> = (features: readonly string[]) => ReadonlyMap<Label, number>;

const ROUNDS = 8;
const STEP = 0.7;
/** What only one example has teaches nothing about others. */
const LEAST_EXAMPLES = 2;
/** Answers that are as good as right need no more teaching. */
const GOOD_ENOUGH = 0.01;

/** How much each feature speaks for each label. */
export interface LearnedLabels<Label extends string> {
  labels: readonly Label[];
  places: ReadonlyMap<string, number>;
  /** One row for each feature, and the last one for what holds without any. */
  weights: Float32Array;
}

export const learnLabels = <Label extends string>(examples: readonly Example<Label>[]): Labeller<Label> =>
  createLabeller(weighFeatures(examples));

export function createLabeller<Label extends string>({
  labels,
  places,
  weights,
}: LearnedLabels<Label>): Labeller<Label> {
  return (features) => {
    const rows = [...features.flatMap((feature) => places.get(feature) ?? []), places.size];
    const likely = judge(weights, rows, labels.length);
    return new Map(labels.map((label, index) => [label, likely[index] ?? 0]));
  };
}

/** Of so many examples a few rounds teach enough. */
export const OF_MANY = { rounds: 3 };

function judge(weights: Float32Array, rows: readonly number[], count: number): Float32Array {
  const scores = new Float32Array(count);
  for (const row of rows)
    for (let label = 0; label < count; label += 1)
      scores[label] = (scores[label] ?? 0) + (weights[row * count + label] ?? 0);
  const share = shareOf(rows);
  return scores.map((score) => 1 / (1 + Math.exp(-score * share)));
}

/** Logistic regression: from examples, each feature learns how much it speaks for each label. */
export function weighFeatures<Label extends string>(
  examples: readonly Example<Label>[],
  { leastExamples = LEAST_EXAMPLES, rounds = ROUNDS } = {},
): LearnedLabels<Label> {
  const labels = [...new Set(examples.flatMap((one) => one.labels))];
  const places = numberFeatures(examples, leastExamples);
  const toPlaces = (features: readonly string[]) => features.flatMap((feature) => places.get(feature) ?? []);
  const weights = new Float32Array((places.size + 1) * labels.length);
  const pasts = new Float32Array(weights.length).fill(0.01);
  const always = places.size;

  const lessons = shuffle(examples).map((one) => ({
    rows: [...toPlaces(one.features), always],
    isTrue: labels.map((label) => (one.unsure?.includes(label) ? null : one.labels.includes(label))),
  }));
  const sums = new Float64Array(weights.length);
  for (let round = 0; round < rounds; round += 1) {
    for (const lesson of lessons) {
      const share = shareOf(lesson.rows);
      for (const [label, likely] of judge(weights, lesson.rows, labels.length).entries()) {
        const isTrue = lesson.isTrue[label] ?? null;
        const error = isTrue === null ? 0 : likely - Number(isTrue);
        if (Math.abs(error) < GOOD_ENOUGH) continue;
        for (const row of lesson.rows) {
          const place = row * labels.length + label;
          const slope = error * share;
          const past = (pasts[place] ?? 0) + slope * slope;
          pasts[place] = past;
          weights[place] = (weights[place] ?? 0) - (STEP * slope) / Math.sqrt(past);
        }
      }
    }
    for (const [place, weight] of weights.entries()) sums[place] = (sums[place] ?? 0) + weight;
  }
  // What it learned on the way counts, too, so that no single example decides by being the last.
  for (const [place, sum] of sums.entries()) weights[place] = sum / rounds;
  return { labels, places, weights };
}

/** In a mixed order that stays the same for all others when one comes or goes. */
const shuffle = <Label extends string>(examples: readonly Example<Label>[]) =>
  examples
    .map((one) => ({ one, place: createHash('sha1').update(one.features.join()).digest('hex') }))
    .toSorted((first, second) => (first.place < second.place ? -1 : 1))
    .map(({ one }) => one);

/** A long sentence is no surer than a short one. */
const shareOf = (rows: readonly number[]) => 1 / rows.length ** 0.25;

function numberFeatures(examples: readonly Example<string>[], least: number): ReadonlyMap<string, number> {
  const counts = new Map<string, number>();
  for (const { features } of examples)
    for (const feature of features) counts.set(feature, (counts.get(feature) ?? 0) + 1);
  const known = [...counts].filter(([, count]) => count >= least);
  return new Map(known.map(([feature], index) => [feature, index]));
}
