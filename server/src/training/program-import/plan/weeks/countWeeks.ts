import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { readOften } from '../../values/readOften.ts';
import type { Reading } from '../../values/Reading.ts';
import { inDigits } from '../../values/numbers.ts';
import { countMonths } from '../../values/readMonths.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { LETTERS_IN_TURN } from '../facts/tellOften.ts';
import { MOST_WEEKS } from './Week.ts';

/** "Do that for 4 weeks", "4 weeks then repeat" and "see you in 6 weeks", and not "3 weeks ago", "every 2 weeks" or "your 8 week check" */
const IN_TALK =
  /(?<!(?:every|each|cada|last|past|first|older|hace|than)\s+(?:the\s+)?)\d{1,2}(?:\s*-\s*\d{1,2})?[\s-]+(?:weeks?|semanas)(?!\p{L}|,?\s+(?:and\s+|y\s+)?(?:then|after\s+that|luego|despu[eé]s)(?!\p{L}|\s+(?:repeat|rep[ií]t))|\s+(?:ago|old|off|out|post|later|pregnant|running|check|scan|mark))/iu;
const IS_PAST = /(?<!\p{L})(?:been|had|ago|last\s+(?:week|month|year)|llevas|hace)(?!\p{L})/iu;

const ONE_OF = /\W\s*(?:week|wk|semana)\s*\d{1,2}\W*$/iu;

const OF_MONTH = /(?<!\p{L})(?:del\s+mes|of\s+the\s+month|monthly|mensual)(?!\p{L})/iu;
/** "The routine for this month" and "what we do this month:" */
const FOR_MONTH =
  /(?<!\p{L})(?:(?:para|for)\s+(?:(?:este|el|pr[oó]ximo|this|the|next|coming)\s+)+(?:mes|month)|this\s+month['’]s|of\s+this\s+month|de\s+este\s+mes|(?:este|this)\s+(?:mes|month)\s*[:.!]?\s*$)(?!\p{L})/iu;
const WEEKS_OF_MONTH = 4;

/** "Back to normal next week" is behind the plan. */
const IS_USUAL = /normal|usual|siempre/i;
/** "New plan after 6 weeks", and not "after week 6" */
const AFTER =
  /^\W*(?:after|in|tras|despu[eé]s\s+de|en)\s+(\d{1,2})\s+(?:weeks|semanas)(?!\s+(?:off|de\s+descanso))/iu;
const SPAN = /(?<!\p{L})(?:weeks?|semanas?)\s+1\s*(?:-|–|to|a)\s*(\d{1,2})(?!\d)/iu;
const ANOTHER = /^\W*(?:another|otras)\s+(\d{1,2})(?:\s+(?:weeks|semanas))?\W*$/iu;
const AND_NEXT =
  /(?<!\p{L})(?:both\s+weeks|las\s+dos\s+semanas|this\s+week\s+and\s+(?:the\s+)?next|esta\s+semana\s+y\s+la\s+(?:que\s+viene|pr[oó]xima|siguiente))(?!\p{L})/iu;
/** "First 4 weeks of the off-season." */
const BEGINS = /^\W*(?:(?:the|las)\s+)?(?:first|primeras)\s[^,]*(?:weeks|semanas)\s+(?:of|de)(?!\p{L})/iu;
const ONE_WEEK = /^\W*(?:all\s+)?(?:this|next|the\s+coming|esta|la\s+pr[oó]xima)\s+(?:week|semana)\W*$/iu;

const THIS_WEEK =
  /(?<!\p{L})(?:this\s+week['’]s|(?:here['’]?s|here\s+is|for|plan)\s+this\s+week|(?:this|your|for\s+the)\s+week\W*$|(?:para|de)\s+esta\s+semana|tu\s+semana\W*$)(?!\p{L})/iu;
/** "5 weeks to go" is how far the race is. */
const TO_GO = /(?<!\p{L})weeks\s+to\s+go(?!\p{L})|(?<!\p{L})(?:quedan|faltan)\s+\S+\s+semanas(?!\p{L})/iu;
const IS_AHEAD =
  /(?<!\p{L})(?:(?:weeks|semanas)\s+(?:till?|until|to|out|away|before|hasta|para)|(?:race|carrera)\s+(?:is\s+|es\s+)?(?:in|en)\s+\S+\s+(?:weeks|semanas))(?!\p{L})/iu;

/** The weeks that a line names. */
const weeksOf = (line: PlanLine): readonly number[] =>
  listTexts(line, 'week').flatMap((week) => readWeeks(week)?.(1) ?? []);

/** How long a line says that the plan goes on. */
function readLengths(line: PlanLine, before: PlanLine | undefined, reading: Reading): readonly number[] {
  if (line.role === 'week' || line.role === 'talk') return [];
  // "10 week 10k plan - week 4" is pasted for that week.
  if (line.role === 'title' && ONE_OF.test(line.text)) return [];
  if (line.role === 'title' && OF_MONTH.test(line.text)) return [WEEKS_OF_MONTH];
  // "Gym programme for November and December"
  const months = line.role === 'title' || line.role === 'rule' ? countMonths(line.text) : 0;
  if (months > 1) return [months * WEEKS_OF_MONTH];
  const ends =
    line.role === 'rule' && line.marks.every(({ tag }) => tag === 'week') ? listTexts(line, 'week') : [];
  const [, end] = AFTER.exec(inDigits(ends.join())) ?? [];
  if (end) return [Number(end)];
  // "Twice a week for the first week, then 3 times for another 2"
  const [more] = listTexts(line, 'often').flatMap((text) => ANOTHER.exec(inDigits(text))?.[1] ?? []);
  if (more) return [Math.max(1, ...weeksOf(line), ...(before ? weeksOf(before) : [])) + Number(more)];
  // "12-week programme - phase 1 (weeks 1-4)" is as long as that phase.
  if (line.role === 'title' && hasTag(line, 'week')) return [];
  // "Week 1-4 program"
  const [, last] = listTexts(line, 'title').flatMap((title) => SPAN.exec(title) ?? []);
  if (last) return [Number(last)];
  const passing = line.role === 'rule' ? readTalk(listTexts(line, 'note').join(', '), reading) : [];
  return [
    ...[...listTexts(line, 'often'), ...listTexts(line, 'title')].flatMap(
      (text) => readOften(text, reading).length ?? [],
    ),
    ...passing,
  ];
}

/** "Every day until I see you again in three weeks" */
function readTalk(said: string, reading: Reading): readonly number[] {
  const [length] = IS_PAST.test(said) ? [] : (IN_TALK.exec(inDigits(said)) ?? []);
  return length ? [readOften(length, reading).length ?? 1] : [];
}

/** All lengths that a plan tells. */
function listLengths(
  lines: readonly PlanLine[],
  facts: readonly Fact[],
  reading: Reading,
): readonly number[] {
  // "6 weeks till the race" is no length of "this week's circuit".
  const isOfWeek = lines.some(({ text }) => THIS_WEEK.test(text));
  // "Twelve weeks to the marathon", and four of them told one by one
  const single = new Set(
    facts.flatMap(({ is, weeks }) => (is === 'work' && weeks?.(1).length === 1 ? weeks(1) : [])),
  );
  const telling = lines.filter(
    ({ text }) => !TO_GO.test(text) && !((isOfWeek || single.size > 2) && IS_AHEAD.test(text)),
  );
  const named = telling.flatMap(({ text }) =>
    FOR_MONTH.test(text) ? [WEEKS_OF_MONTH] : AND_NEXT.test(text) ? [2] : [],
  );
  const counted = telling.flatMap((line, index) => readLengths(line, telling[index - 1], reading));
  const talked = telling.flatMap(({ role, text }) => (role === 'talk' ? readTalk(text, reading) : []));
  // What is said by the way counts where nothing else tells it.
  return [...named, ...(counted.length > 0 ? counted : talked)];
}

/** "Next week we go back to normal" and "we'll talk after week 2" are over by then. */
const isBehind = ({ is, line }: Fact): boolean =>
  (is === 'same' || is === 'note') &&
  hasTag(line, 'week') &&
  (listTexts(line, 'same').some((same) => IS_USUAL.test(same)) ||
    (is === 'note' &&
      !BEGINS.test(line.text) &&
      !listTexts(line, 'week').some((text) => /^\W*\p{L}+\s*\d+\W*$/u.test(text))));

const FIRST = /^\W*(?:(?:the|las?)\s+)?(?:first|primer\p{L}*)(?!\p{L})/iu;

/** For how many weeks a plan is followed, and whether it says so. */
export function countWeeks(
  lines: readonly PlanLine[],
  facts: readonly Fact[],
  reading: Reading,
): { length: number; isTold: boolean } {
  const told = listLengths(lines, facts, reading);
  // "5x5, 5x4 (weeks 1-2)", and "weeks 1-4" above everything
  const head = lines.find((line) => (line.role !== 'title' && line.role !== 'talk') || hasTag(line, 'week'));
  const isHead = (line: PlanLine) =>
    line === head &&
    (line.role === 'week' || line.role === 'title') &&
    listTexts(line, 'week').some((week) => /\d\D+\d/.test(week));
  const worked = lines
    .filter((line) => line.role === 'work' || line.role === 'more' || hasTag(line, 'sets') || isHead(line))
    .flatMap(weeksOf);
  const placed = facts.flatMap((fact) => (isBehind(fact) ? [] : (fact.weeks?.(1) ?? [])));
  const known = Math.max(1, ...told, ...worked, ...placed);
  // "Every 4th week is a deload" goes on for ever, and is seen once.
  const cycles = facts
    .flatMap((fact) =>
      fact.is === 'said' && fact.saying.change?.isDeload ? (fact.weeks?.(MOST_WEEKS)[0] ?? []) : [],
    )
    // "The last week is a deload" tells no length, and is no year.
    .map((week) => (week === MOST_WEEKS ? WEEKS_OF_MONTH : week));
  // "Only 2 sets the first two weeks" goes on behind them.
  const isBegun =
    told.length === 0 &&
    !facts.some(({ is, weeks }) => is === 'work' && weeks) &&
    lines.some(
      (line) =>
        line.role === 'rule' &&
        hasTag(line, ...SETS) &&
        listTexts(line, 'week').some((week) => FIRST.test(week) && readWeeks(week)?.(1).at(-1) === known),
    );
  const length = Math.min(MOST_WEEKS, known > 1 ? known + Number(isBegun) : Math.max(1, ...cycles));
  const first = lines.findIndex(({ role }) => role === 'work' || role === 'day');
  const isOne = lines.slice(0, first).some(
    (line) =>
      // "Mon A, Wed B, Fri A, next week B A B" is told of both.
      !listTexts(line, 'title').some((title) => LETTERS_IN_TURN.test(title)) &&
      listTexts(line, 'week').some((week) => ONE_WEEK.test(week)),
  );
  return { length, isTold: told.length > 0 || known > 1 || isOne };
}
