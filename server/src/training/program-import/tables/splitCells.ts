/** The cells of a row, or undefined for a line without any. Heads without a frame tell how wide it may be. */
export function splitCells(line: string, separator: string, width = 0): string[] | undefined {
  // Below "Day | Exercise | Sets" there is no day in " | Squat | 3".
  const isFramed = separator === '|' && line.split(separator).length > width;
  const inner = isFramed ? line.trim().replace(/^\||\|$/g, '') : line;
  if (!inner.includes(separator)) return undefined;
  // A cell in quotes may hold the separator.
  const cells = /[;,]/.test(separator)
    ? (inner.match(new RegExp(`(?<=^|${separator})(?:"[^"]*"|[^${separator}]*)(?=${separator}|$)`, 'g')) ??
      [])
    : inner.split(separator);
  return cells.map((cell) =>
    cell
      .trim()
      .replace(/^"(.*)"$/, '$1')
      .replaceAll(/[*_]+/g, '')
      .trim(),
  );
}
