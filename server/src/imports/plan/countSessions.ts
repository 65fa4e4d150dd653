import type { Mark } from '../marks/tags.ts';
import { inDigits } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

const SESSIONS = String.raw`(?:\s+(?:sessions?|workouts?|days?|sesi[oó]n(?:es)?|entrenos?|d[ií]as?))?`;
const ONE = String.raw`(\d)\s*x?\s+(?:(?:sesi[oó]n(?:es)?|d[ií]as?)\s+)?(?:de\s+)?(\p{L}{3,})${SESSIONS}`;
/** "2 strength sessions and one cardio" */
const COUNTED = new RegExp(String.raw`${ONE}\s*(?:,|\+|&|and|plus|y)\s*${ONE}`, 'iu');

/** Of "2 strength sessions and one cardio" each begins where a sentence is about it: "Strength is squats ...", "For cardio go for a walk". */
export function countSessions(lines: readonly PlanLine[]): readonly PlanLine[] {
  const at = lines.findIndex(
    ({ role, text }) => ['talk', 'rule', 'title'].includes(role) && COUNTED.test(inDigits(text)),
  );
  const [, count, name = '', otherCount, other = ''] = COUNTED.exec(inDigits(lines[at]?.text ?? '')) ?? [];
  if (!name || lines.some(({ role }) => role === 'day')) return lines;
  const heads = new Map<PlanLine, { head: PlanLine; end: number }>();
  for (const [title, times] of [
    [name, count],
    [other, otherCount],
  ]) {
    const begins = new RegExp(
      String.raw`^\W*(?:(?:for|on|para|en)\s+)?(?:(?:the|la|el)\s+)?${title}(?!\p{L})(?:\W+(?:just\s+|simplemente\s+)?(?:go|do|is|are|haz|sal|es)(?!\p{L}))?`,
      'iu',
    );
    const line = lines.find(
      (one, index) => index > at && ['work', 'rule'].includes(one.role) && begins.test(one.text),
    );
    if (!line || !title) return lines;
    const text = `${title} ${times} times`;
    const marks: Mark[] = [
      { tag: 'title', text: title, start: 0, end: title.length },
      { tag: 'often', text: `${times} times`, start: title.length + 1, end: text.length },
    ];
    heads.set(line, {
      head: { ...line, role: 'day', text, marks, isApart: true, isFurther: false },
      end: begins.exec(line.text)?.[0].length ?? 0,
    });
  }
  return lines.flatMap((line) => {
    const found = heads.get(line);
    if (!found) return line;
    const marks = line.marks.filter(({ start }) => start >= found.end);
    return [found.head, { ...line, role: 'work', marks, isApart: false }];
  });
}
