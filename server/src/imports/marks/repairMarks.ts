import { compareMarks } from './compareMarks.ts';
import { listNumbers } from '../values/numbers.ts';
import { joinSteps } from './joinSteps.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';
import { markLetters, markWeekOfDays } from './weekOfDays.ts';

const ALONE = /^\d{1,3}$/;
const LISTED: readonly Tag[] = ['reps', 'load'];

/** What is written as one and says two things. */
const PAIRS: readonly (readonly [tag: Tag, words: RegExp, first: Tag, second: Tag])[] = [
  // "45/15 x 3 rounds"
  ...(['time', 'sets', 'rounds'] as const).map(
    (tag) => [tag, /^(\d{2,3})\/(\d{2,3})$/, 'time', 'rest'] as const,
  ),
  // "10 mins lvl 7"
  ['time', /^(.*\p{L})\s+((?:lvl|level|nivel)\s*\d+)$/iu, 'time', 'note'],
  // "Thursday 8km with 4km fast"
  ['day', /^(\p{L}{3,})\s+(\d+(?:[.,]\d+)?\s*(?:km?|miles?|mi))$/iu, 'day', 'distance'],
  ['day', /^(\p{L}{3,})\s+(\d+\s*min(?:ut[eo]s?|s)?)$/iu, 'day', 'time'],
  // "Push-ups x 2 to failure"
  ['reps', /^([2-5])\s+((?:to|till?|until|al|hasta(?:\s+el)?)\s+(?:failure|fallo))$/iu, 'sets', 'reps'],
  // "Box jumps 5x3 60cm"
  ['reps', /^(\d{1,2})\s+(\d+\s*(?:cm|inch(?:es)?|in|"))$/iu, 'reps', 'note'],
  // "Prensa 3x10 200 kg pies juntos"
  [
    'load',
    /^(\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|kilos?))\s+((?:pies|piernas|agarre|feet|legs|lento|suave|slow|controlad[oa])(?!\p{L}).*)$/iu,
    'load',
    'note',
  ],
  // "Cable fly 3x12 15"
  ['reps', /^(\d{1,2})\s+(\d{1,3}(?:[.,]\d+)?)$/u, 'reps', 'load'],
  // "Upper body twice a week, lower body once"
  ['title', /^(\p{L}.+?)\s+((?:once|twice)(?:\s+a\s+week)?)$/iu, 'title', 'often'],
  // "Biserie 3x:"
  ['turn', /^((?:bi|super)\W?\s?(?:series?|sets?))\s+(\d)$/iu, 'turn', 'rounds'],
  // "RM: sentadilla 140, banca 100"
  [
    'best',
    /^((?!max|m[aá]x|1?\s?rm|tm|pr|pb|best|mejor|current)\p{L}[\p{L}\s]*?)\s+(\d{2,3}(?:[.,]\d)?(?:\s*(?:kgs?|lbs?))?)$/iu,
    'exercise',
    'best',
  ],
  ['week', /^(w\p{L}*\s*\d+)\s*(d\p{L}*\s*\d+)$/iu, 'week', 'day'],
  // "Try to get to 4 rounds. Next week 5."
  [
    'week',
    /^((?:next|following)\s+week|(?:la\s+)?(?:pr[oó]xima\s+semana|semana\s+que\s+viene))\s+(\d)$/iu,
    'week',
    'rounds',
  ],
  // "200 easy + 8x100"
  [
    'note',
    /^(\d*(?:[05]0|[27]5)(?:\s*m)?)\s+(easy|slow|steady|choice|suaves?|lentos?)$/iu,
    'distance',
    'note',
  ],
  ['exercise', /^([ap]\.?m\.?)\s+(.+)$/iu, 'note', 'exercise'],
  // "Mon chest - dips 3x10"
  [
    'exercise',
    /^(chest|back|legs?|arms?|shoulders?|pecho|espalda|piernas?|brazos?|hombros?)\s+[–-]\s+(.+)$/iu,
    'title',
    'exercise',
  ],
  ['kind', /^(\P{N}*last(?:\s+(?:set|one))?)\W+(\P{N}*drop\P{N}*)$/iu, 'kind', 'kind'],
];
const partPair = (mark: Mark): readonly Mark[] =>
  PAIRS.flatMap(([tag, words, first, second]) => {
    const [, one = '', other = ''] = (tag === mark.tag && words.exec(mark.text)) || [];
    return one
      ? [
          { tag: first, text: one, start: mark.start, end: mark.start + one.length },
          { tag: second, text: other, start: mark.end - other.length, end: mark.end },
        ]
      : [];
  });

/** "10, 8, 6", "15 / 12 / 10" and "60, 65 kg" are one list each. */
function joinLists(text: string, marks: readonly Mark[]): readonly Mark[] {
  const joined: Mark[] = [];
  for (const mark of marks) {
    const before = joined.at(-1);
    const isListed =
      LISTED.includes(mark.tag) &&
      before?.tag === mark.tag &&
      /^\s*[,/]\s*$/.test(text.slice(before.end, mark.start));
    // "Complex x5"
    const isTimes = before?.tag === 'rounds' && /^x$/i.test(before.text) && mark.tag === 'reps';
    if ((isListed || isTimes) && before)
      joined.splice(-1, 1, { ...before, end: mark.end, text: text.slice(before.start, mark.end) });
    else joined.push(mark);
  }
  return joined;
}

/** "Shoulders: 10 circles" */
const OF_BODY =
  /^(?:neck|shoulders?|wrists?|back|lower\s+back|hips?|legs?|ankles?|cuello|hombros?|muñecas?|espalda|lumbares|caderas?|piernas?|tobillos?)$/iu;

/** "Pendulum: lean on a table and let the arm swing, 1 min" tells behind the name how it is done. */
function joinHowTo(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const name = marks[at];
  const rest = marks.slice(at + 1);
  const isLabel =
    name &&
    OF_BODY.test(name.text) &&
    /^\s*:/.test(text.slice(name.end)) &&
    rest.some(({ tag }) => tag === 'exercise');
  if (isLabel) return { ...line, marks: [...marks.slice(0, at), ...rest] };
  const end = rest.findIndex(({ tag }) => tag !== 'exercise' && tag !== 'note');
  const told = end < 0 ? rest : rest.slice(0, end);
  const [first, last] = [told[0], told.at(-1)];
  const isTold =
    /^\s*(?::|[–—-]\s)\s*$/.test(text.slice(marks[at]?.end ?? 0, first?.start ?? 0)) &&
    told.some(({ tag }) => tag === 'exercise') &&
    /^(?:[^\s,–—+/]+\s+){3,}[^\s,–—+/]+/.test(text.slice(first?.start, last?.end));
  if (!first || !last || !isTold) return line;
  const note: Mark = {
    tag: 'note',
    start: first.start,
    end: last.end,
    text: text.slice(first.start, last.end),
  };
  return { ...line, marks: [...marks.slice(0, at + 1), note, ...rest.slice(told.length)] };
}

const HEAVY = /(?:build|work)\p{L}*\s+(?:up\s+)?to\s.*(?=(?:single|double|triple)$)/iu;
const OFTEN =
  /^(?:once|twice|(?:\d|three|four|five|dos|tres|cuatro)\s*(?:times|veces))(?:\s+(?:through|round|over))?$/i;

/** A day has each exercise once, so that people have to be told. */
export const SEVERAL_A_DAY =
  /(?:twice|times|veces)\s+(?:(?:an?|per|each|every)\s+day|al\s+d[ií]a|daily)|\dx?\s*(?:\/|x\s+(?:a|per)\s+)\s*(?:day|d[ií]a)|(?:morning|mañana)\s+(?:and|y)\s+(?:evening|afternoon|night|noche|tarde)|hours?$|horas?$/iu;
const LUNGE = /lunge|zancada|estocada|desplante/i;
const HELD_STRETCH = /(?:stretch|estir).*\d\s*(?:s|secs?|seconds?|seg\p{L}*|mins?)(?!\p{L})/iu;
const HELD =
  /(?:plank|wall\s+sit|hang|hold|l-?\s?sit|plancha(?:\s+lateral)?|sentadilla\s+(?:en|contra)\s+(?:la\s+)?pared|isom[eé]tric[ao])\W+\d+\s*(?:sets\s+of|series\s+de|x|×)\s*$/i;
/** "1 bell, 20 kg" */
const ONE_TOOL =
  /^\s*(?:bell|kettlebell|kb|dumbbell|db|ball|plate|band|pesa|mancuerna|disco|bal[oó]n)(?!\p{L})/iu;

const ALWAYS =
  /(?<!\p{L})(?:each|every|all|always|cada|tod[oa]s|siempre|session|sesi[oó]n|workout|entreno)(?!\p{L})/iu;
/** "Start with incline bench, 5 sets of 5 at 70 kg" is no rule for others. */
function isAsked({ role, text, marks }: MarkedLine): boolean {
  const has = (...tags: readonly Tag[]) => marks.some(({ tag }) => tags.includes(tag));
  // "Squat - 60x5, 80x3" below "deadlift" is another exercise.
  const isOther = role === 'more' && marks[0]?.tag === 'exercise' && marks[0].start < 3 && has('load');
  if (isOther && has(...AIMS)) return true;
  return (
    role === 'rule' &&
    has('exercise') &&
    has('sets') &&
    has(...AIMS) &&
    !has('step', 'same', 'week', 'day', 'often', 'best', 'title', 'of') &&
    !ALWAYS.test(text)
  );
}

const MACHINE =
  /^(?:el[ií]ptica|bici(?:cleta)?|cinta|elliptical|cross[\s-]?trainer|treadmill|(?:exercise\s+)?bike|escaladora)/iu;

const EACH_SESSION =
  /(?<!\p{L})(?:each|every|cada)\s+(?:session|workout|time|sesi[oó]n|entreno|entrenamiento|vez)(?!\p{L})/iu;
/** "Every session: 5 min warm-up" and "10 min bike to warm up each time" are said of all days. */
const isOfEachSession = ({ role, text, marks }: MarkedLine): boolean =>
  ['work', 'day', 'part'].includes(role) &&
  EACH_SESSION.test(text) &&
  /warm|calent/i.test(text) &&
  marks.some(({ tag }) => tag === 'time') &&
  !marks.some(({ tag }) => tag === 'sets');

/** What a mark means beside those that follow. */
function rereadMark(mark: Mark, next: Mark | undefined, text: string): Mark | readonly Mark[] {
  const behind = text.slice(mark.end, next?.start);
  // "Arms: curls 3x10" and "heavy singles today: bench 8x1"
  if (mark.tag === 'exercise' && next?.tag === 'exercise' && /^[^,;.]*:\s*$/.test(behind))
    return { ...mark, tag: 'title' };
  if (mark.tag === 'reps' && ALONE.test(mark.text) && next?.tag === 'load' && ONE_TOOL.test(behind))
    return [];
  // "3x15/15"
  if (mark.tag === 'load' && /^\d{1,2}\/\d{1,2}$/.test(mark.text) && /\dx$/i.test(text.slice(0, mark.start)))
    return { ...mark, tag: 'reps' };
  // "8-6-4 with 10s holds"
  if (
    mark.tag === 'load' &&
    /^\d+\s*s\p{L}*(?:\s+holds?)?$/iu.test(mark.text) &&
    /hold/i.test(mark.text + behind)
  )
    return { ...mark, tag: 'note' };
  // "Curl 3x12 8": an effort is called by its name or stands behind an @.
  if (mark.tag === 'effort' && ALONE.test(mark.text) && /\d\s+$/.test(text.slice(0, mark.start)))
    return { ...mark, tag: 'load' };
  // "Finish with 100 banded abductions"
  if (mark.tag === 'load' && ALONE.test(mark.text) && next?.tag === 'exercise' && !behind.trim())
    return { ...mark, tag: 'reps' };
  // "A minute and a half after each round"
  if (
    mark.tag === 'time' &&
    next?.tag === 'of' &&
    /^\W*(?:after|between|entre|tras|al\s+(?:acabar|final))/iu.test(next.text)
  )
    return { ...mark, tag: 'rest' };
  // "3 rounds, not for time"
  if (mark.tag === 'clock' && /(?<!\p{L})not\s+$/iu.test(text.slice(0, mark.start))) return [];
  // "Plank 3x45"
  if (
    ['reps', 'distance'].includes(mark.tag) &&
    /^\d\d+$/.test(mark.text) &&
    HELD.test(text.slice(0, mark.start))
  )
    return { ...mark, tag: 'time' };
  if (mark.tag === 'distance' && /\d\s*(?:steps|pasos)$/i.test(mark.text) && LUNGE.test(text))
    return { ...mark, tag: 'reps' };
  // "10 reps, 3 times a day" stays beside what is done so often.
  // "Calf stretch, hold 30 secs, 3 reps"
  if (mark.tag === 'reps' && /^[2-5]\s*(?:reps|times|veces)$/i.test(mark.text) && HELD_STRETCH.test(text))
    return { ...mark, tag: 'sets' };
  // "Bench 3 warm-up sets, then 4x6"
  if (mark.tag === 'number' && mark.start === 0 && next?.tag === 'sets' && /^\p{L}{4,}$/u.test(mark.text))
    return { ...mark, tag: 'exercise' };
  // "Squat 3 warm-up sets"
  if (mark.tag === 'reps' && next?.tag === 'kind' && /sets|series/i.test(next.text) && !behind.trim())
    return { ...mark, tag: 'sets' };
  // "400s x 8"
  if (mark.tag === 'time' && /^(?:[2468]00|1[026]00)s$/.test(mark.text) && /^\s*[x×]/i.test(behind))
    return { ...mark, tag: 'distance', text: mark.text.replace('s', ' m') };
  // "1 minute, 3 times daily"
  const [daily] = /^\s*(?:daily|(?:an?|per)\s+day|al\s+d[ií]a)(?!\p{L})/iu.exec(behind) ?? [];
  if (
    daily &&
    ['sets', 'reps', 'rounds'].includes(mark.tag) &&
    /times|twice|veces|^\d+\s*x$/i.test(mark.text)
  )
    return { ...mark, tag: 'note', end: mark.end + daily.length, text: mark.text + daily };
  if (mark.tag === 'often' && SEVERAL_A_DAY.test(mark.text)) return { ...mark, tag: 'note' };
  // "Step ups 10 each leg, twice through"
  if (mark.tag === 'often' && OFTEN.test(mark.text)) return { ...mark, tag: 'sets' };
  // "Build to a heavy triple, then 2x3 at 90%" begins with a set of three.
  const [heavy = ''] = (mark.tag === 'note' && /then|luego/i.test(behind) && HEAVY.exec(mark.text)) || [];
  const start = mark.start + heavy.length;
  return heavy
    ? [
        { ...mark, end: start - 1, text: heavy.trim() },
        { tag: 'reps', start, end: mark.end, text: text.slice(start, mark.end) },
      ]
    : mark;
}

const UNIT =
  /^\s*(?:min(?:ute|uto)?s?|sec(?:ond)?s?|seg(?:undo)?s?|hours?|horas?|km|miles|metres|meters|metros|kgs?|kilos|lbs?|pounds)(?!\p{L})/iu;

const COUNT = /(?<![\d.,:])(\d{1,2})\s+$/;

/** The unit belongs to its number, and the number to "rounds". */
function withUnit(mark: Mark, next: Mark | undefined, text: string, before?: Mark): Mark {
  const [all = ''] = (mark.tag === 'rounds' && COUNT.exec(text.slice(before?.end ?? 0, mark.start))) || [];
  if (all && !/\d/.test(mark.text)) return { ...mark, start: mark.start - all.length, text: all + mark.text };
  // "10 min of abs and 20 on the cross trainer"
  const isOnMachine = next?.tag === 'exercise' && MACHINE.test(next.text) && /\d\s*mins?\s/i.test(text);
  if (mark.tag === 'reps' && before?.tag !== 'sets' && ALONE.test(mark.text) && isOnMachine)
    return { ...mark, tag: 'time', text: `${mark.text} min` };
  if (!['time', 'rest', 'distance', 'load'].includes(mark.tag) || !/\d$/.test(mark.text)) return mark;
  const [unit = ''] = UNIT.exec(text.slice(mark.end, next?.start)) ?? [];
  return { ...mark, end: mark.end + unit.length, text: mark.text + unit };
}

const AFTER = /^\W*(?:after|tras|despu[eé]s\s+de(?:l)?)(?:\s+(?:the|your|las?|el|los))?\s*$/iu;

/** "After bench on Mondays 3x10 dips" names the bench press only to tell when. */
function dropBefore(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag === 'exercise');
  const next = marks[at + 1];
  const isBefore =
    AFTER.test(text.slice(0, marks[at]?.start)) &&
    next?.tag === 'day' &&
    marks.slice(at + 1).some(({ tag }) => tag === 'exercise');
  return isBefore ? { ...line, marks: marks.slice(at + 1) } : line;
}

const OF_WEEK = /(?:of|from|than|del?|de\s+la|que\s+la)\s+(?:the\s+|la\s+)?$/iu;

/** "60% of the weights of week 1" is said of another week. */
function referToWeek(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const at = marks.findIndex(
    ({ tag, start }, index) => index > 0 && tag === 'week' && OF_WEEK.test(text.slice(0, start)),
  );
  const isHead = marks.some(({ tag }, index) => tag === 'week' && index !== at);
  if (at < 0 || !marks.slice(0, at).some(({ tag }) => tag === 'load' || tag === 'step')) return line;
  return {
    ...line,
    role: role === 'week' && !isHead ? 'rule' : role,
    marks: marks.map((mark, index) =>
      index === at ? { ...mark, tag: 'same', text: `same as ${mark.text}` } : mark,
    ),
  };
}

const LIFT_LETTERS: Readonly<Record<string, string>> = { s: 'squat', b: 'bench press', d: 'deadlift' };

/** "Maxes: S 150, B 110, D 190" */
function nameLetters(line: MarkedLine): MarkedLine {
  const nameOf = ({ tag, text }: Mark) => (tag === 'exercise' ? LIFT_LETTERS[text.toLowerCase()] : undefined);
  if (line.role !== 'rule' || line.marks.filter(nameOf).length < 2) return line;
  return { ...line, marks: line.marks.map((mark) => ({ ...mark, text: nameOf(mark) ?? mark.text })) };
}

/** "Start with the bar" means that nothing is on it. */
function emptyBar(line: MarkedLine): MarkedLine {
  const isBar = ({ tag, text }: Mark) =>
    tag === 'load' && /^(?:(?:just|only)\s+)?(?:the\s+)?bar$/i.test(text);
  return line.role === 'rule' && /^\W*(?:start|begin)/i.test(line.text)
    ? { ...line, marks: line.marks.map((mark) => (isBar(mark) ? { ...mark, text: 'empty bar' } : mark)) }
    : line;
}

const KEPT =
  /(?:[,.;]|\s(?:and|but|y|pero))\s*(?:keep|leave|mant[eé]n(?:emos)?|deja(?:mos)?)\s+(?:the\s+|las?\s+|el\s+|los\s+)?$/iu;

/** "Do 3 sets of everything and keep the bike at 10 minutes" changes nothing of the bike. */
function dropKept(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const at = marks.findIndex(
    ({ tag, start }, index) => index > 0 && tag === 'exercise' && KEPT.test(text.slice(0, start)),
  );
  return at > 0 && (role === 'rule' || role === 'week') ? { ...line, marks: marks.slice(0, at) } : line;
}

/** Of "flyes 15 + pullovers 15" no number is a weight. */
function evenOut(line: MarkedLine): MarkedLine {
  const { role, marks } = line;
  const counts = marks.filter((_mark, index) => marks[index - 1]?.tag === 'exercise');
  const areAlike =
    role === 'work' &&
    counts.length > 1 &&
    marks.length === 2 * counts.length &&
    counts.every(({ tag, text }) => ['reps', 'load'].includes(tag) && ALONE.test(text)) &&
    counts.some(({ tag }) => tag === 'reps');
  return areAlike
    ? { ...line, marks: marks.map((mark) => (counts.includes(mark) ? { ...mark, tag: 'reps' } : mark)) }
    : line;
}

/** "8 sets (65% x8, 75% x6 ...)" tells each of them. */
function dropCount(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const sets = marks.find(({ tag, end }) => tag === 'sets' && /^\s*[(:]/.test(text.slice(end)));
  const isOpen = /^\s*:/.test(text.slice(sets?.end));
  const next = marks.find(({ tag, start }) => tag === 'exercise' && start > (sets?.end ?? 0));
  const close = isOpen ? (next?.start ?? text.length) : text.indexOf(')', sets?.end);
  const each = marks.filter(
    ({ tag, start, end }) => sets && tag === 'reps' && start > sets.end && end <= close,
  );
  const isTold = each.length > 2 && each.length === listNumbers(sets?.text ?? '')[0];
  return isTold ? { ...line, marks: marks.filter((mark) => mark !== sets) } : line;
}

/** "10 get-ups - 5 each side" are ten in all. */
function noteSides(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const [all, own, ...others] = marks.filter(({ tag }) => tag === 'reps');
  const side = marks.find(({ tag, start }) => tag === 'side' && own && start >= own.end);
  const isTotal =
    own &&
    side &&
    others.length === 0 &&
    Number(all?.text) === 2 * Number(own.text) &&
    !text.slice(own.end, side.start).trim() &&
    marks.filter(({ tag }) => tag === 'exercise').length === 1;
  if (!isTotal) return line;
  const note: Mark = { tag: 'note', text: text.slice(own.start, side.end), start: own.start, end: side.end };
  return { ...line, marks: marks.flatMap((mark) => (mark === own ? note : mark === side ? [] : mark)) };
}

/** What can't be meant, whatever it looks like: "10 swings" counts the swings, and "2 x 10 kg" are two weights. */
export function repairMarks(found: MarkedLine, below?: MarkedLine): MarkedLine {
  const written = nameLetters(
    emptyBar(
      referToWeek(
        dropKept(noteSides(dropCount(evenOut(joinSteps(dropBefore(markLetters(markWeekOfDays(found)))))))),
      ),
    ),
  );
  const { text, marks } = written;
  const marked: MarkedLine = {
    ...written,
    role: isOfEachSession(written) ? 'rule' : written.role,
    marks: marks.map((mark, at) => withUnit(mark, marks[at + 1], text, marks[at - 1])),
  };
  const asked = isAsked(marked) ? { ...marked, role: 'work' as const } : marked;
  const told = asked.role === 'work' ? joinHowTo(asked) : asked;
  const isDone = ['work', 'more', 'part'].includes(told.role);
  const reread = isDone
    ? told.marks.flatMap((mark, index) => rereadMark(mark, told.marks[index + 1], told.text))
    : told.marks;
  const parted = reread.flatMap((mark) => {
    const pair = partPair(mark);
    // "@ 3010" is how slowly one moves.
    const isTempo = mark.tag === 'load' && /^\d{4}$/.test(mark.text);
    // "10 min easy + 6x400 m + 5 min easy" has three parts.
    const isPart = mark.tag === 'rest' && /^[^(]*\+[^(]*\+\s*$/.test(told.text.slice(0, mark.start));
    if (isPart) return { ...mark, tag: 'time' as const };
    return pair.length > 0 ? pair : isTempo ? { ...mark, tag: 'tempo' as const } : mark;
  });
  // "All in lbs, 2 min between squats" is about the rest alone.
  const isUnit = (mark?: Mark) =>
    marked.role === 'rule' &&
    ((mark?.tag === 'load' && !/\d|bar/i.test(mark.text)) ||
      (mark?.tag === 'rest' && /^un\s+par$/i.test(mark.text)));
  const meant = parted.filter(
    (mark, place) => !isUnit(mark) && !(mark.tag === 'of' && isUnit(parted[place + 1])),
  );
  const isToldBelow = below?.role === 'more' && below.marks.some(({ tag }) => AIMS.includes(tag));
  return compareMarks({ ...marked, marks: joinLists(marked.text, meant) }, isToldBelow);
}

/** Where three lines or more begin with 1, 2 and 3, these count the exercises up. */
export function repairNumbers<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  const firsts = lines.map(({ text, marks: [first, second] }) =>
    first &&
    second?.tag === 'exercise' &&
    ALONE.test(first.text) &&
    /^\W*$/.test(text.slice(0, first.start) + text.slice(first.end, second.start))
      ? Number(first.text)
      : 0,
  );
  const isCounted = (index: number) => {
    const start = index + 1 - (firsts[index] ?? 0);
    const isNext = (at: number) => firsts[at] === at - start + 1;
    return Boolean(firsts[index]) && [start, start + 1, start + 2].every(isNext) && isNext(index);
  };
  return lines.map((line, index) =>
    isCounted(index)
      ? { ...line, marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'number' } : mark)) }
      : line,
  );
}
