/*
 * Joins the lines of a table copied one cell a line into rows with tabs. A run of head words gives
 * the width, which holds until new heads or a blank line.
 */
import { toColumn } from './tableRows.ts';

const MOST_COLUMNS = 12;

/** Some pages are copied with every cell in a line of its own. */
export function joinCellsInLines(lines: readonly string[]): string[] {
  const joined: string[] = [];
  let width = 0;
  for (let at = 0; at < lines.length;) {
    const heads = countHeads(lines, at);
    // A blank line ends the table where a row would begin. Inside a row it stays as an empty cell.
    if (heads) width = heads;
    else if (!lines[at]?.trim()) width = 0;
    joined.push(width ? lines.slice(at, at + width).join('\t') : (lines[at] ?? ''));
    at += width || 1;
  }
  return joined;
}

function countHeads(lines: readonly string[], at: number): number {
  const isHead = (line = '') => /^[a-z]+$/i.test(line.trim()) && toColumn(line.trim()) !== undefined;
  let count = 0;
  while (count < MOST_COLUMNS && isHead(lines[at + count])) count += 1;
  const heads = lines.slice(at, at + count).map((line) => toColumn(line.trim()));
  return heads[0] === 'name' && heads.includes('sets') && heads.includes('reps') ? count : 0;
}
