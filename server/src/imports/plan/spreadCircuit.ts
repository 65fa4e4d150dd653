/*
 * Moves a circuit that is written once, behind the last day, into each day that names it. The
 * lines come back unchanged when there is no such block, nothing below its head or no day with its
 * name.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { PlanLine } from './Told.ts';

const toName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/^(?:the|el|la)\s+|[^\p{L}\d\s]+/gu, '')
    .trim();

/** "Mon: 30 min walk + circuit, Wed: circuit" does on both days what stands below "Circuit (3 rounds):" behind all days. */
export function spreadCircuit(lines: readonly PlanLine[]): readonly PlanLine[] {
  const lastDay = lines.findLastIndex(({ role }) => role === 'day');
  const start = lines.findIndex(
    (line, index) =>
      index > lastDay && lastDay >= 0 && line.isApart && line.role === 'part' && !hasTag(line, 'exercise'),
  );
  const head = lines[start];
  const said = head?.marks.flatMap(({ tag, text }) => (tag === 'turn' || tag === 'title' ? text : [])) ?? [];
  // "Strength circuit"
  const names = said.length > 0 ? [...said, said.join(' ')].map(toName) : [];
  const isNamed = ({ tag, text }: Mark) =>
    ['exercise', 'title', 'turn', 'note'].includes(tag) && names.includes(toName(text));
  const isPlanned = ({ role, marks }: PlanLine) => role === 'day' && marks.some(isNamed);
  // The line right below the head belongs to the block whatever its role; from there the block
  // ends at the next apart line or at a role other than these three.
  const next = lines.findIndex(
    ({ role, isApart }, index) => index > start + 1 && (isApart || !['work', 'more', 'part'].includes(role)),
  );
  const end = next < 0 ? lines.length : next;
  if (!head || end < start + 2 || !lines.slice(0, start).some(isPlanned)) return lines;
  // With isApart cleared, the copies follow on from the day they are put behind.
  const circuit = lines.slice(start, end).map((line) => ({ ...line, isApart: false }));
  return lines.flatMap((line, index) => {
    if (index >= start && index < end) return [];
    if (!isPlanned(line)) return line;
    return [{ ...line, marks: line.marks.filter((mark) => !isNamed(mark)) }, ...circuit];
  });
}
