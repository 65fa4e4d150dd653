import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { isWithinDay } from '../../values/readOften.ts';
import type { Fact, Place, PlanLine } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';
import { LEAST_LEFT, listLeft, listRemarks } from './listRemarks.ts';
import { OF_PEOPLE } from '../lines/turns/mendTurns.ts';
import { listAbove, type Now, placeOf, tell } from './Now.ts';

const IS_HEAD: ReadonlySet<string> = new Set(['day', 'week', 'part']);

/** All words that exercises and circuits have by now. What is said of all exercises stands on the day, and not beside each of them. */
const tellHeard = ({ group, before, last }: Now, told: readonly Fact[]): string =>
  [
    ...[group, before, ...last.map((entry) => entry.group)].map((one) => one?.name),
    ...told
      .flatMap((fact) =>
        fact.is === 'said' && fact.saying.sets && !fact.saying.of.every(areAll) ? fact.saying.sets : [],
      )
      .flatMap(({ called, notes, sets }) => [called, ...notes, ...sets.map(({ said }) => said)]),
  ].join('\n');

/** "Twice a day", and "for time, cap 12 min" where nothing takes turns */
const isLeft = ({ tag, text }: Mark): boolean =>
  isWithinDay(text) || (tag === 'clock' && /time|cap|tiempo/i.test(text));

/** "16, or 12 if you're new" */
const isOfSome = ({ text }: Mark): boolean => /\d.*(?<!\p{L})(?:if|si)(?!\p{L})/iu.test(text);

const ONCE_A_DAY = /(?:once|1x?)\s+(?:a|per)\s+day|una\s+vez\s+al\s+d[ií]a/iu;

/** Remarks that follow each other stay one: "with a partner, split however you like". */
function joinWords({ text, marks }: PlanLine, words: readonly Mark[]): string {
  const inOrder = words.toSorted((one, other) => one.start - other.start);
  const parts = inOrder.reduce<{ from: number; end: number }[]>((joined, { start, end }) => {
    const open = joined.at(-1);
    const isNext =
      open !== undefined &&
      !marks.some((mark) => mark.start >= open.end && mark.end <= start) &&
      !/[()]/.test(text.slice(open.end, start));
    if (isNext) open.end = Math.max(open.end, end);
    else joined.push({ from: start - (WITH.exec(text.slice(0, start))?.[0].length ?? 0), end });
    return joined;
  }, []);
  return parts.map(({ from, end }) => text.slice(from, end).replace(/[\s,;.]+$/, '')).join(', ');
}
const WITH = /(?<!\p{L})(?:with|con|in|en|por)\s+(?:(?:an?|un[oa]?)\s+)?$/iu;

/** "Thursday, easy, in the park" opens a day, and what else it says stands there, unless it went to an exercise. */
export function keepWords(now: Now, line: PlanLine, told: readonly Fact[]) {
  const isRule = line.role === 'rule';
  // "Kettlebells, 20 min, one bell (16, or 12 if you're new)" and "shoulder exercises (twice a day)"
  const isOfPlan = line.role === 'title' && line.marks.some((mark) => isOfSome(mark) || isLeft(mark));
  if (
    !(isRule || isOfPlan || IS_HEAD.has(line.role)) ||
    told.some(({ is }) => is === 'note' || is === 'work')
  )
    return;
  const heard = tellHeard(now, told);
  const [isOnlyOften, areRests] = (['often', 'rest'] as const).map(
    (one) => told.length > 0 && told.every(({ is }) => is === one),
  );
  const days = told.filter(({ is }) => is === 'day');
  // "Weeks 5-8: 4x8, a bit heavier" is over by now.
  const weeks = now.weeks ?? (line.role === 'week' ? now.toldWeeks : undefined);
  // "Tuesdays we meet at the track" is no matter for the week above.
  const here: Place = isRule && hasTag(line, 'day') ? {} : { ...placeOf(now), weeks };
  for (const { line: said, ...place } of days.length > 0 ? days : [{ ...here, line }]) {
    const known = `${heard}\n${place.head?.title}`;
    // "Twice a week, never the day after climbing" and "the same twice more, with a day between"
    const remarks = isRule
      ? said.marks.filter(
          ({ tag }) =>
            (isOnlyOften && (tag === 'note' || tag === 'same' || tag === 'exercise')) ||
            // "3 min between sets, 5 if it was a grinder"
            (areRests && tag === 'note'),
        )
      : isOfPlan
        ? said.marks.filter(isOfSome)
        : listRemarks(said);
    // "Twice a day for 2 weeks. After that once a day"
    const isLess = ({ text }: Mark) =>
      ONCE_A_DAY.test(text) && now.facts.some((fact) => fact.line.marks.some(isLeft));
    // "Mon and Thu, after breakfast, and hold on to the counter" above what is done
    const isTold =
      isRule &&
      (isOnlyOften || days.length > 0) &&
      (hasTag(line, 'day')
        ? listLeft(line, LEAST_LEFT)
        : listRemarks(line).filter(({ start }) => start > Number(line.marks[0]?.start))
      ).length > 0;
    // "Partner workout, 30 min cap"
    const isShared = ({ tag, text }: Mark) => tag === 'title' && OF_PEOPLE.test(text);
    const words = [
      ...remarks,
      ...(isRule ? line : said).marks.filter((mark) => isLeft(mark) || isLess(mark) || isShared(mark)),
    ].filter(({ text }) => !known.includes(text));
    const text = isRule ? line.text.trim() : joinWords(said, words);
    // "AMRAP 20 with a partner, one works, one rests" is said of no other part of its day.
    if (line.role === 'part' && now.next[0]?.role === 'work' && listAbove(now).length > 0) now.cue = text;
    else if (words.length > 0 || isTold)
      tell(now, { ...said, text, marks: words.map((mark) => ({ ...mark, tag: 'note' })) }, place, {
        is: 'note',
      });
  }
}
