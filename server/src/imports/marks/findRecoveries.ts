/*
 * Tells rests from work around repeats, in three exported passes over one line. findRecoveries
 * marks amounts such as "2 min jog" behind sets as rests, findEnds splits a closing easy stretch
 * back into an amount and a note, and findWarmUps reads bare numbers before a warm-up or
 * cool-down. findEnds looks at rest marks alone, so it can correct those of findRecoveries only
 * when it runs after it.
 */
import type { Mark, MarkedLine } from './tags.ts';

const AMOUNT = String.raw`(?:\d{1,2}:\d\d|\d{1,2}['’]\s?\d{1,2}["”]?|\d+(?:[.,]\d+)?\s*(?:min\p{L}*|sec\p{L}*|seg\p{L}*|met\p{L}*|m|s|["'’”]))`;
const MOVING = String.raw`(?:jog\p{L}*|walk\p{L}*|float|trot\p{L}*|anda\p{L}*|camin\p{L}*)(?:\s+(?:recover|recup)\p{L}*)?`;
/** Behind "6x800 m" comes "with a 2 min jog", "con 2' de trote", "(2 min easy)" or "rec. 2'". */
const RECOVERY = new RegExp(
  [
    String.raw`(?<=(?<!\p{L})(?:with|w\/|con|recuperando|recovering)\s+(?:an?\s+)?)${AMOUNT}\s*(?:(?:of|de)\s+)?(?:(?:easy|slow)\s+)?${MOVING}`,
    String.raw`(?<=\()${AMOUNT}\s*(?:(?:of|de)\s+)?(?:easy|off|rest|recover\p{L}*|recup\p{L}*|suaves?|descanso|${MOVING})(?=\))`,
    String.raw`(?<=(?<!\p{L})rec(?:up)?[.:]?\s*)${AMOUNT}`,
  ].join('|'),
  'giu',
);
/** "Finish with a 10 min walk" */
const ENDING = /(?<!\p{L})(?:finish|end|acab|termin)\p{L}*\s+(?:with|con)\s+(?:an?\s+)?$/iu;
const AROUND = /^\W*(?:before|after|first|to\s+(?:warm|cool|finish)|antes|al\s+(?:final|acabar)|para\s)/iu;

/** Who jogs between repeats rests so, and runs no further part. */
export function findRecoveries(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  // In other roles no new rests are searched for, and jogRest only joins or corrects the marks at
  // hand.
  if (!['day', 'week', 'work'].includes(role))
    return { ...line, marks: marks.reduce<Mark[]>((held, mark) => jogRest(text, held, mark), []) };
  const found = [...text.matchAll(RECOVERY)].flatMap(({ 0: said, index }): Mark[] => {
    // Only an amount behind a sets mark can be a recovery, as in "6x800 m with a 2 min jog".
    // Without repeats before it, the amount keeps the marks it had.
    const isRepeated = marks.some(({ tag, end }) => tag === 'sets' && end < index);
    const end = index + said.length;
    return isRepeated && !ENDING.test(text.slice(0, index)) && !AROUND.test(text.slice(end))
      ? [{ tag: 'rest', text: said, start: index, end }]
      : [];
  });
  // Marks that overlap a found rest are dropped, so "2 min jog" doesn't count as a time or an
  // exercise as well.
  const others = marks.filter((mark) =>
    found.every(({ start, end }) => mark.end <= start || mark.start >= end),
  );
  // The order matters to timeRest, which takes the last held mark for the neighbour in the text.
  const all = [...others, ...found].toSorted((one, other) => one.start - other.start);
  return { ...line, marks: all.reduce<Mark[]>((held, mark) => timeRest(text, held, mark), []) };
}

const MOVED = new RegExp(`^${MOVING}$`, 'iu');

const NO_REST =
  /^\s*(?:before|antes|(?:of|de)\s+(?:run|jog|corr|carrera)\p{L}*|on\s+the\s+(?:bike|treadmill|rower)|en\s+la\s+(?:bici|cinta))(?!\p{L})/iu;

/** "Jog 10 min before and after them" and "3 min of running" are no rests. */
export const isMoved = (text: string, { end }: Mark): boolean => NO_REST.test(text.slice(end));

/** "Jog 2 minutes between them" is how one rests, and "jog 10 min before and after them" isn't. */
function jogRest(text: string, held: Mark[], mark: Mark): Mark[] {
  const before = held.at(-1);
  if (mark.tag !== 'rest') return [...held, mark];
  // This has to come before the joining below, or "jog 10 min before" would be swallowed whole as
  // a rest.
  if (isMoved(text, mark)) return [...held, { ...mark, tag: 'time' }];
  const isJogged =
    before?.tag === 'exercise' && MOVED.test(before.text) && !text.slice(before.end, mark.start).trim();
  return isJogged
    ? [...held.slice(0, -1), { ...mark, start: before.start, text: text.slice(before.start, mark.end) }]
    : [...held, mark];
}

/** "Walk back down (takes about 90 s)" */
function timeRest(text: string, held: Mark[], mark: Mark): Mark[] {
  const before = held.at(-1);
  // Only a rest without a number of its own takes in the time in brackets, with at most three
  // words before it. "Walk back down (takes about 90 s)" then ends at "90 s", before the closing
  // bracket.
  const isOfRest =
    (mark.tag === 'time' || mark.tag === 'rest') &&
    before?.tag === 'rest' &&
    !/\d/.test(before.text) &&
    /^\s*\((?:\p{L}+\s){0,3}$/u.test(text.slice(before.end, mark.start));
  return isOfRest
    ? [...held.slice(0, -1), { ...before, end: mark.end, text: text.slice(before.start, mark.end) }]
    : [...held, mark];
}

const JOINED =
  /^(?:\s+(?:rest|off|recovery|descanso|pausa))?\s*(?:[,+]|,?\s*(?:and|then|y|luego))\s*(?:(?:then|luego)\s+)?$/iu;
const EASY = new RegExp(
  String.raw`^((?:\d+(?:[.,]\d+)?\s*(?:min\p{L}*|km?|mi\p{L}*|['’])))\s*((?:of\s+|de\s+)?(?:(?:easy|slow|gentle|suaves?)\s*)*(?:${MOVING})?)$`,
  'iu',
);
/**
 * In minutes, and used only if neither an earlier rest nor an equal amount before the sets
 * decides: 5 min stays a rest, and 6 min is an end.
 */
const LONGEST_RECOVERY = 5;

/** "6x400 m with a 90 s jog, 10 min easy" ends with the easy ones: nobody recovers twice. */
export function findEnds(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const sets = marks.findLastIndex(({ tag }) => tag === 'sets');
  return {
    ...line,
    marks: marks.flatMap((mark, index): readonly Mark[] => {
      // "10 min easy" gives "10 min" and "easy". Seconds don't fit EASY, and an amount alone
      // leaves `how` empty, so both stay rests.
      const [, way = '', how = ''] = (mark.tag === 'rest' && sets >= 0 && EASY.exec(mark.text)) || [];
      const before = marks[index - 1];
      // With the marks 6x, 400 m, 90 s jog and 10 min easy, the last has index 3, follows a comma
      // and has a rest between it and the sets, so it is an end.
      const isEnd =
        way &&
        how &&
        before &&
        index > sets + 1 &&
        index === marks.length - 1 &&
        JOINED.test(text.slice(before.end, mark.start)) &&
        !/\p{L}/u.test(text.slice(mark.end)) &&
        (marks.slice(sets, index).some(({ tag }) => tag === 'rest') ||
          marks.slice(0, sets).some((one) => one.text.startsWith(way)) ||
          (/min|['’]/i.test(way) && Number.parseFloat(way) > LONGEST_RECOVERY));
      // The amount is measured from the front of the mark and the note from its back, which leaves
      // the space between them out of both.
      const end = mark.start + way.length;
      return isEnd
        ? [
            { tag: /min|['’]/i.test(way) ? 'time' : 'distance', text: way, start: mark.start, end },
            { tag: 'note', text: how, start: mark.end - how.length, end: mark.end },
          ]
        : [mark];
    }),
  };
}

const BARE_MINUTES =
  /(?<=[:,+(]\s*)\d{1,2}(?=\s+(?:(?:easy|min)\s+)?(?:warm|cool|calent|solt|enfri)\p{L}*)/giu;

const BARE_METRES =
  /^(\W*)(\d{3,4}\s*m?|\d(?:[.,]\d)?\s*km?)(\s+)((?:(?:easy|mixed|suaves?|de)\s+)?(?:warm|cool|calent|solt)\p{L}*(?:[\s-]*(?:up|down))?(?:\s+\p{L}+){0,2})\W*$/iu;

/** "60 min: 10 warm up, 2 x 20 min, 10 cool down" counts all in minutes, and "300 warm up" is swum or run. */
export function findWarmUps(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const [, sign = '', way = '', gap = '', kind = ''] = (role === 'part' && BARE_METRES.exec(text)) || [];
  if (way) {
    // "300 warm up" has no sign, a way of 3 and a gap of 1, so the distance covers 0 to 3 and the
    // kind 4 to 11.
    const [from, behind] = [sign.length, sign.length + way.length + gap.length];
    return {
      ...line,
      role: 'work',
      marks: [
        { tag: 'distance', text: way, start: from, end: from + way.length },
        { tag: 'kind', text: kind, start: behind, end: behind + kind.length },
      ],
    };
  }
  if (!['day', 'work'].includes(role) || !/\d\s*(?:min|hr|hour|hora)/i.test(text)) return line;
  // The text gains a unit that isn't written there, so "10" becomes "10 min" while start and end
  // cover the two digits alone.
  const found = [...text.matchAll(BARE_MINUTES)].map(({ 0: said, index }): Mark => ({
    tag: 'time',
    text: `${said} min`,
    start: index,
    end: index + said.length,
  }));
  const others = marks.filter((mark) =>
    found.every(({ start, end }) => mark.end <= start || mark.start >= end),
  );
  return { ...line, marks: [...others, ...found].toSorted((one, other) => one.start - other.start) };
}
