import { cutLine, hasTag, listTexts } from '../marks/MarkedLine.ts';
import { DATE } from '../marks/repairWeeks.ts';
import type { Reading } from '../values/Reading.ts';
import { inDigits } from '../values/numbers.ts';
import { WEEKS_OF_MONTH } from './heads.ts';
import { SETS } from './telling/Telling.ts';
import type { PlanLine } from './Told.ts';

/** "4-6 weeks", "8 week plan" and "2 months", and not "week 2" behind a number */
const LENGTH =
  /(?<![\p{L}\d.,/x×@])(\d{1,2})(?:\s*(?:-|–|to|or|a|o)\s*(\d{1,2}))?[\s-]*(?:(?:more|full|whole|m[aá]s)\s+)?(we?e?ks?|months?|semanas?|sem|mes(?:es)?)(?!\p{L}|\s*\d+\s*(?:[:|–-]|$))/giu;

/** "In a month" is one of them, and "twice a month" isn't. */
const A_MONTH =
  /(?<=(?<!\p{L})(?:in|for|after|over|within)\s+(?:(?:about|around|roughly)\s+)?)an?(?=\s+month(?!\p{L}))/giu;

/** "Phase 2 - 4 weeks" lasts for 4 of them. */
const PART_OF_PLAN =
  /(?<!\p{L})(?:phase|block|cycle|stage|part|fase|bloque|ciclo|etapa|parte)\s+\d{1,2}(?=\W)/giu;

const A_FORTNIGHT = /(?<=(?<!\p{L})(?:in|for|over|within)\s+)(?:an?\s+|the\s+next\s+)?fortnight(?!\p{L})/giu;

const NO_LENGTH_BEFORE =
  /(?<!\p{L})(?:every|each|per|cada|past|previous|(?:for|over|in|these|until|(?:durante|en|de)\s+las)\s+(?:the\s+)?(?:last|[uú]ltim[ao]s)|hace)\s*(?:other\s+)?$/iu;
const NO_LENGTH_BEHIND =
  /^\W*(?:ago|old|post\p{L}*|pregnant|off|later|since|into|(?:after|tras)\s+\p{L}|de\s+embarazo|atr[aá]s)(?!\p{L})/iu;
/** "The first 3 weeks 3x8, the last 3 weeks 3x5" are parts of a plan. */
const IS_PART = [
  /(?<!\p{L})(?:(?:first|primeras?)\s+(?:\S+\s+)?(?:we?e?ks?|semanas?|fortnight)|(?:we?e?ks?|semanas?)\s+\d).*(?<!\p{L})(?:next|following|last|final|other|another|siguientes|[uú]ltimas|otras)\s*<>/iu,
  /(?<!\p{L})(?:first|primeras)\s*<>.*(?<!\p{L})(?:next|last|others?|final|after\s+that|then|luego|otras|siguientes|[uú]ltimas)(?!\p{L})/iu,
];
/** "Your baby is 4 months now" tells an age. */
const IS_AGE =
  /(?<!\p{L})(?:s?he|bab(?:y|ies)|little\s+(?:1|one|man|girl)|son|daughter|beb[eé]|peque|hij[oa]|ni[ñn][oa])(?:['’]s|\s+(?:is|turned|tiene|cumple|ya))\s+(?:(?:now|already|only|about|just|nearly|almost|ya|tiene|casi|solo)\s+)*$/iu;
/** "You've been training for 3 months" is over. */
const IS_OVER =
  /(?<!\p{L})(?:been|had|hurts?|away|did|(?<!be\s(?:\p{L}+\s)?)done|finished|completed|trained|llev(?:as|o|amos|ando)|hiciste|terminaste|hecho)(?!\p{L})[^,;.]*$/iu;
const PRAISED =
  /(?<!\p{L})(?:well\s+done|(?:great|good|nice)\s+(?:work|job)|congrat\p{L}*|enhorabuena)(?!\p{L})/iu;

/** "After 2 weeks" something changes, unless it is "after 4 weeks we'll look at it again". */
const AFTER =
  /(?<!\p{L})(?:after|from|past|beyond|tras|despu[eé]s\s+de|pasad[ao]s|a\s+partir\s+de|a\s+las)\s+(?:(?:the|about|las|los|unas)\s+)*$/iu;
const LOOKED_AT =
  /(?<!\p{L})(?:(?:we|i)(?:['’]ll|\s+(?:will|can|should))?\s+(?:then\s+)?(?:(?:have|take)\s+a\s+)?(?:look|see|review|check|re-?test|re-?assess|talk|meet|catch|chat|change\s+(?:it|this|things))|start\s+again|revis\p{L}+|hablamos|vemos|te\s+l[ao]\s+cambio|l[ao]\s+cambiamos|empieza\p{L}*\s+de\s+nuevo)(?!\p{L})|^\W*(?:change|switch|mix|cambia|c[aá]mbia(?:la|lo))\s+(?:it|this|things|(?:the|your|la|el|tu)\s+(?:plan|program(?:me)?|routine|workout|rutina|programa|tabla)|(?:up\s+)?(?:after|a\s+las|tras|despu[eé]s))(?!\p{L})|(?<!\p{L})(?:new\s+(?:plan|program(?:me)?|routine|block)|(?:nuev[ao]|otr[ao])\s+(?:plan|rutina|programa|tabla))(?!\p{L})/iu;

/** In "after 2 weeks go to 3 sets, and we'll check in after 4" the 4 are weeks as well. */
const FURTHER_WEEKS =
  /(?<=(?<!\p{L})(?:weeks|semanas)(?!\p{L})[^.]{0,80}\s(?:after|tras|a\s+las)\s+)\d{1,2}(?=\W*$|,?\s+(?:we|i|hablamos|revisamos|vemos)(?!\p{L}))/iu;

/** "And after 4 weeks we'll look at it again" and "we'll check in after 4" */
const ENDS = [
  /[,;]?\s*(?:(?:and|then|y|luego)\s+)*(?<!\p{L})(?:after|in|en|tras|despu[eé]s\s+de|a\s+las)\s+(?:\S+\s+(?:weeks?|months?|semanas?|mes(?:es)?)|\d{1,2}),?\s+(?=\p{L}[^,;]{0,80}$)/iu,
  /[,;]?\s+(?:(?:and|then|y|luego)\s+)*(?:we|i)(?:['’]ll|\s+(?:will|can|should))\s+[^,;.\d]{0,60}\s(?:after|in)\s+\d{1,2}(?:\s+(?:weeks?|months?))?\W*$/iu,
];
/** "Add a rep each week and after 4 weeks we'll look at it again" without its end. */
export function withoutEnd(line: PlanLine): PlanLine {
  const end = ENDS.map((one) => line.text.search(one)).find(
    (start) => start > 0 && LOOKED_AT.test(line.text.slice(start)),
  );
  return line.role === 'rule' && end ? cutLine(line, 0, end) : line;
}

/** "6 weeks till race day" and "see you in 6 weeks" tell when a plan ends that has the same weeks throughout. */
const UNTIL_BEHIND = /^\W*(?:out|to\s+go|until|till|from\s+now|away|left|para|hasta)(?!\p{L})/iu;
const UNTIL_BEFORE = /(?<!\p{L})(?:in|en|within|dentro\s+de|got)\s+(?:(?:about|unas)\s+)?$/iu;

const THIS_WEEK =
  /(?<!\p{L})(?:(?:for|do|here['’]?s|so|ok)\s+(?:this|next)\s+week|(?:this|next)\s+week['’]?s|esta\s+semana)(?!\p{L})/iu;

/** "We'll review after week 6" and "a rep more until week 4" */
const LAST_WEEK =
  /(?<!\p{L})(?:(?:review|see|look|check|meet|re-?test|revis\p{L}+|vemos)(?!\p{L}).*(?:after|end\s+of|tras|final\s+de)|until|till|by|hasta)\s+(?:(?:the\s+)?end\s+of\s+|(?:el\s+)?final\s+de\s+)?(?:la\s+)?(?:week|semana)\s+(\d{1,2})(?!\d)/iu;

/** "Postnatal, weeks 8-12" and "plan de la semana 1 a la 4" */
const FROM_TO =
  /(?<!\p{L})(?:we?e?ks?|semanas?)\s+(\d{1,2})\s*(?:-|–|to|through|a)\s*(?:la\s+)?(\d{1,2})(?!\d)/iu;

/** "This month's routine" */
const OF_MONTH =
  /(?<!\p{L})(?:(?:for|over|during)\s+(?:(?:the|this|next|coming|whole)\s+)+month|this\s+month['’]?s|(?:de|para|durante)\s+(?:(?:este|todo|el|pr[oó]ximo)\s+)+mes|(?:plan|rutina|programa)\s+del\s+mes)(?!\p{L}|\s+pasado)/iu;

const MONTHS =
  'january|february|march|april|may|june|july|august|september|october|november|december|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre';
/** "Your April plan", and not "12 April" */
const MONTH_NAME = new RegExp(String.raw`(?<!\p{L}|\d\s)(?:${MONTHS})(?!\p{L}|\s+\d)`, 'iu');
/** "Programme for August" */
const PLAN_OF_MONTH = new RegExp(
  String.raw`(?<!\p{L})(?:plan|program(?:me)?|block|workouts?|sessions|rutina|programa|entrenos?)\s+(?:for|de|para)\s+(?:${MONTHS})(?!\p{L}|\s+\d)`,
  'iu',
);
const MONTH = /(?<!\p{L})(?:month|mes)(?!\p{L})/iu;
const UNTIL_END_OF_MONTH =
  /(?<!\p{L})(?:until|till|hasta)\s+(?:(?:the|el|a)\s+)?(?:end|fin(?:al)?(?:es)?)\s+(?:of|del?)\s+(?:the\s+|this\s+|este\s+)?(?:month|mes)(?!\p{L})/iu;
/** "What I'd like you to do for the first month", and not "you'll be sore in the first month" */
const FIRST_MONTH =
  /(?<!\p{L})(?:for|here(?:['’]s|\s+is)|durante|haz(?!\p{L})[^.;]*)\s+(?:the|your|el|tu)\s+(?:first|primer)\s+(?:month|mes)(?!\p{L})/iu;
const FURTHER_MONTH = /(?<!\p{L})(?:second|next|segundo|pr[oó]ximo|siguiente)\s+(?:month|mes)(?!\p{L})/iu;
const HEAD_LINES = 3;
const GREETING_LINES = 4;

/** For how many weeks a plan is followed: "for 6 weeks", "a 4-6 week block" and "see you again in 3 weeks". */
export function readLength(lines: readonly PlanLine[], { pick }: Pick<Reading, 'pick'>): number | undefined {
  // Who writes down each week tells all that there are.
  const isListed = lines.filter((line) => line.role === 'week').length > 1;
  const isOfThisWeek = lines.some(({ text }) => THIS_WEEK.test(text));
  const read = (line: PlanLine): number[] => {
    const said = inDigits(line.text)
      .replace(FURTHER_WEEKS, '$& weeks')
      .replaceAll(DATE, ' ')
      .replaceAll(PART_OF_PLAN, ' ')
      .replaceAll(A_MONTH, '1')
      .replaceAll(A_FORTNIGHT, '2 weeks');
    if (line.role === 'week' || PRAISED.test(said) || (line.role === 'talk' && isListed)) return [];
    const told = [...said.matchAll(LENGTH)].flatMap(({ 0: whole, 1: low, 2: high, 3: unit = '', index }) => {
      const [before, behind] = [said.slice(0, index), said.slice(index + whole.length)];
      if (IS_PART.some((one) => one.test(`${before}<>${behind}`))) return [];
      if (
        IS_AGE.test(before) ||
        NO_LENGTH_BEFORE.test(before) ||
        IS_OVER.test(before) ||
        NO_LENGTH_BEHIND.test(behind)
      )
        return [];
      if (AFTER.test(before) && !LOOKED_AT.test(said)) return [];
      const isUntil = UNTIL_BEFORE.test(before) || UNTIL_BEHIND.test(behind);
      if (isUntil && (isListed || isOfThisWeek)) return [];
      const count = pick(Number(low), Number(high ?? low));
      return /^m/i.test(unit) ? count * WEEKS_OF_MONTH : count;
    });
    const [, last] = LAST_WEEK.exec(said) ?? [];
    const [, from, to] = (!hasTag(line, 'step', 'exercise', ...SETS) && FROM_TO.exec(said)) || [];
    const part = to ? [Number(to) - Number(from) + 1] : [];
    // "12 week programme - phase 1 (weeks 1-4)" tells the first 4 of them.
    if (line.role === 'title' && part.length > 0) return part;
    return [...told, ...(last ? [Number(last)] : []), ...part];
  };
  const told = lines.flatMap(read).filter((count) => count > 0);
  if (told.length > 0) return Math.max(...told);
  // "March's plan for the month", and below it "in the last week 10% less"
  const hasLast = lines.some((line) => listTexts(line, 'week').some((week) => /last|[uú]ltima/i.test(week)));
  const head = lines.slice(0, GREETING_LINES);
  const isOfFirst =
    lines.some(({ text }) => FIRST_MONTH.test(text) && !PRAISED.test(text) && !IS_OVER.test(text)) &&
    !lines.some(({ text }) => FURTHER_MONTH.test(text));
  const isOfMonth =
    isOfFirst ||
    (hasLast && lines.some(({ text }) => MONTH.test(text))) ||
    lines.some(({ text }) => UNTIL_END_OF_MONTH.test(text)) ||
    head.some(({ text }) => OF_MONTH.test(text) || PLAN_OF_MONTH.test(text)) ||
    lines
      .slice(0, HEAD_LINES)
      .some(({ role, text }) => role === 'title' && MONTH_NAME.test(text) && !/we?e?k|semana/i.test(text));
  return isOfMonth && !isListed ? WEEKS_OF_MONTH : undefined;
}
