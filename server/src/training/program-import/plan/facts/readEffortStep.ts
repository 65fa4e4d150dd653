/*
 * Turns words that raise or lower an effort target into a signed step in RPE, whether they speak
 * of RPE or RIR, and gives undefined for all else.
 */
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { WeightChange } from '../../values/readWeightChange.ts';
import type { PlanLine } from '../Fact.ts';

const EFFORT = /(?<!\p{L})(?:rpe|rir|point|punto)s?(?!\p{L})/iu;

/** "RPE up by 0.5", "RIR drops by 1", and at "3 RIR" also "drop 1" */
export function readEffortStep(words: string, line: PlanLine): WeightChange | undefined {
  const isOfEffort =
    EFFORT.test(words) ||
    (hasTag(line, 'effort') &&
      !/\d\s*(?:%|kg|lb|rep|set|km|min|s(?!\p{L}))|deload|descarga|back/iu.test(inDigits(words)));
  // The half stands in only where no number is found, as in "half a point".
  const [amount = /half\s+an?\s/i.test(words) ? 0.5 : undefined] = listNumbers(words);
  // "Add 1 RPE point" may mean more or less weight.
  if (!isOfEffort || !amount || /\d\s*(?:rpe|rir)|(?:rpe|rir)\s*\d/i.test(words)) return undefined;
  const isLess = /drop|down|less|lower|baja|menos/i.test(words);
  // Fewer reps in reserve mean more effort, so "RIR drops by 1" gives +1 and "RPE down 1" gives
  // -1.
  const isReserve = /rir/i.test([words, ...listTexts(line, 'effort')].join(' '));
  return {
    isDeload: false,
    by: { amount: isLess === isReserve ? amount : -amount, unit: 'RPE', isAdded: true },
  };
}
