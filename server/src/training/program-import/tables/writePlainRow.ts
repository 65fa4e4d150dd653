/*
 * Rewrites a row of name, sets and repetitions that has no heads to explain it, and returns other
 * lines unchanged.
 */
import { splitCells } from './splitCells.ts';

/** "Squat | 3 | 5 | 100 kg" in a table without heads. */
export function writePlainRow(line: string): string {
  const cells = splitCells(line, line.includes('\t') ? '\t' : '|') ?? [];
  // "A1 | Squat | 3 | 5"
  const order = /^(?:[a-f]\d|\d{1,2})$/i.test(cells[0] ?? '') ? cells.shift() : '';
  const [name = '', sets = '', reps = '', ...others] = cells;
  const isRow =
    /^\D*\p{L}{2}/u.test(name) &&
    /^\d{1,2}$/.test(sets) &&
    /^(?:\d{1,3}(?:\s*[-–]\s*\d{1,3})?\+?\s*[a-z"']*(?:\s+(?:per|each|por|cada)\s+[a-z]+)?|amrap|max)$/i.test(
      reps,
    );
  if (!isRow) return line;
  // The shape of a cell tells its meaning: "Squat | 3 | 5 | 100 kg | 90s" gives "Squat 3x5 @ 100
  // kg rest 90s". Other texts go in brackets.
  const details = others.map((cell) => {
    if (cell === '0') return '';
    if (/^\d+(?:[.,]\d+)?(?:\s*(?:kgs?|lbs?|%))?$/i.test(cell)) return `@ ${cell}`;
    return /^\d+(?::\d\d|\s*(?:s|sec|min|m)[a-z]*|["'])$/i.test(cell) ? `rest ${cell}` : cell && `(${cell})`;
  });
  return [/^[a-f]/i.test(order ?? '') && order, name, `${sets}x${reps}`, ...details]
    .filter(Boolean)
    .join(' ');
}
