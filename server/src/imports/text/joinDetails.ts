import { HAS_SETS } from '../lines/planLines.ts';

/** "Weight: 60 kg" in a line of its own */
const DETAIL =
  /^\W*(?:sets?|series|reps?|repetitions|repeticiones|weight|load|peso|carga|rest|descanso|tempo|time|duration|tiempo|duraci[oó]n|rpe|rir)\s*[:=]\s*\S/i;
const COUNTS = /^\W*(?:sets?|series|reps?|repetitions|repeticiones)\s*[:=]/i;
const TIME = /^(?:time|duration|tiempo|duraci[oó]n)\s*[:=]\s*/i;
/** "Sets: 3 Reps: 12" */
const BOTH = /(?:sets|series)\s*[:=].*(?:reps?|repeticiones)\s*[:=]/i;
/** "1 SQUAT TO PRESS" */
const NUMBER = /^\s*\d{1,2}\s+(?=\p{L}{2})/u;
const NUMBERED = /^\s*\d{1,2}[.)]\s+\p{L}/u;
const NAME = /^\W*(?:exercise|movement|ejercicio)\s*\d?\s*:\s*/i;

/** "Build to a heavy single" below "5-5-3-1" says it of the last set. */
const BUILDS = /^\W*(?:build(?:ing)?|work(?:ing)?)\s+(?:up\s+)?to\s/i;
const LADDER = /\p{L}.*\d-\d{1,2}-\d/u;

/** Forms have a line for each detail: "Bench press", "Sets: 4" and "Reps: 8" are one exercise. */
export function joinDetails(lines: readonly string[]): string[] {
  const joined: string[] = [];
  for (let at = 0; at < lines.length; at += 1) {
    const line = lines[at] ?? '';
    const end = lines.findIndex((one, index) => index > at && !DETAIL.test(one));
    const details = lines.slice(at + 1, end < 0 ? lines.length : end);
    const isName = line.trim() && !DETAIL.test(line) && !HAS_SETS.test(line);
    if (BUILDS.test(line) && LADDER.test(joined.at(-1) ?? '')) joined.push(`${joined.pop()}, ${line.trim()}`);
    else if (
      isName &&
      (NUMBERED.test(line)
        ? details.length > 0
        : (details.length > 1 || BOTH.test(details[0] ?? '')) &&
          details.some((detail) => COUNTS.test(detail)))
    ) {
      joined.push(
        [line.replace(NAME, '').replace(NUMBER, ''), ...details]
          .map((part) => part.trim().replace(TIME, ''))
          .join(', '),
      );
      at += details.length;
    } else joined.push(line);
  }
  return joined;
}
