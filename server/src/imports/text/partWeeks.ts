import { readEffort } from '../lines/effort.ts';
import { readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine } from '../lines/planLines.ts';
import { SAME } from '../lines/weekWords.ts';

/** ", week 2", "; in week 3" and "and wk 4-6" */
const NEXT_WEEK =
  /(?:\s*[,;|]\s*(?:(?:and|then|y|luego)\s+)?(?:(?:in|en)\s+(?:la\s+)?)?(?=(?:weeks?|wks?|w(?=\d)|semanas?)\s*\d{1,2}(?!\d))|\s+(?:and|y)\s+(?=(?:weeks?|wks?|w(?=\d)|semanas?)\s*\d{1,2}(?:\s*(?:[-–]|and|y)\s*\d{1,2})?\s*(?:[:=]|(?:at\s+|al?\s+|@\s*)?(?:rpe|rir|\d{1,3}\s*(?:%|rir)|de-?load|descarga))))/i;
/** "Progression: week 1 …" and "In week 1 …" */
const BEFORE_WEEKS =
  /^\W*(?:(?:progression|intensity|effort|sets|series|reps|repeticiones|rir|rpe|progresi[oó]n|intensidad|esfuerzo)\s*:\s*(?=(?:weeks?|wks?|w|semanas?)\s*1\b)|(?:(?:in|for|during|en|durante)\s+(?:las?\s+)?|las?\s+)(?=(?:weeks?|wks?|semanas?)\s*\d))/i;
/** "Sets: week 1 = 3, week 2 = 4" and "RIR: wk 1 = 3" */
const COUNTED_BEFORE = /^\W*(sets|series|reps|repeticiones|rir)\s*:/i;
const ONLY_NUMBER = /\s*[:=]\s*(\d+(?:-\d+)?)(?=\s*(?:\(|\W*$))/;

/** "2" and "leave 2" behind "week 1 leave 3 reps in the tank" */
const ELIDED = /(\d\s*[:=,-]?\s+(?:leave\s+|deja\s+)?\d)\W*$/iu;

/** "3 and 4 at RPE 8" and "5 is a deload" behind "weeks 1 and 2 at RPE 7" */
const WITHOUT_WORD =
  /(?:\s*[,;]\s*(?:(?:and|then|y|luego)\s+)?|(?<!(?:[,;]|weeks?|semanas?)\s*\d{1,2})\s+(?:and|y)\s+)(?:la\s+)?(?=\d{1,2}(?:\s*(?:[-–&]|and|y|to|a)\s*\d{1,2})?\s+(?:(?:at|al?|with|con|is|es|de|an?)\s+)+(?:rpe|rir|de-?load|descarga|\d\s*rir))/giu;

/** "Wk 1-3: 3x12, wk 4-6: 4x8", "weeks 1-2 RIR 3, weeks 3-4 RIR 2" and "in week 2 add 1 rep, in week 3 add 2 kg" */
export function partWeeks(written: string): string[] {
  const [, what = ''] = COUNTED_BEFORE.exec(written) ?? [];
  const plain = written.replace(BEFORE_WEEKS, '');
  if (!readWeekHeader(cleanLine(plain))) return [written];
  // "Week 1: 5 at RPE 7, 3 at RPE 8" are sets.
  const line = /[:=]\s*\d|@/.test(plain) ? plain : plain.replaceAll(WITHOUT_WORD, ', week ');
  const weeks = line.split(NEXT_WEEK);
  if (weeks.length === 1 && !what)
    return [/^\W*(?:in|for|during|en|durante)\s/i.test(written) ? written : line];
  const [first = ''] = weeks;
  if (readEffort(first) && !/rpe/i.test(first)) return weeks.map((week) => week.replace(ELIDED, '$1 RIR'));
  return what ? weeks.map((week) => week.replace(ONLY_NUMBER, `: $1 ${what.toLowerCase()}`)) : weeks;
}

/** Writes "Week 3" and "same as week 2, but 4 sets" below it as one line. */
export function joinSameWeeks(lines: readonly string[]): string[] {
  const joined: string[] = [];
  for (const line of lines) {
    const above = joined.at(-1)?.trim() ?? '';
    const isOfWeek = readWeekHeader(cleanLine(above))?.rest === '' && SAME.test(cleanLine(line));
    if (isOfWeek) joined.splice(-1, 1, `${above.replace(/[\s:]+$/, '')}: ${line.trim()}`);
    else joined.push(line);
  }
  return joined;
}
