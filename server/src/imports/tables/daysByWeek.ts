const NO_VALUE = /^[-–—]?$/;
const isRule = (cells: readonly string[]) => cells.every((cell) => /^[-:–\s]*$/.test(cell));

/** "Day | Week 1 | Week 2": each column is a week, and each row one of its days. */
export function daysByWeek(
  split: (line: string) => string[] | undefined,
  weeks: readonly (string | undefined)[],
) {
  const rows: string[][] = [];
  let behind: string[] = [];
  return {
    add: (line: string): string[] => {
      const cells = split(line);
      if (!cells) behind.push(line);
      else if (!isRule(cells)) {
        rows.push(cells);
        behind = [];
      }
      return [];
    },
    end: (): string[] => [
      ...weeks.flatMap((week, index) =>
        week
          ? [
              '',
              week,
              ...rows.flatMap(({ [0]: day = '', [index]: cell = '' }) =>
                NO_VALUE.test(cell) ? [] : `${day}: ${cell}`,
              ),
            ]
          : [],
      ),
      ...behind,
    ],
  };
}
