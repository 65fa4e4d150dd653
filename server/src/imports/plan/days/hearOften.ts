import { listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const A_WEEK =
  /(?<!\p{L}|\d)(?:twice|dos\s+veces|(?:[2-7]|two|three|four|five|six|dos|tres|cuatro|cinco|seis)(?:\s*(?:-|–|to|or|a|o)\s*(?:[3-7]|three|four|five|six|tres|cuatro|cinco|seis))?\s*(?:x|times|days|sessions|workouts|runs|veces|d[ií]as|sesiones))\s+(?:an?|per|each|every|por|a\s+la)\s+(?:we?e?k|semana)(?!\p{L})/iu;
const DAILY =
  /(?:do|haz|haga)\s+(?:(?:them|these|this|it|all|los|las|esto)\s+)*(?:every\s+(?:single\s+)?day|daily|todos\s+los\s+d[ií]as|a\s+diario)|(?<!\p{L})(?:once\s+a\s+day|una\s+vez\s+al\s+d[ií]a)/iu;
/** "This week do this 3 times, whichever days suit you" */
const OF_THIS_WEEK =
  /(?<!\p{L})(?:this\s+week|(?:whichever|whatever|any)\s+days|esta\s+semana|los\s+d[ií]as\s+que)(?!\p{L})/iu;
const TIMES =
  /(?<!\p{L})(?:do|haz|hazl[oa]|repite)\s+(?:(?:this|it|these|the\s+workout|esto)\s+)?(twice|(?:[2-6]|two|three|four|five|dos|tres|cuatro|cinco)\s+(?:times|veces))(?!\p{L}|\s+(?:through|round|an?|per|cada|por|al?)\s)/iu;

/** "Are you still running 3 times a week?" */
const IS_OF_BEFORE = /\?|(?<!\p{L})(?:used\s+to|you['’]?(?:ve|re)|been|already|has\s+estado|ya)(?!\p{L})/iu;

/** "Three sessions this week" */
const SESSIONS =
  /(?<!\p{L})((?:[2-6]|two|three|four|five|dos|tres|cuatro|cinco)\s+(?:sessions|workouts|runs|times|sesiones|entrenos|veces))\s+(?:for\s+)?(?:this\s+week|esta\s+semana)(?!\p{L})/iu;
const hearTimes = (text: string) =>
  OF_THIS_WEEK.test(text) ? (TIMES.exec(text) ?? SESSIONS.exec(text)) : null;
const hear = (text: string) =>
  (IS_OF_BEFORE.test(text) ? null : (A_WEEK.exec(text) ?? DAILY.exec(text))) ?? hearTimes(text);

/** "Hi Tom, keep doing these 3 times a week until I see you:" greets, and tells how often. */
export function hearOften(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (lines.some((line) => line.role !== 'work' && listTexts(line, 'often').length > 0)) return lines;
  return lines.flatMap((line) => {
    const isRule = line.role === 'rule';
    const often = isRule ? hearTimes(line.text) : line.role === 'talk' ? hear(line.text) : null;
    if (!often) return line;
    const [said, times] = often;
    const text = times ? `${times} a week` : said;
    const mark: Mark = { tag: 'often', text, start: often.index, end: often.index + said.length };
    if (isRule) return { ...line, marks: [mark] };
    return [line, { ...line, role: 'rule', isApart: false, isFurther: true, marks: [mark] }];
  });
}
