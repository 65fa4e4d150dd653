import { cleanLine, HAS_SETS } from '../lines/planLines.ts';

const LONGEST_LINE = 200;
/** "2. Row, 8 reps" */
const numberOf = (line: string) => Number(/^\s*(\d{1,2})[.)]\s+\p{L}.*\d/u.exec(line)?.[1] ?? 0);
const tellsHow = (line: string) =>
  line.trim().split(/\s+/).length > 3 &&
  !/^\W*(?:rest|descans)/i.test(line) &&
  !HAS_SETS.test(cleanLine(line.slice(0, LONGEST_LINE)));

/** "1. Thruster, 10 reps", a sentence of how it is done, a blank line and "2. Row, 8 reps" are one list. */
export function joinNumbered(lines: readonly string[]): string[] {
  let open = 0;
  return lines.flatMap((line, index) => {
    const number = numberOf(line);
    const next = line.trim() ? 0 : numberOf(lines.slice(index + 1).find((one) => one.trim()) ?? '');
    const isWithin = open > 0 && (line.trim() ? !number && tellsHow(line) : next === open + 1);
    if (number || !(isWithin || line.trim())) open = number;
    if (!isWithin) return [line];
    return line.trim() ? [`    ${line.trim()}`] : [];
  });
}
