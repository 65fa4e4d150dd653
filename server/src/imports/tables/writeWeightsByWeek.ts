/**
 * Rewrites tables with a weight column for each week as one line per exercise. The walk goes down
 * the lines and holds the latest head row in `heads`; the rows below go to `writeRow`, which finds
 * each cell by the position of its head. A line without a tab or pipe ends the table, and text
 * outside such tables passes unchanged.
 */
const WEEK = String.raw`(?:weeks?|wks?|w|semanas?|sem|s)\.?\s*(\d{1,2})`;
const WEIGHT = String.raw`(?:kgs?|lbs?|weight|load|peso|carga)`;
/** "Kg S1" and "Week 2 (kg)" */
const HEADS = [
  new RegExp(`^${WEIGHT}\\s*\\(?${WEEK}\\)?$`, 'iu'),
  new RegExp(`^${WEEK}\\s*[(-]?\\s*${WEIGHT}\\)?$`, 'iu'),
];
const NAME = /^(?:exercises?|movements?|ejercicios?)$/i;
const SETS = /^(?:sets|series)$/i;
const REPS = /^(?:reps|repeticiones|repes)$/i;
const REST = /^(?:rest|descanso)$/i;

const toWeek = (head: string): string | undefined =>
  HEADS.map((words) => words.exec(head)?.[1]).find((week) => week !== undefined);
const toCells = (line: string): string[] =>
  line.split(line.includes('\t') ? '\t' : '|').map((cell) => cell.trim());

/** Writes "Squat | 4 | 8 | 60 | 65" below "Sets | Reps | Kg W1 | Kg W2" as "Squat: W1 4x8 60 kg, W2 4x8 65 kg". */
export function writeWeightsByWeek(text: string): string {
  let heads: string[] = [];
  return text
    .split('\n')
    .flatMap((line) => {
      const cells = /[\t|]/.test(line) ? toCells(line) : [];
      // Two week columns or more are needed, beside sets and reps; other tables stay as written.
      if (
        cells.filter(toWeek).length > 1 &&
        cells.some((cell) => SETS.test(cell)) &&
        cells.some((cell) => REPS.test(cell))
      ) {
        heads = cells;
        return [];
      }
      if (cells.length === 0) heads = [];
      // Rulers such as "|---|---|" are dropped inside a table only.
      if (heads.length === 0 || /^[\s|:-]*$/.test(line)) return heads.length > 0 ? [] : line;
      return writeRow(heads, cells);
    })
    .join('\n');
}

function writeRow(heads: readonly string[], cells: readonly string[]): string {
  const find = (words: RegExp) => cells[heads.findIndex((head) => words.test(head))] ?? '';
  const name = find(NAME) || (cells.find(Boolean) ?? '');
  const unit = heads.some((head) => /lb/i.test(head)) ? 'lb' : 'kg';
  const sets = `${find(SETS)}x${find(REPS)}`;
  const rest = find(REST);
  const pause = rest ? `, rest ${rest}` : '';
  const weeks = heads.flatMap((head, index) => {
    const week = toWeek(head);
    // An empty cell leaves its week out; a row with no weights at all still gives its name, sets
    // and reps.
    return week && cells[index] ? `W${week} ${sets} ${cells[index]} ${unit}${pause}` : [];
  });
  return weeks.length > 0 ? `${name}: ${weeks.join(', ')}` : `${name} ${sets}${pause}`;
}
