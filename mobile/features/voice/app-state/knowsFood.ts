import { canDescribe } from '@corvanta/shared/src/food/food-engine/isLoggable';
import type { DescribeReading } from '@corvanta/shared/src/food/food-engine/types';
import { foodEngineRevision } from '#/features/food/food-look-ups/getFoodEngine';
import { readLines } from '#/features/food/food-look-ups/readLines';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';

const MOST_KEPT = 200;

/** Whether a text was understood as foods, and as nothing else. */
export function readsAsFood({ lines, items }: DescribeReading): boolean {
  const [line] = lines;
  return (
    line !== undefined &&
    items.length > 0 &&
    line.unresolved.length === 0 &&
    !line.highlights.some(({ corrected }) => corrected) &&
    items.every(canDescribe)
  );
}

const readText = (text: string) => readLines([{ id: 'knows', text }]);

/** Tells whether the food engine knows a text. It remembers the last answers. */
export function createKnowsFood(read: (text: string) => DescribeReading = readText) {
  const answers = new Map<string, boolean>();
  return (spoken: string): boolean => {
    const text = spoken.trim().toLowerCase();
    if (text.length < 2) return false;
    const known = answers.get(text);
    if (known !== undefined) return known;
    const [oldest] = answers.keys();
    if (answers.size >= MOST_KEPT && oldest !== undefined) answers.delete(oldest);
    const answer = isFood(text);
    answers.set(text, answer);
    return answer;
  };

  function isFood(text: string) {
    try {
      return readsAsFood(read(text));
    } catch {
      return false;
    }
  }
}

let shared: { of: string; knows: (text: string) => boolean } | null = null;

/** The test that all share, made anew with newer food knowledge and in another language. */
export function sharedKnowsFood() {
  const of = `${foodEngineRevision()} ${chosenLanguage.getSnapshot()}`;
  if (shared?.of !== of) shared = { of, knows: createKnowsFood() };
  return shared.knows;
}
