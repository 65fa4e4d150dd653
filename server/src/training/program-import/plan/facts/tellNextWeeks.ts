import type { Mark } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { readEntries } from './readEntries.ts';

const THIS_WEEK =
  /^\W*(\d[\d.,]*)\s*(miles?|millas?|kms?|k|min(?:ute|uto)?s?)\s+(?:this|the\s+first|esta|la\s+primera)\s+(?:week|semana)(?!\p{L})/iu;
const THEN = /(?<!\p{L})(?:then|next\s+week|luego|despu[eé]s)(?!\p{L})/iu;

/** "Long run. 8 miles this week, then 10, then drop back to 6" tells how far it is in each week. */
export function tellNextWeeks(now: Now, line: PlanLine): boolean {
  const [first, amount = '', unit = ''] = THIS_WEEK.exec(line.text) ?? [];
  const [entry] = now.last;
  if (!first || !entry) return false;
  const [, ...next] = line.text.split(THEN);
  const amounts = next.map((said) => listNumbers(said));
  if (amounts.length === 0) return false;
  for (const [index, value] of [amount, ...amounts.flat()].entries()) {
    const text = `${value} ${unit}`;
    const mark: Mark = { tag: /^min/i.test(unit) ? 'time' : 'distance', text, start: 0, end: text.length };
    const [sets] = readEntries({ text, marks: [mark] }, now.context);
    const place = { weeks: () => [index + 1], head: now.head };
    if (sets) tell(now, line, place, { is: 'said', saying: { of: [entry.called], sets } });
  }
  return true;
}
