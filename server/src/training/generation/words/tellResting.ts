import { isOnOtherDay, isOnWeekday } from '../../../understanding/otherDays.ts';
import type { NamedPart } from '../../../understanding/readBodyParts.ts';
import { FILLERS } from './sore.table.ts';

/** "Push pull legs, today is legs" */
const ITS_DAY = /\b(?:today(?:['’]?s| is)|hoy (?:toca|es))(?: (?:my|the|d[ií]a de))? $/i;

/** "Climbed yesterday, but I want back and biceps": whoever says so has thought of it. */
const IS_WANTED =
  /\b(?:want|wanna|need|fancy|like to|quiero|necesito)\b(?:(?!\b(?:but|not?|rest|spare|avoid|skip|without|after|from|pero|sin)\b)[^.;,])*$/i;

/** Nobody who wants to lose their belly leaves it alone. */
const LOSES =
  /\b(?:los(?:e|ing)|loose|shrink|slim|flatten|tone|reduce|get rid of|perder|bajar|quitar|reducir)\b[^,.;]*$/i;

/** "Did upper body monday" */
const WAS_DONE = /\b(?:did|had|hit|trained) (?:my )?$/i;

/** What rests after or before a day that has no name in the body. */
const DAYS: readonly (readonly [RegExp, readonly string[]])[] = [
  [
    /\bupper(?! (?:back|chest|arms?|traps?|legs?|thighs?)\b)(?: body)?\b|\btren superior\b|\btorso\b/gi,
    ['chest', 'back', 'shoulders', 'arms'],
  ],
  [/\blower(?! (?:back|legs?|abs|arms?)\b)(?: body)?\b|\btren inferior\b/gi, ['legs']],
  [/\bpush(?: day| workout| session)?\b(?![ -]?ups?)|\bempuj\w+/gi, ['chest', 'shoulders', 'triceps']],
  [/\bpull(?: day| workout| session)?\b(?![ -]?ups?)/gi, ['back', 'biceps']],
  [/\b(?:climb|boulder|escal)\w*/gi, ['back', 'biceps', 'forearms']],
  [/\b(?:swim|swam|kayak|nata|nadar)\w*/gi, ['back', 'shoulders']],
];

/** It is spared then, and no less trained. */
const FROM_WORK =
  /\bfrom (?:(?:my|all|the|too much) )*(?:work|job|desk|driving|sitting|gardening|moving|travel\w*|flight)\b|\b(?:spasms?|tweak\w*|pulled|strain\w*|injur\w*|threw|went out)\b|\bwithout (?:wreck|hurt|kill|aggravat|annoy|tweak|irritat|upsett)ing\b/i;

/** What rests today isn't wished for either. */
export function tellResting(named: readonly NamedPart[], text: string, sore: ReadonlySet<string>): string {
  const isSore = ({ injuries }: NamedPart['part']) => injuries.some((one) => sore.has(one));
  const { wishes, done } = readLists(text, named);
  const today = named
    .filter(
      (one) =>
        ITS_DAY.test(text.slice(0, one.start)) ||
        wishes.includes(one) ||
        (!/^(?:hurts|rests)$/.test(one.role ?? '') &&
          IS_WANTED.test(text.slice(0, one.start)) &&
          !isOnOtherDay(text, one.start, one.end)),
    )
    .map(({ part }) => part);
  const isForToday = (name: string) =>
    today.some(({ muscle, trained }) => muscle === name || trained === name);
  const resting = named.flatMap(({ part, role, start, end }, index) =>
    (done.some((one) => one === named[index]) ||
      (role === 'rests' && !(isSore(part) && FROM_WORK.test(text))) ||
      (!isSore(part) && isOnOtherDay(text, start, end))) &&
    !today.includes(part) &&
    !LOSES.test(text.slice(0, start))
      ? (part.muscle ?? part.trained ?? [])
      : [],
  );
  const ofDays = DAYS.flatMap(([words, parts]) =>
    [...text.matchAll(words)].some(
      ({ 0: day, index }) =>
        isOnOtherDay(text, index, index + day.length) ||
        (WAS_DONE.test(text.slice(0, index)) && isOnWeekday(text, index + day.length)),
    )
      ? parts
      : [],
  );
  const left = [...resting, ...ofDays].filter((one) => !isForToday(one));
  // Nothing is pressed or pulled without them.
  const isHeld = left.includes('shoulders') && left.some((one) => /^(?:forearms|arms)$/.test(one));
  return [...new Set([...left, ...(isHeld ? ['chest', 'back'] : [])])].map((part) => `, no ${part}`).join('');
}

const BESIDE = /\b(?:today|please|day|workout|session|hoy|\d+ ?min\w*)\b/gi;
const DAY = /\b(?:yesterday|last night|tomorrow|ayer|anoche|ma[ñn]ana)\b/i;
const ENDS_WITH_DAY = new RegExp(`${DAY.source}\\s*$`, 'i');
const isEmpty = (words: string) => words.replaceAll(BESIDE, '').replaceAll(FILLERS, '') === '';

/**
 * "Swam yesterday, back and biceps": what stands there alone is for today. In "yesterday chest, back" it isn't, and in
 * "chest, back and arms yesterday" it rests.
 */
function readLists(text: string, named: readonly NamedPart[]) {
  let from = 0;
  const clauses = text.split(/[,.;]/).map((piece) => {
    const parts = named.filter(({ start, end }) => start >= from && end <= from + piece.length);
    const others = parts.reduceRight(
      (left, { start, end }) => left.slice(0, start - from) + left.slice(end - from),
      piece,
    );
    from += piece.length + 1;
    // "Yesterday chest", "back and arms yesterday"
    const isOfDay = DAY.test(piece) && parts.length > 0 && isEmpty(others.replace(DAY, ''));
    return { parts, isBare: isEmpty(others), isOfDay, endsWithDay: ENDS_WITH_DAY.test(piece) };
  });
  const lists = clauses.flatMap(({ parts, isBare }, index) => {
    if (!isBare) return [];
    const before = clauses.slice(0, index).findLast((one) => !one.isBare);
    const next = clauses.slice(index).find((one) => !one.isBare);
    const isDone = next?.isOfDay === true && next.endsWithDay;
    return { parts, isDone, isWish: !isDone && !(before?.isOfDay === true && !before.endsWithDay) };
  });
  return {
    done: lists.flatMap(({ parts, isDone }) => (isDone ? parts : [])),
    wishes: lists.flatMap(({ parts, isWish }) => (isWish ? parts : [])),
  };
}
