/*
 * Corrects which marks of a line name a week, and changes nothing but marks, save that a line
 * which is only a length, such as "4 weeks", first becomes a rule. The steps run in a fixed order,
 * and each is given the line with the marks that the step before it returned. Week totals, dates,
 * phase numbers and plan lengths are cleared before findWeeks runs; the steps after it widen, join
 * or add week marks. The text stays as written throughout, so start and end remain offsets into
 * it, and the steps that look at neighbours rely on marks standing in text order.
 */
import { listNumbers } from '../values/numbers.ts';
import { findWeeks } from './findWeeks.ts';
import { AIMS, type Mark, type MarkedLine } from './tags.ts';

const NEXT = /^(?:pr[oó]xima|siguiente|next)$/i;

/** "Y la próxima lo repites" names a week in two words. */
const joinNext = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, index) => {
    // Both neighbours come from the untouched list, so the two halves of a pair see each other:
    // the week takes in the words behind it, and the "next" mark, finding a week before it, drops
    // itself.
    const [before, next] = [marks[index - 1], marks[index + 1]];
    const isNext = (one?: Mark) => one?.tag === 'often' && NEXT.test(one.text);
    if (isNext(mark) && before?.tag === 'week') return [];
    return mark.tag === 'week' && next && isNext(next)
      ? { ...mark, end: next.end, text: text.slice(mark.start, next.end) }
      : mark;
  });

/**
 * Tested on the text from the start of the mark before up to the week, and bound to its end, so
 * that "from" or "as" has to stand directly before the week, with at most "in", "en" or "la"
 * between.
 */
const REFERS = /\s(?:from|as|than|like|de|que)\s+(?:(?:in|en|la)\s+)*$/iu;

/** "In week 8 keep the weights from week 7" is said of the eighth. */
const joinReferences = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.reduce<Mark[]>((joined, mark) => {
    const before = joined.at(-1);
    // An earlier week must already be there to be what the line is about. Without one, the week in
    // "same as week 7" stays a week of its own.
    const isReference =
      mark.tag === 'week' &&
      (before?.tag === 'step' || before?.tag === 'same') &&
      joined.some(({ tag }) => tag === 'week') &&
      REFERS.test(text.slice(before.start, mark.start));
    if (!before || !isReference) return [...joined, mark];
    // One "same" mark stands for both, so week 7 is no longer listed beside week 8.
    const own: Mark = {
      tag: 'same',
      start: before.start,
      end: mark.end,
      text: text.slice(before.start, mark.end),
    };
    return [...joined.slice(0, -1), own];
  }, []);

/**
 * The closing lookahead gives back a number that belongs to an amount: in "same week 2 and 3 kg
 * more" the weeks end at 2.
 */
const SAME_AGAIN =
  /^(\W*(?:the\s+)?(?:same(?:\s+(?:again|thing))?|repeat|igual|lo\s+mismo)\s+(?:(?:in|for|on|en|las?)\s+)*)((?:we?e?ks?|semanas?)\s+\d{1,2}(?:\s*(?:,|and|&|-|–|to|y|a)\s*\d{1,2})*)(?!\d|\s*(?:x|kg|lb))/iu;

/** "Same again weeks 2 and 3 with 5 kg more" */
function partSame({ role, text, marks }: MarkedLine): readonly Mark[] {
  const [, same = '', weeks = ''] = (role === 'rule' && SAME_AGAIN.exec(text)) || [];
  if (!weeks) return marks;
  // The two groups adjoin and begin at 0, so their lengths are offsets. "Same again " has 11
  // characters and "weeks 2 and 3" has 13: the week runs from 11 to 24, and the trimmed "Same
  // again" ends at 10.
  const end = same.length + weeks.length;
  return [
    { tag: 'same', start: 0, end: same.trimEnd().length, text: same.trimEnd() },
    { tag: 'week', start: same.length, end, text: weeks },
    ...marks.filter(({ start }) => start >= end),
  ];
}

/**
 * "Mar", "Apr" and "May" are left out because the i flag would also find the verb "may"; DATE adds
 * them with their capital required.
 */
const MONTH =
  'jan(?:uary)?|feb(?:ruary)?|march|april|june?|july?|aug(?:ust)?|sept?(?:ember)?|oct(?:ober)?|nov(?:ember)?|dec(?:ember)?|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre';
/** "(13 Oct)", "12-18 May" and "May 17" */
export const DATE = new RegExp(
  String.raw`(?<![\d.,/])(?:\d{1,2}\s*(?:-|–|to|al?)\s*)?\d{1,2}(?:st|nd|rd|th)?\s+(?:of\s+|de\s+)?(?:${MONTH}|(?-i:May|Mar|Apr))(?!\p{L})|(?<!\p{L})(?:${MONTH}|(?-i:May|Mar|Apr))\s+\d{1,2}(?:st|nd|rd|th)?(?![\d.,:]|\s*(?:x|kg|lb|min|km|(?:s|secs?|seconds?|steps|reps|each|per|total)(?!\p{L})))`,
  'giu',
);

/** Dates are neither amounts nor weeks: "Week 2 (20 Oct)" and "Week 12-18 May". Beside its number a week is called so. */
function withoutDates({ role, text, marks }: MarkedLine): readonly Mark[] {
  const dates = [...text.matchAll(DATE)].map(({ 0: date, index }): Mark => ({
    tag: 'title',
    text: date,
    start: index,
    end: index + date.length,
  }));
  // Ends are exclusive, so a mark that merely touches a date does not overlap it.
  const isDated = ({ start, end }: Mark) => dates.some((date) => start < date.end && end > date.start);
  const left = marks.filter((mark) => ['title', 'note', 'day'].includes(mark.tag) || !isDated(mark));
  // Dates are added as titles only if a week is left and no kept mark lies over a date. "Week 2
  // (20 Oct)" keeps its week and gains a title; in "Week 12-18 May" the week mark covers the date
  // and goes, so no title is added.
  const isNamed = role === 'week' && left.some(({ tag }) => tag === 'week') && !left.some(isDated);
  return isNamed ? [...left, ...dates].toSorted((one, other) => one.start - other.start) : left;
}

const PHASE_BEFORE = /(?<!\p{L})(?:phase|block|cycle|fase|bloque|ciclo)\s+$/iu;
/** The 2 of "phase 2 is still three days" is no week. */
const withoutPhases = ({ role, text, marks }: MarkedLine): readonly Mark[] =>
  marks.filter(
    ({ tag, text: said, start }) =>
      role !== 'rule' || tag !== 'week' || !/^\d+$/.test(said) || !PHASE_BEFORE.test(text.slice(0, start)),
  );

const WHICH = /(?<!\p{L})(?:last|final|first|next|[uú]ltimas?|primeras?|pr[oó]ximas?|siguientes?)\s+$/iu;
/**
 * Punctuation or the end must follow, so that the "no" of "week no more than" is not taken in.
 */
const NOT_BEHIND = /^\s+no(?=\W*(?:[),.;:]|$))/iu;

const IS_WEEK = /^\W*(?:(?:the|la)\s+)?(?:last|final|first|[uú]ltima|primera)\s+(?:week|semana)\W*$/iu;
/** In "10 km, last week 12 km" no set is of the kind "last week". */
const nameWeeks = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) => (mark.tag === 'kind' && IS_WEEK.test(mark.text) ? { ...mark, tag: 'week' } : mark));

/**
 * English and Spanish have a group each, so that either word can be found again within the match.
 */
const ONWARD = /^\W*(then)\s+(?:an?\s+)?$|^\W*(luego|despu[eé]s)\s+(?:una?\s+)?$/iu;
/** "4 weeks, then an easy week" is about the fifth. */
const countOnward = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, index) => {
    const before = marks[index - 1];
    // With no length before the mark the count is undefined, and the mark passes through as it is.
    const [count] = before?.tag === 'often' && LENGTHS.test(before.text) ? listNumbers(before.text) : [];
    const isOfWeek = mark.tag === 'step' && /(?:week|semana)\W*$/i.test(mark.text);
    const [all = '', then, luego = then] =
      (before && count && isOfWeek && ONWARD.exec(text.slice(before.end, mark.start))) || [];
    if (!before || !count || !luego) return [mark];
    const start = before.end + all.indexOf(luego);
    // The new week lies on the word "then", though its text is made up: for "4 weeks, then an easy
    // week" a count of 4 gives "week 5" at 9 to 13.
    return [{ tag: 'week', text: `week ${count + 1}`, start, end: start + luego.length }, mark];
  });
const LENGTHS = /^\W*\S+\s+(?:weeks|semanas)\W*$/i;

const PART = /(?<!\p{L})(?:last|final|first|[uú]ltimas|primeras)\s+$/iu;
const LENGTH = /^\S+\s+(?:we?e?ks|semanas)$/i;

/** "(La última semana no)" names a week in more words than "semana", and "the last 2 weeks" are no length. */
const widenWeeks = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.reduce<Mark[]>((held, said) => {
    // In "the last 2 weeks" the mark "2 weeks" turns from a length into a week, and is then
    // widened to "last 2 weeks".
    const isPart = said.tag === 'often' && LENGTH.test(said.text) && PART.test(text.slice(0, said.start));
    const mark = isPart ? { ...said, tag: 'week' as const } : said;
    const before = held.at(-1);
    // A week widened to the right may now cover the mark behind it, which is dropped.
    if (before?.tag === 'week' && mark.start < before.end) return held;
    if (mark.tag !== 'week') return [...held, mark];
    // The search starts where the mark before ends, so widening to the left cannot run into it.
    const start = WHICH.exec(text.slice(before?.end ?? 0, mark.start))?.[0].length ?? 0;
    const behind = NOT_BEHIND.exec(text.slice(mark.end))?.[0].length ?? 0;
    const own = { start: mark.start - start, end: mark.end + behind };
    return [...held, { ...mark, ...own, text: text.slice(own.start, own.end) }];
  }, []);

/**
 * The lookahead refuses a second number that is an amount: "Week 2 / 10 reps" does not match, not
 * even as "2 / 1", since no digit may follow.
 */
const OF_ALL =
  /^\W*(?:we?e?k|semana|sem)\.?\s*\d{1,2}\s*(?:of|de|\/)\s*\d{1,2}(?![\d.,]|\s*(?:x|kg|km?|min|reps)(?!\p{L}))/iu;

/** "Week 9 of 16" counts no repetitions. */
function countWeeks({ role, text, marks }: MarkedLine): readonly Mark[] {
  const [said] = (role === 'week' && OF_ALL.exec(text)) || [];
  const [week] = marks;
  if (!said || week?.tag !== 'week') return marks;
  // The name is cut behind its first number, "Week 9", and marks that start within "Week 9 of 16"
  // are dropped below.
  const [, name = week.text] = /^(.*?\d+)/.exec(week.text) ?? [];
  const others = marks.filter(({ start }) => start >= said.length);
  // Without an aim, sets or a step behind it, what follows the week is taken for its heading.
  const isWork = others.some(({ tag }) => AIMS.includes(tag) || tag === 'sets' || tag === 'step');
  return [
    { ...week, text: name, end: week.start + name.length },
    ...(isWork ? others : others.map((mark): Mark => ({ ...mark, tag: 'title' }))),
  ];
}

const WHOLE_PLAN =
  /^\d{1,2}[\s-]+we?e?ks?\s+(?:plan|program(?:me)?|block|cycle|schedule|challenge)(?!\p{L})/iu;

/** "12 week programme - weeks 1-4" begins no twelfth. */
function withoutPlans({ text, marks }: MarkedLine): readonly Mark[] {
  const isPlan = ({ tag, start }: Mark) => tag === 'week' && WHOLE_PLAN.test(text.slice(start));
  // A plan's length goes only if another week remains; "12 week programme" alone keeps its mark.
  return marks.some((mark) => mark.tag === 'week' && !isPlan(mark))
    ? marks.filter((mark) => !isPlan(mark))
    : marks;
}

const EXCEPTION =
  /(?:\(|,\s)(?:but\s+)?(?:not|except|salvo|menos)\s+(?:(?:in|on|for|en)\s+)?([^():,]*(?:we?e?k|semana)[^():,]*)(?:\)|:)/iu;

/** "Strength on Mondays (not the last week)" */
function findException({ text, marks }: MarkedLine): readonly Mark[] {
  const found = EXCEPTION.exec(text);
  if (!found) return marks;
  const { index, 0: said, 1: week = '' } = found;
  const [end, length] = [index + said.length, week.length];
  // The match closes with one character, ")" or ":", hence the 1. In "Strength on Mondays (not the
  // last week)" it ends at 39, so the week lies at 25 to 38.
  const own: Mark = { tag: 'week', text: week, start: end - 1 - length, end: end - 1 };
  return [...marks.filter((mark) => mark.end <= index || mark.start >= end), own].toSorted(
    (one, other) => one.start - other.start,
  );
}

const COUNT_OF_WEEKS = /^(?:\d+|\p{L}+)\s+(?:weeks|semanas)$/iu;
const ALL = /(?<!\p{L})(?:all|whole|entire|tod[oa]s(?:\s+las)?)\s+$/iu;

/** "The same all four weeks" is said of each of them. */
const countAll = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.map((mark) =>
    mark.tag === 'week' && COUNT_OF_WEEKS.test(mark.text) && ALL.test(text.slice(0, mark.start))
      ? { ...mark, tag: 'often' }
      : mark,
  );

const UNLOADED =
  /(?<!\p{L})(?:sin\s+(?:pesos?|carga|mancuernas)|(?:no|without(?:\s+any)?)\s+(?:added\s+)?(?:weights?|dumbbells)|body\s?weight(?:\s+only)?|unweighted)(?!\p{L})/iu;
const FIRST = /first|primer/i;
const THEN = /(?<!\p{L})(?:then|after\s+that|afterwards|luego|despu[eé]s)(?!\p{L})/iu;

/** "For another 3" */
const MORE_WEEKS = /^[^,;.\d]*(?<!\p{L})(?:another|the\s+(?:next|other)|otr[oa]s)\s+(\d+)/iu;

/** "The first two weeks without weight, then 8 kg" goes on in the third. */
function weighLater({ role, text, marks }: MarkedLine): readonly Mark[] {
  // Notes and "of" marks may stand between the week and the load without parting them.
  const [first, next] = marks.filter(({ tag }) => tag !== 'of' && tag !== 'note');
  const isLater = ['rule', 'week'].includes(role) && first?.tag === 'week' && next?.tag === 'load';
  if (!isLater || !FIRST.test(first.text) || !/\d/.test(next.text)) return marks;
  const gap = text.slice(first.end, next.start);
  const [none, then] = [UNLOADED.exec(gap), THEN.exec(gap)];
  // "Then" has to follow the words for no weight, or the load would not be what comes later.
  if (!none || !then || then.index < none.index) return marks;
  // "The first week" has no number and counts as one.
  const [count = 1] = listNumbers(first.text);
  const start = first.end + none.index;
  const place = first.end + then.index;
  const [more = '', further = ''] = MORE_WEEKS.exec(text.slice(next.end)) ?? [];
  // After two first weeks, "for another 3" gives "weeks 3-5"; without such words it is "after 2
  // weeks".
  const later = more ? `weeks ${count + 1}-${count + Number(further)}` : `after ${count} weeks`;
  const own: readonly Mark[] = [
    { tag: 'load', text: none[0], start, end: start + none[0].length },
    { tag: 'week', text: later, start: place, end: place + then[0].length },
  ];
  // Marks within "for another 3" are dropped, since the new week already counts them. With no such
  // words nothing is lost.
  const others = marks.filter((mark) => mark.start < next.end || mark.start >= next.end + more.length);
  return [...others, ...own].toSorted((one, other) => one.start - other.start);
}

/** "En la descarga" counts no week. */
const withoutArticles = ({ marks }: MarkedLine): readonly Mark[] =>
  marks.filter(({ tag, text }) => !(tag === 'week' && /^\W*(?:the|las?|el)\W*$/i.test(text)));

/** Which weeks a line is about. */
const ONLY_LENGTH = /^\W*\d{1,2}[\s-]+(?:we?e?ks|semanas)\W*$/iu;
/** "4 weeks" alone is how long it lasts, and not the fourth. */
const toLength = (line: MarkedLine): MarkedLine =>
  line.role === 'week' && ONLY_LENGTH.test(line.text)
    ? { ...line, role: 'rule', marks: line.marks.map((mark) => ({ ...mark, tag: 'often' })) }
    : line;

/**
 * Order matters: countAll needs the bare "four weeks", so it runs before widenWeeks, while
 * weighLater looks for "first" inside the week mark, where widenWeeks may have put it.
 */
export const repairWeeks = (written: MarkedLine): MarkedLine =>
  [
    countWeeks,
    withoutDates,
    withoutPhases,
    withoutPlans,
    (line: MarkedLine) => findWeeks(line).marks,
    countAll,
    nameWeeks,
    findException,
    widenWeeks,
    countOnward,
    weighLater,
    joinNext,
    joinReferences,
    partSame,
    withoutArticles,
  ].reduce((held, repair) => ({ ...held, marks: repair(held) }), toLength(written));
