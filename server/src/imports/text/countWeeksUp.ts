const WEEK =
  /^(\W*)(?:(?:week|wk|semana)s?\s*(\d{1,2})(?:\s*[-–]\s*(\d{1,2}))?|(\d{1,2})\s+(?:weeks?|wks?|semanas?)\s+(?:out|to\s+go|before|antes))(?![\p{L}\d])/iu;

/** Before a race or a meet, weeks are counted down: the eighth before it is the first of the plan. */
export function countWeeksUp(lines: readonly string[]): readonly string[] {
  const heads = lines.map((line) => WEEK.exec(line));
  // "8 weeks out from the meet" above "Week 8" says no more.
  const areNamed = heads.filter((head) => head?.[2]).length > 1;
  const weeks = heads.map((head) => {
    const [, , from, to = from, out] = head ?? [];
    const first = from ?? (areNamed ? undefined : out);
    return first ? { from: Number(first), to: Number(to ?? first) } : undefined;
  });
  const numbers = weeks.flatMap((week) => (week ? [week.from, week.to] : []));
  const [first = 0] = numbers;
  const isDown =
    first > 2 &&
    numbers.at(-1) === 1 &&
    numbers.every((number, index) => number <= (numbers[index - 1] ?? first)) &&
    new Set(weeks.flatMap((week) => week?.from ?? [])).size === weeks.filter(Boolean).length;
  if (!isDown) return lines;
  return lines.map((line, index) => {
    const { from, to } = weeks[index] ?? {};
    if (!from || !to) return line;
    const [start, end] = [first + 1 - from, first + 1 - to];
    return line.replace(WEEK, `$1Week ${start}${end > start ? `-${end}` : ''}`);
  });
}
