import { hasTag, withoutTags } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../../marks/tags.ts';
import { readWeeks } from '../../../values/readWeeks.ts';
import type { PlanLine } from '../../Fact.ts';
import { openWeeklyRun } from '../days/openRunDays.ts';

/** The lines with the roles that they have beside each other: what stands below "week 4" is what it tells. */
export function openWeeks(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = openWeeklyRun(written);
  return lines.map((line, index): PlanLine => {
    // Below "week 4" stands what it tells, and no more of the week before.
    const isFirst = line.role === 'more' && lines[index - 1]?.role === 'week' && hasTag(line, ...SETS);
    const next = lines[index + 1];
    const [both] = next && line.marks.length === 0 ? (TWO_WEEKS.exec(line.text) ?? []) : [];
    if (both)
      return { ...line, role: 'week', marks: [{ tag: 'week', text: both, start: 0, end: both.length }] };
    if (line.role === 'week' && line.marks.every(isClock)) return { ...line, role: 'talk', marks: [] };
    if (isCalledByShare(line))
      return { ...line, marks: line.marks.map((mark, at) => (at === 1 ? { ...mark, tag: 'title' } : mark)) };
    if (leadsWeeks(line, next))
      return {
        ...line,
        role: 'work',
        marks: line.marks
          // "The squat test in 5 weeks" is no note.
          .filter(({ tag, text }) => tag !== 'often' || !/(?:weeks?|semanas?)$/i.test(text))
          .map((mark) => (mark.tag === 'exercise' ? mark : { ...mark, tag: 'note' })),
      };
    const [head, ...others] = line.marks;
    if (line.role === 'day' && head?.tag === 'title' && WEEK_NAME.test(head.text))
      return { ...line, role: 'week', marks: [{ ...head, tag: 'week' }, ...others] };
    return isFirst ? { ...line, role: 'work' } : line;
  });
}

/** "This week and next:" above what is done */
const TWO_WEEKS =
  /^\W*(?:(?:for|in|en|para)\s+)?(?:this\s+week\s+and\s+(?:the\s+)?next(?:\s+(?:one|week))?|esta\s+semana\s+y\s+la\s+(?:que\s+viene|siguiente|pr[oó]xima))(?=\s*:\s*$)/iu;

/** "Meet 9:30 at the boathouse" opens no week. */
const isClock = ({ text }: Mark): boolean => /\d[:.]\d\d(?!\d)/.test(text) && !/week|semana/i.test(text);

/** "Race week: Tue 4x400" opens no day. */
const WEEK_NAME =
  /^\W*(?:race|taper|deload|last|final|test|meet|[uú]ltima)\s+(?:week|semana)\W*$|^\W*semana\s+de\s/iu;

/** "Week 2 half: run 800 m, 50 pull-ups" tells all of it, and halves nothing. */
const isCalledByShare = ({ role, text, marks: [week, share, ...others] }: PlanLine): boolean =>
  role === 'week' &&
  week?.tag === 'week' &&
  share !== undefined &&
  /^(?:half|quarter|full|mitad|\d\/\d)(?!\p{L})/iu.test(share.text) &&
  /^\s*:/.test(text.slice(share.end)) &&
  hasTag({ marks: others }, 'exercise') &&
  hasTag({ marks: others }, ...SETS);

/** "Then swings, a new set every minute:" above the weeks is what they tell the sets of. */
const leadsWeeks = ({ role, text, marks }: PlanLine, next: PlanLine | undefined): boolean =>
  role === 'rule' &&
  /:\s*$/.test(text) &&
  marks.filter(({ tag }) => tag === 'exercise').length === 1 &&
  !hasTag({ marks }, 'day', 'week', 'same', 'of', ...SETS) &&
  next?.role === 'week' &&
  hasTag(next, ...SETS) &&
  !hasTag(next, 'exercise', 'day');

/** "Meet week: Monday up to your opener" tells what is done then, and "week 4: no Thursday" changes what is told. */
const opensDay = ({ role, text, marks: [week, day] }: PlanLine): boolean =>
  role === 'rule' &&
  week?.tag === 'week' &&
  day?.tag === 'day' &&
  !/\p{L}/u.test(text.slice(0, week.start)) &&
  /^\s*[:–-]\s*(?:on\s+)?$/u.test(text.slice(week.end, day.start));

/** "Weeks 3-4: negatives 5x3" tells what is done in them, and "squat, weeks 3-4: 5x3" is an exercise. */
const tellsWeek = ({ role, text, marks: [week] }: PlanLine): boolean =>
  role === 'work' &&
  week?.tag === 'week' &&
  !/\p{L}/u.test(text.slice(0, week.start)) &&
  /^\s*(?:on\s*)?[:–-]/u.test(text.slice(week.end));

/** "Post natal, weeks 1-6: squeezes 10x10 s" names what it's for, and "squat, weeks 1-6: 3x10" an exercise. */
const callsWeek = ({ role, text, marks: [name, week, next] }: PlanLine): boolean =>
  role === 'work' &&
  name?.tag === 'exercise' &&
  week?.tag === 'week' &&
  next?.tag === 'exercise' &&
  /^\s*:/.test(text.slice(week.end));

const SPAN = /^\W*(?:month|phase|mes|fase)\s+\d/i;

/** "Month 2: squats 4x12" counts weeks, and no exercises. */
export function openSpan(written: PlanLine): PlanLine {
  const line = leadOn(written);
  const [first, ...others] = line.marks;
  const [week] = others;
  // "1ª semana: 2 vueltas"
  const [, ordinal] =
    /^\W*(\d+)(?:ª|a|st|nd|rd|th)(?:\s+(?:week|semana))?\W*$/iu.exec(first?.text ?? '') ?? [];
  const isTwo = week?.tag === 'week';
  if (first?.tag === 'number' && ordinal && (isTwo || /week|semana/i.test(first.text))) {
    const head: Mark = { ...first, tag: 'week', text: `week ${ordinal}`, end: isTwo ? week.end : first.end };
    return { ...line, role: 'week', marks: [head, ...others.slice(isTwo ? 1 : 0)] };
  }
  if (callsWeek(line)) return { ...line, role: 'week', marks: others };
  if (opensDay(line) || tellsWeek(line)) return { ...line, role: 'week' };
  return first?.tag === 'number' && SPAN.test(first.text)
    ? { ...line, role: 'week', marks: [{ ...first, tag: 'week' }, ...others] }
    : line;
}

const AFTER = /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:(?:the|your|las?|los)\s+)*$/iu;

/** "In weeks 1-4 after the pull-ups:" asks for what stands below, and for no pull-ups. */
function leadOn(line: PlanLine): PlanLine {
  const isHead = hasTag(line, 'week') && /:\s*$/.test(line.text) && !hasTag(line, 'step', ...SETS);
  return isHead
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'exercise' && AFTER.test(line.text.slice(0, mark.start))
            ? { ...mark, tag: 'of' }
            : mark,
        ),
      }
    : line;
}

const ONLY_NAMES: ReadonlySet<Tag> = new Set(['title', 'week', 'often']);
/** Who pastes no more than "Dana – week 5 of 8" or "phase 1, 4 weeks" begins with it, and above weeks "3 weeks out" opens none. */
export function nameOnlyWeek(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (lines.some(({ role }) => role === 'week'))
    return lines.map((line) =>
      line.role === 'title' && line.marks.every(({ tag }) => ONLY_NAMES.has(tag))
        ? withoutTags(line, 'week')
        : line,
    );
  return lines.map((line) => {
    const [week, ...further] = line.marks.filter(({ tag }) => tag === 'week');
    const isOne = week && further.length === 0 && readWeeks(week.text)?.(1).length === 1;
    if (isOne && line.role === 'rule' && IS_HERE.test(line.text)) return withoutTags(line, 'week');
    if (line.role !== 'title' || !isOne || THIS.test(week.text)) return line;
    const [title = week] = line.marks.filter(({ tag }) => tag === 'title');
    const [start, end] = [Math.min(title.start, week.start), Math.max(title.end, week.end)];
    const joined: Mark = { tag: 'title', text: line.text.slice(start, end), start, end };
    const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
    return { ...line, marks: [...others, joined].toSorted((one, other) => one.start - other.start) };
  });
}
/** "Week 5 below" */
const IS_HERE =
  /(?<!\p{L})(?:(?:week|semana)\s+\d+\s+(?:is\s+)?(?:below|attached|abajo|aqu[ií])|(?:here['’]?s|here\s+is|this\s+is|te\s+(?:paso|mando)|aqu[ií]\s+(?:tienes|va))\s+(?:(?:your|la|tu)\s+)?(?:week|semana)\s+\d)(?!\p{L})/iu;
const THIS = /(?<!\p{L})(?:this|next|esta|pr[oó]xima)(?!\p{L})/iu;
