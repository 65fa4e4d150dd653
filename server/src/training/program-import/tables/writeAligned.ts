const CELLS = /\S+(?: {1,2}\S+)*/g;
const LEAST_NAME = 8;

/** Writes columns that are kept apart by spaces with tabs. A long cell may reach up to the next column, and others are empty. */
export function writeAligned(text: string): string {
  let columns: readonly number[] = [];
  const isAt = (line: string, column: number) => line[column - 1] === ' ' && /\S/.test(line[column] ?? ' ');
  return text
    .split('\n')
    .map((line) => {
      const cells = line.includes('\t') ? [] : [...line.matchAll(CELLS)];
      const isInColumns =
        columns.length > 1 &&
        (columns.every((column) => isAt(line, column)) ||
          cells.every(({ index }) => index === 0 || columns.includes(index)));
      // Above the names, the head may be empty.
      const isHead = cells.length === 2 && (cells[0]?.index ?? 0) > LEAST_NAME;
      if (cells.length < (isInColumns || isHead ? 2 : 3)) return line;
      if (!isInColumns) columns = cells.map(({ index }) => index).filter((index) => index > 0);
      const starts = columns.filter((column) => isAt(line, column));
      const cutAt = (from: number) =>
        line
          .slice(
            from,
            starts.find((start) => start > from),
          )
          .trim();
      return [cutAt(0), ...columns.map((column) => (starts.includes(column) ? cutAt(column) : ''))].join(
        '\t',
      );
    })
    .join('\n');
}
