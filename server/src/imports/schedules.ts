import { readDayHeader, readWeekHeader, WEEKDAY_NAMES } from './planHeaders.ts';
import { cleanLine, HAS_SETS } from './planLines.ts';

interface Section {
  name: string;
  title: string;
  lines: string[];
}

const REST = /^(?:rest|off|descanso|libre)$/i;
const toName = (title: string): string =>
  title
    .toLowerCase()
    .replace(/^(?:workout|day|session|d[ií]a|sesi[oó]n|entreno|entrenamiento|rutina)\s+/, '')
    .trim();

/** Writes "Mon A, Wed B" and the workouts A and B below it as a Monday and a Wednesday. */
export function arrangeSchedule(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const planned = clean.map(readSchedule);
  const names = new Set(planned.flatMap((days) => (days ?? []).map(({ name }) => name)));
  const sections: Section[] = [];
  const others: string[] = [];
  for (const [index, line] of clean.entries()) {
    const [, title = '', behind = ''] = /^([^:]{1,25}?)\s*(?::\s*(.*))?$/.exec(line) ?? [];
    const written = lines[index] ?? '';
    if (planned[index] && sections.length === 0) continue;
    if (names.has(toName(title)))
      sections.push({ name: toName(title), title, lines: behind ? [behind] : [] });
    else (sections.at(-1)?.lines ?? others).push(written);
  }
  const isWhole = [...names].every((name) => sections.filter((one) => one.name === name).length === 1);
  const isPlain = !others.some((line) => HAS_SETS.test(cleanLine(line))) && !clean.some(readWeekHeader);
  if (names.size === 0 || !isWhole || !isPlain) return lines;
  const behind = takeWordsBehind(sections.at(-1)?.lines ?? []);
  const days = planned.flatMap((one) => one ?? []).toSorted((a, b) => a.weekday - b.weekday);
  return [
    ...others,
    ...days.flatMap(({ weekday, name }) => {
      const section = sections.find((one) => one.name === name);
      return [`${WEEKDAY_NAMES[weekday - 1]}: ${section?.title}`, ...(section?.lines ?? []), ''];
    }),
    ...behind,
  ];
}

/** "Mon & Fri: upper, Wed: lower" */
function readSchedule(line: string): { weekday: number; name: string }[] | undefined {
  if (/\d/.test(line)) return undefined;
  const days = line.split(/\s*[,;]\s*/).map((part) => {
    const { weekdays = [], rest = '' } = readDayHeader(part) ?? {};
    const name = toName(rest.replace(/[\s.]+$/, ''));
    return weekdays.length > 0 && name ? weekdays.map((weekday) => ({ weekday, name })) : undefined;
  });
  return days.every((day) => day !== undefined)
    ? days.flat().filter(({ name }) => !REST.test(name))
    : undefined;
}

/** What stands apart below the last workout, and asks for no sets, is said of all. */
function takeWordsBehind(lines: string[]): string[] {
  const end = lines.findLastIndex((line) => HAS_SETS.test(cleanLine(line)));
  const blank = lines.findIndex((line, index) => index > end && !line.trim());
  return blank < 0 ? [] : lines.splice(blank);
}
