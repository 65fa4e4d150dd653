import {
  isDayTitle,
  readDayHeader,
  readLength,
  readTimesAWeek,
  readWeekHeader,
  WEEKDAY,
} from '../lines/planHeaders.ts';
import { cleanLine } from '../lines/planLines.ts';

/** What comes within a session, and is no day of its own. */
const PART =
  /^(?:core|abs|abdominals|accessor(?:y|ies)|assistance|main(?:\s+(?:lifts?|work|part|set))?|cardio|conditioning|metcon|wod|cash[\s-]?out|buy[\s-]?in|skills?|activation|mobility|abdomen|abdominales|accesorios|(?:parte\s+)?principal|acondicionamiento|activaci[oó]n|movilidad|t[eé]cnica)(?:\s+(?:work|exercises))?$/i;
/** Beside others these are parts as well. */
const PART_OR_DAY = /^(?:strength|power|hypertrophy|fuerza|potencia|hipertrofia)$/i;
const MUSCLES =
  /^(?:(?:chest|back|shoulders?|delts|arms?|biceps|triceps|legs?|glutes?|hamstrings|quads|calves|pecho|espalda|hombros?|brazos?|b[ií]ceps|tr[ií]ceps|piernas?|gl[uú]teos?|femorales|cu[aá]driceps|gemelos)(?:\s*(?:&|\+|,|and|y)\s*|$))+$/i;
const AROUND = /^(?:warm[\s-]?up|cool[\s-]?down|calentamiento|enfriamiento|vuelta a la calma)\b/i;
const ONE_SESSION = new RegExp(
  String.raw`(?<!\p{L})(?:workout|session|today|tonight|tomorrow|hoy|entreno|sesi[oó]n|${WEEKDAY})(?!\p{L})`,
  'iu',
);
const LONGEST_LINE = 200;

const isPart = (title: string) => PART.test(title) || PART_OR_DAY.test(title);

/** The headings within a text that is a single session, by their lines: "Strength", "Core" or, below "Push day", "Chest". */
export function findSessionParts(written: readonly string[]): ReadonlyMap<number, string> {
  const lines = written.map((line) => cleanLine(line.slice(0, LONGEST_LINE)).replace(/[\s:]+$/, ''));
  const first = lines.findIndex(Boolean);
  const headings = lines.flatMap((title, index) =>
    isPart(title) || MUSCLES.test(title) ? [{ title, index }] : [],
  );
  const days = lines.filter(
    (line, index) =>
      index > first && !headings.some((heading) => heading.index === index) && readDayHeader(line),
  );
  const isPlan =
    days.length > 0 ||
    lines.some((line) => readWeekHeader(line) ?? readLength(line)) ||
    lines.some((line) => readTimesAWeek(line) > 0);
  const muscles = headings.filter(({ title }) => MUSCLES.test(title));
  const hasParts = headings.some(({ title }) => PART.test(title)) || lines.some((line) => AROUND.test(line));
  // "Push day" and right below it "Chest"
  const areWithin =
    (isDayTitle(lines[first] ?? '') || ONE_SESSION.test(lines[first] ?? '')) &&
    headings[0]?.index === lines.findIndex((line, index) => index > first && line);
  // "Core" above all is the title of the session.
  const isTitle = headings.length === 1 && headings[0]?.index === first;
  if (isPlan || isTitle || !(muscles.length > 0 ? areWithin : hasParts)) return new Map();
  return new Map(headings.map(({ title, index }) => [index, title]));
}
