import { withDecimalPoint } from '../../units/readAmount.ts';
import { isYmd } from '../../utils/localDay.ts';
import { twoDigits } from '../../utils/twoDigits.ts';

/** Which number of 3/4/2024 is the month. */
export type DateOrder = 'mdy' | 'dmy';

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const YEAR_FIRST = /^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})(?!\d)/;
const YEAR_LAST = /^(\d{1,2})([-/.])(\d{1,2})[-/.](\d{4}|\d{2})(?!\d)/;
const MONTH_NAME = /\b(jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec)[a-z]*/i;

/** What a column of days says about their order. It is open while every day could be read both ways. */
export function detectDateOrder(texts: Iterable<string>): { order: DateOrder; ambiguous: boolean } {
  let isOpen = false;
  for (const text of texts) {
    const [, first, sign, second] = YEAR_LAST.exec(text.trim()) ?? [];
    if (first === undefined) continue;
    // Where days are written with dots, they come first.
    if (Number(first) > 12 || sign === '.') return { order: 'dmy', ambiguous: false };
    if (Number(second) > 12) return { order: 'mdy', ambiguous: false };
    isOpen ||= first !== second;
  }
  return { order: 'mdy', ambiguous: isOpen };
}

/** The day in a text, as YYYY-MM-DD. A time after it doesn't matter. */
export function parseDateLoose(text: string, order: DateOrder): string | undefined {
  const trimmed = text.trim();
  const [, year, month, day] = YEAR_FIRST.exec(trimmed) ?? [];
  if (year) return toYmd(year, month, day);
  const [, first, , second, end = ''] = YEAR_LAST.exec(trimmed) ?? [];
  if (first) return order === 'dmy' ? toYmd(end, second, first) : toYmd(end, first, second);
  // "Saturday, March 9, 2024" or "9 Mar 2024"
  const name = MONTH_NAME.exec(trimmed)?.[1]?.toLowerCase();
  const [date, namedYear] = trimmed.match(/\d+/g) ?? [];
  return name && namedYear ? toYmd(namedYear, String(MONTHS.indexOf(name) + 1), date) : undefined;
}

function toYmd(year: string, month = '', day = ''): string | undefined {
  const whole = year.length === 2 ? `20${year}` : year;
  const ymd = [whole, twoDigits(Number(month)), twoDigits(Number(day))].join('-');
  return isYmd(ymd) ? ymd : undefined;
}

const NUMBER = /[-−]?\d[\d.,'’\u00a0\u202f]*|[-−]?[.,]\d+/;

/** The number in a text such as "1,234.5 kcal" or "12,5 g". */
export function parseNumberLoose(text: string): number | undefined {
  const found = NUMBER.exec(text)?.[0]
    .replace('−', '-')
    .replace(/['’\u00a0\u202f]/g, '');
  if (!found) return undefined;
  const value = Number(withDecimalPoint(found.replace(/[.,]$/, '')));
  return Number.isFinite(value) ? value : undefined;
}

export const parseNumberOrZero = (text: string): number => parseNumberLoose(text) ?? 0;

/** Minutes after midnight of "19:05", "7:05 PM" or "7 pm", also behind a day. */
export function parseTimeToMinutes(text: string): number | undefined {
  const [, hours, minutes = '0', half] =
    /(?<!\d)(\d{1,2}):(\d{2})(?::\d{2})?\s*([ap])?/i.exec(text) ??
    /(?<!\d)(\d{1,2})()\s*([ap])\.?m/i.exec(text) ??
    [];
  if (hours === undefined || Number(minutes) > 59) return undefined;
  const hour = half ? (Number(hours) % 12) + (half.toLowerCase() === 'p' ? 12 : 0) : Number(hours);
  return hour < 24 ? hour * 60 + Number(minutes) : undefined;
}

export interface SplitAmount {
  grams?: number;
  quantity?: number;
  unit?: string;
}

export const isGrams = (unit: string) => /^g(rams?)?$/i.test(unit);

/** "1.5 cup", "150 g", or "2 slices (60 g)", whose grams are those of all of it. */
export function splitAmount(text: string): SplitAmount {
  const [, number = '', rest = ''] = /^\s*([\d.,]+)\s*(.*)$/.exec(text) ?? [];
  const quantity = parseNumberLoose(number);
  if (quantity === undefined) return {};
  const [, unit = '', weight] =
    /^(.*?)(?:\s*[-–(]\s*([\d.,]+)\s*g(?:rams?)?\s*\)?)?$/i.exec(rest.trim()) ?? [];
  const grams = isGrams(unit) ? quantity : weight && parseNumberLoose(weight);
  return { quantity, ...(unit && { unit }), ...(grams && { grams }) };
}
