/** The cells of a row, or undefined for a line without any. */
export function splitCells(line: string, separator: string): string[] | undefined {
  const inner = separator === '|' ? line.trim().replace(/^\||\|$/g, '') : line;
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
