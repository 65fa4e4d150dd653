/** What a column holds, by the words of its head. */
const COLUMNS = {
  name: /exercise|movement|lift|workout/i,
  sets: /^sets?\b/i,
  reps: /rep|time|duration|distance/i,
  weight: /weight|load|kg|lbs?\b/i,
  rest: /rest|break/i,
  rpe: /rpe/i,
  notes: /note|comment|cue/i,
} as const;

type Column = keyof typeof COLUMNS;
type Cells = Partial<Record<Column, string>>;

/** Writes tables of spreadsheets and formatted texts as the lines that people would type: "Squat 4x5 @ 60kg". */
export function flattenTables(text: string): string {
  let columns: (Column | undefined)[] = [];
  return text
    .split(/\r?\n/)
    .flatMap((line): string[] => {
      const cells = splitCells(line);
      if (!cells) return [line];
      if (cells.every((cell) => /^:?-*:?$/.test(cell))) return []; // the rule below a head
      const head = cells.map(toColumn);
      if (head.includes('name') && head.some((column) => column === 'sets' || column === 'reps')) {
        columns = head;
        return [];
      }
      const filled = cells.filter(Boolean);
      if (filled.length < 2 || columns.length === 0) return [filled.join(' ')];
      const row: Cells = {};
      for (const [index, cell] of cells.entries()) {
        const column = columns[index];
        if (column && cell && cell !== '-') row[column] = cell;
      }
      return [writeRow(row)];
    })
    .join('\n');
}

function splitCells(line: string): string[] | undefined {
  const separator = line.includes('\t') ? '\t' : /^\s*\|.*\|\s*$/.test(line) ? '|' : undefined;
  const inner = separator === '|' ? line.trim().slice(1, -1) : line;
  return separator && inner.split(separator).map((cell) => cell.replaceAll(/[*_]+/g, '').trim());
}

const toColumn = (cell: string) =>
  (Object.keys(COLUMNS) as Column[]).find((column) => COLUMNS[column].test(cell));

function writeRow({ name = '', sets, reps, weight, rest, rpe, notes }: Cells): string {
  const work =
    sets && reps
      ? `${sets}x${reps}`
      : sets
        ? `${sets} sets`
        : reps && `${reps}${/^\d+$/.test(reps) ? ' reps' : ''}`;
  return [
    name,
    work,
    weight && (/[a-z]/i.test(weight) ? weight : `@ ${weight}`),
    rpe && `RPE ${rpe}`,
    rest && `rest ${rest}`,
    notes && `(${notes})`,
  ]
    .filter(Boolean)
    .join(' ');
}
