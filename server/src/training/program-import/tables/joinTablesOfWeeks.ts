import { beginsDay } from './cellWords.ts';

export interface Part {
  lines: string[];
  isTable: boolean;
}

/** Where two tables follow each other for the same weeks, the second one has further days of these. */
export function joinTablesOfWeeks(parts: readonly Part[]): Part[] {
  const joined: Part[] = [];
  for (const part of parts) {
    const before = joined.at(-1);
    const [weeks, known] = [partIntoWeeks(part), before && partIntoWeeks(before)];
    const isSame = weeks && known && [...weeks.keys()].join('\n') === [...known.keys()].join('\n');
    if (!before || !isSame) {
      joined.push(part);
      continue;
    }
    // "Push" above the first table names its day in all weeks.
    const [title = 'Day 1'] = takeTitle(joined.at(-2));
    before.lines = [...known].flatMap(([week, lines]) => {
      const further = weeks.get(week) ?? [];
      const isNamed = [lines.at(-1), further[0]].some((line = '') => beginsDay(line));
      const days = lines.filter((line) => beginsDay(line)).length;
      return [
        week,
        ...(beginsDay(lines[0] ?? '') ? [] : [title]),
        ...lines,
        ...(isNamed ? [] : [`Day ${Math.max(1, days) + 1}`]),
        ...further,
      ];
    });
  }
  return joined;
}

function takeTitle(part: Part | undefined): string[] {
  const last = part?.lines.findLastIndex((line) => line.trim()) ?? -1;
  return part && beginsDay(part.lines[last] ?? '') ? part.lines.splice(last, 1) : [];
}

/** The lines of each week, or undefined for what is no table of several weeks. */
function partIntoWeeks({ lines, isTable }: Part): Map<string, string[]> | undefined {
  if (!isTable) return undefined;
  const weeks = new Map<string, string[]>();
  let open: string[] | undefined;
  for (const line of lines.filter((one) => one.trim())) {
    if (/^week \d+\b[^.]{0,24}$/i.test(line)) weeks.set(line, (open = []));
    else if (open) open.push(line);
    else return undefined;
  }
  return weeks.size > 1 ? weeks : undefined;
}
