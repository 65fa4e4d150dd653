import { listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { EVERY_OTHER, NAMED_DAYS, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const A_WEEK =
  /(?<!\p{L}|\d)(?:twice|dos\s+veces|(?:[2-7]|two|three|four|five|six|dos|tres|cuatro|cinco|seis)(?:\s*(?:-|–|to|or|a|o)\s*(?:[3-7]|three|four|five|six|tres|cuatro|cinco|seis))?\s*(?:x|times|days|sessions|workouts|runs|veces|d[ií]as|sesiones))\s+(?:an?|per|each|every|por|a\s+la)\s+(?:we?e?k|semana)(?!\p{L})/iu;
const EACH_DAY = String.raw`(?:(?:every|each)\s+(?:single\s+)?(?:day|night|morning|evening)|daily|tod[oa]s\s+l[oa]s\s+(?:d[ií]as|noches|ma[nñ]anas)|cada\s+(?:d[ií]a|noche|ma[nñ]ana)|a\s+diario)(?!\p{L})`;
const DAILY = new RegExp(
  String.raw`(?<!\p{L})(?:do|done|haz|haga)\s+(?:(?:them|these|this|it|all|los|las|esto)\s+)*${EACH_DAY}|(?<!\p{L})(?:once\s+a\s+day|una\s+vez\s+al\s+d[ií]a)|(?<=\d\s?min(?:ute|uto)?s?\s)${EACH_DAY}`,
  'iu',
);
/** "Bedtime stretches (every night)" */
const DAILY_IN_HEAD = new RegExp(String.raw`(?<=\((?:[^()]{0,40}\s)?)${EACH_DAY}(?=[^()]{0,40}\)\W*$)`, 'iu');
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
  (IS_OF_BEFORE.test(text) ? null : (A_WEEK.exec(text) ?? DAILY.exec(text))) ??
  hearTimes(text) ??
  DAILY_IN_HEAD.exec(text);

const COUNTED = /^\W*(?:twice|\d\s*(?:x|times|veces))\W*$/iu;
/** "4 weeks" and "2.5 kg more every week" don't tell how often somebody trains. */
const isCounted = (often: string): boolean =>
  EVERY_OTHER.test(often) ||
  readWeekdays(often).length > 0 ||
  (/\d/.test(inDigits(often)) && !/we?e?ks|semanas|months?|mes(?:es)?(?!\p{L})/iu.test(often));

/** "Mobility, every weekday morning" names the plan and its days. */
function partDays(line: PlanLine): PlanLine[] {
  const often = line.marks.find(({ tag, text }) => tag === 'often' && readWeekdays(text).length > 1);
  return line.role === 'title' && often
    ? [
        { ...line, marks: line.marks.filter((mark) => mark !== often) },
        toRule(line, { ...often, tag: 'day' }),
      ]
    : [line];
}

/** "3 sets of 10, once a day" */
const A_DAY = new RegExp(
  String.raw`(?<!\p{L})(?:(?:once|twice|\d\s*(?:x|times)|(?:two|three|four)\s+times)\s+(?:an?|per|each)\s+day|(?:una?|dos|tres|\d)\s+(?:vez|veces)\s+al\s+d[ií]a|${EACH_DAY})`,
  'iu',
);

/** Where most exercises are done daily, there is a session on each day. */
function hearDaily(lines: readonly PlanLine[]): readonly PlanLine[] {
  const works = lines.filter(({ role }) => role === 'work');
  const [first, ...others] = works.filter(({ text }) => A_DAY.test(text));
  if (!first || 2 * (others.length + 1) <= works.length || lines.some(({ role }) => role === 'day'))
    return lines;
  const mark: Mark = { tag: 'often', text: 'every day', start: 0, end: first.text.length };
  // Ahead of "from week 3 add these", which is said of fewer weeks.
  return lines.flatMap((line) => (line === first ? [toRule(first, mark), line] : line));
}

/** "Hi Tom, keep doing these 3 times a week until I see you:" greets, and tells how often. */
export function hearOften(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = written.flatMap(partDays);
  const isTold = lines.some((line) => line.role !== 'work' && listTexts(line, 'often').some(isCounted));
  return isTold
    ? lines.map(ofThisWeek)
    : hearDaily(hearDays(lines)).flatMap((line) => {
        const isRule = line.role === 'rule';
        const often = isRule ? hearTimes(line.text) : HEARD.has(line.role) ? hear(line.text) : null;
        if (!often) return line;
        const [said, times] = often;
        const text = times ? `${times} a week` : said;
        const mark: Mark = { tag: 'often', text, start: often.index, end: often.index + said.length };
        return isRule ? { ...line, marks: [mark] } : [line, toRule(line, mark)];
      });
}
const HEARD: ReadonlySet<string> = new Set(['talk', 'title']);

const toRule = (line: PlanLine, mark: Mark): PlanLine => ({
  ...line,
  role: 'rule',
  isApart: false,
  isFurther: true,
  marks: [mark],
});

/** "This week do it three times" */
const ofThisWeek = (line: PlanLine): PlanLine =>
  line.role === 'rule' && OF_THIS_WEEK.test(line.text)
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'often' && COUNTED.test(inDigits(mark.text))
            ? { ...mark, text: `${mark.text} a week` }
            : mark,
        ),
      }
    : line;

const DAY_LIST = new RegExp(String.raw`(?<!\p{L})${NAMED_DAYS}(?!\p{L})`, 'giu');
/** "Try and do this" before them, and not "I'm in the gym" */
const DONE_ON =
  /(?:^|\(|(?<!\p{L})(?:do|try|train|haz|hazl[oa]s?|hacer|hacerl[oa]s?|entrena))(?:\s+(?:and|to|do|it|this|these|them|all|on|esto|estos|l[oa]s?|el)(?!\p{L}))*\W*$/iu;

/** "Do this Tuesday and Thursday while you're away", where no other line names any days. */
function hearDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const isPlaced = (line: PlanLine) => listTexts(line, 'day').some((day) => readWeekdays(day).length > 0);
  if (lines.some(isPlaced)) return lines;
  return lines.flatMap((line) => {
    const lists = HEARD.has(line.role) && !line.text.includes('?') ? [...line.text.matchAll(DAY_LIST)] : [];
    const list = lists.find(
      ({ 0: said, index }) => readWeekdays(said).length > 1 && DONE_ON.test(line.text.slice(0, index)),
    );
    if (!list) return line;
    const [text] = list;
    return [line, toRule(line, { tag: 'day', text, start: list.index, end: list.index + text.length })];
  });
}
