import { compareMarks } from './compareMarks.ts';
import { partHeavy, rereadMark } from './rereadMark.ts';
import { ALONE, areSteps, OF_REST } from './rereadNumber.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

/** What is written as one and says two things. */
const PAIRS: readonly (readonly [tag: Tag, words: RegExp, first: Tag, second: Tag])[] = [
  // "45/15 x 3 rounds"
  ...(['time', 'sets', 'rounds'] as const).map(
    (tag) => [tag, /^(\d{2,3})\/(\d{2,3})$/, 'time', 'rest'] as const,
  ),
  // "Rest: 2 min / 60 s after supersets"
  ['rest', /^(\d+\s*min\p{L}*)\s*\/\s*(\d+\s*s\p{L}*)$/iu, 'rest', 'rest'],
  // "10 mins lvl 7"
  ['time', /^(.*\p{L})\s+((?:lvl|level|nivel)\s*\d+)$/iu, 'time', 'note'],
  // "Finish with 5 min stretching"
  ['time', /^(\d+\s*min\p{L}*)\s+(?:of\s+|de\s+)?(stretch\p{L}*|estiramientos?)$/iu, 'time', 'exercise'],
  ['time', /^(\d+\s*m)\s+(\p{L}.*)$/iu, 'distance', 'exercise'],
  // "5 x 400 m, 10 min easy"
  ['note', /^(\d+\s*min\p{L}*)\s+(easy|suaves?)$/iu, 'time', 'note'],
  // "6 singles @ 80%"
  ['reps', /^(\d+)\s+((?:single|double|triple)s)$/i, 'sets', 'reps'],
  ['week', /^(w\p{L}*\s*\d+)\s*(d\p{L}*\s*\d+)$/iu, 'week', 'day'],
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

/** "10, 8, 6" and "60, 65 kg" are one list each. */
function joinLists(text: string, marks: readonly Mark[]): readonly Mark[] {
  const joined: Mark[] = [];
  for (const [index, mark] of marks.entries()) {
    const before = joined.at(-1);
    // "Cable flyes 3x12, 30 each side"
    const isWeight =
      mark.tag === 'reps' &&
      before?.tag === 'reps' &&
      marks[index + 1]?.tag === 'side' &&
      Number(mark.text) > Number(before.text);
    if (isWeight) {
      joined.push({ ...mark, tag: 'load' });
      continue;
    }
    const isListed =
      (mark.tag === 'reps' || mark.tag === 'load') &&
      before?.tag === mark.tag &&
      /^\s*,\s*$/.test(text.slice(before.end, mark.start));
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
    /^\s*(?::|[–—-]\s)\s*(?:\p{L}+\s+){0,3}$/u.test(text.slice(marks[at]?.end ?? 0, first?.start ?? 0)) &&
    told.some(({ tag }) => tag === 'exercise') &&
    told.some(({ start }) => /^(?:[^\s,–—+/]+\s+){3,}[^\s,–—+/]+/.test(text.slice(start, last?.end)));
  if (!first || !last || !isTold) return line;
  const start = first.start - (/[^:–—-]*$/.exec(text.slice(0, first.start))?.[0].trimStart().length ?? 0);
  const note: Mark = { tag: 'note', start, end: last.end, text: text.slice(start, last.end) };
  return { ...line, marks: [...marks.slice(0, at + 1), note, ...rest.slice(told.length)] };
}

/** "5 min stretching: calves, hamstrings" lasts for five minutes in all. */
function joinParts(line: MarkedLine): MarkedLine {
  const { text, marks } = line;
  const at = marks.findIndex(
    ({ tag, text: name, start, end }, index) =>
      (tag === 'title' || tag === 'exercise') &&
      marks[index - 1]?.tag === 'time' &&
      !text.slice(marks[index - 1]?.end, start).trim() &&
      /^\s*:/.test(text.slice(end)) &&
      !/warm|cool|calent|enfri/i.test(name),
  );
  const [name, first, last] = [marks[at], marks[at + 1], marks.at(-1)];
  const areParts = marks.slice(at + 1).every(({ tag }) => tag === 'exercise' || tag === 'note');
  if (!name || !first || !last || !areParts) return line;
  const { start } = first;
  return {
    ...line,
    marks: [
      ...marks.slice(0, at),
      { ...name, tag: 'exercise' },
      { tag: 'note', start, end: last.end, text: text.slice(start, last.end) },
    ],
  };
}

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
    !has('step', 'same', 'week', 'day', 'often', 'best', 'title') &&
    !ALWAYS.test(text)
  );
}

const EACH_SESSION =
  /(?<!\p{L})(?:each|every|cada)\s+(?:session|workout|time|sesi[oó]n|entreno|entrenamiento|vez)(?!\p{L})/iu;
/** "Always walk 5 min first" */
const ALWAYS_FIRST =
  /^\W*(?:always|siempre)\s.*(?:first|before|at\s+the\s+end|after|antes|despu[eé]s|al\s+final)(?!\p{L})/iu;
/** "Every session: 5 min warm-up" and "10 min bike to warm up each time" are said of all days. */
const isOfEachSession = ({ role, text, marks }: MarkedLine): boolean =>
  ['work', 'day', 'part'].includes(role) &&
  (EACH_SESSION.test(text) ? /warm|calent/i.test(text) : ALWAYS_FIRST.test(text)) &&
  marks.some(({ tag }) => tag === 'time') &&
  !marks.some(({ tag }) => tag === 'sets');

const UNIT =
  /^[\s-]*(?:min(?:ute|uto)?s?|sec(?:ond)?s?|seg(?:undo)?s?|hours?|horas?|km|miles|metres|meters|metros|kgs?|kilos?|lbs?|pounds?)(?!\p{L})/iu;

/** The unit belongs to its number, and "5 min" are no "min". */
function withUnit(mark: Mark, before: Mark | undefined, next: Mark | undefined, text: string): Mark {
  if (!['time', 'rest', 'distance', 'load'].includes(mark.tag)) return mark;
  const [number = ''] =
    (/^\p{L}+$/u.test(mark.text) && /\d+(?:[.,]\d+)?\s*$/.exec(text.slice(before?.end ?? 0, mark.start))) ||
    [];
  const [unit = ''] = (/\d$/.test(mark.text) && UNIT.exec(text.slice(mark.end, next?.start))) || [];
  const [start, end] = [mark.start - number.length, mark.end + unit.length];
  return { ...mark, start, end, text: number + mark.text + unit };
}

/** "And finish with 5 min jogging" */
const ENDS_WITH = /(?<!\p{L})(?:finish|end|acaba[rs]?|termina[rs]?)\s+(?:with|con)\s+$/iu;

const DOWN = /^\s*(?:seconds?|secs?)\s+(?:down|up)(?!\p{L})/iu;

/** Of "10 second hold" only the hold is a note, and "3 seconds down" is all of it. */
const partUnits = (marks: readonly Mark[], text: string): readonly Mark[] =>
  marks.flatMap((mark, at) => {
    const [before, next] = [marks[at - 1], marks[at + 1]];
    const isBehind = (time: Mark | undefined, note: Mark | undefined) =>
      time?.tag === 'time' &&
      note?.tag === 'note' &&
      /\d$/.test(time.text) &&
      !text.slice(time.end, note.start).trim();
    if (next && isBehind(mark, next) && DOWN.test(next.text))
      return { tag: 'note', start: mark.start, end: next.end, text: text.slice(mark.start, next.end) };
    const [unit = ''] = (isBehind(before, mark) && UNIT.exec(mark.text)) || [];
    const said = mark.text.slice(unit.length).trimStart();
    if (!unit || !said) return mark;
    return DOWN.test(mark.text) ? [] : { ...mark, text: said, start: mark.end - said.length };
  });

/** Of "5 changes of pace of 1 min" the last word is no time by itself. */
const joinUnits = (marks: readonly Mark[], text: string): Mark[] =>
  marks.flatMap((mark, at) => {
    const [before, next] = [marks[at - 1], marks[at + 1]];
    const isUnitOf = (one: Mark | undefined, unit: Mark | undefined) =>
      one?.tag === 'note' &&
      unit !== undefined &&
      /\d$/.test(one.text) &&
      new RegExp(`${UNIT.source}$`, 'iu').test(unit.text) &&
      !text.slice(one.end, unit.start).trim();
    if (isUnitOf(before, mark)) return [];
    return next && isUnitOf(mark, next)
      ? { ...mark, end: next.end, text: text.slice(mark.start, next.end) }
      : mark;
  });

/** "Mon squat, Wed bench, Fri deadlift" */
const isSchedule = ({ role, marks }: MarkedLine): boolean =>
  role === 'day' &&
  ['day', 'exercise'].every((wanted) => marks.filter(({ tag }) => tag === wanted).length > 1) &&
  marks.every(({ tag }) => tag === 'day' || tag === 'exercise');

/** "Last run on Sunday = your 5K!" changes no other day. */
const isOfLastDay = ({ role, text }: MarkedLine): boolean => role === 'rule' && LAST_DAY.test(text);
const LAST_DAY =
  /^\W*(?:(?:the|your)\s+)?(?:last|final)\s+(?:run|ride|session|workout)\s|^\W*(?:el|la)?\s*[uú]ltim[oa]\s+(?:carrera|sesi[oó]n|entreno)\s/iu;

/** "Run 1 min, walk 90 s, x8" as "8 x run 1 min, walk 90 s" */
function leadWithRounds(marks: readonly Mark[]): readonly Mark[] {
  const [first, ...others] = marks.filter(({ tag }) => tag !== 'week' && tag !== 'day' && tag !== 'number');
  const last = others.at(-1);
  const areSeveral = marks.filter(({ tag }) => tag === 'exercise').length > 1;
  const isCounted = marks.some(({ tag }) => tag === 'sets' || tag === 'reps');
  if (!first || last?.tag !== 'rounds' || !/\d/.test(last.text) || !areSeveral || isCounted) return marks;
  const rounds = { ...last, text: last.text.replace(/\D+/g, ''), start: first.start, end: first.start };
  return marks.flatMap((mark) => (mark === first ? [rounds, first] : mark === last ? [] : mark));
}

const WEIGHT = /^\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?)?$/i;
/** "Start squat 50 kg, bench 40, press 25" counts no presses. */
function weighAlike({ role, text, marks }: MarkedLine): readonly Mark[] {
  const loads = marks.filter(({ tag, text }) => tag === 'load' && WEIGHT.test(text));
  const areWeighed = role === 'rule' && loads.length > 1 && !marks.some(({ tag }) => tag === 'sets');
  if (!areWeighed) return marks;
  const weighed = marks.map((mark) =>
    (mark.tag === 'reps' || mark.tag === 'tempo') && /^\d+$/.test(mark.text)
      ? { ...mark, tag: 'load' as const }
      : mark,
  );
  // "40 on the bench and 30 on the row"
  const last = weighed.at(-1);
  const [all, name = ''] = (last?.tag === 'load' && LAST_OF_LIST.exec(text.slice(last.end))) || [];
  const start = (last?.end ?? 0) + (all?.lastIndexOf(name) ?? 0);
  return name ? [...weighed, { tag: 'exercise', text: name, start, end: start + name.length }] : weighed;
}
const LAST_OF_LIST = /^\s*(?:on|for|in|en)\s+(?:the\s+|el\s+|la\s+)?(\p{L}+(?:\s\p{L}+)?)\W*$/iu;

const EACH = /^\s*(?:each|ea|e\/s|per\s+side)\.?(?=\s*(?:$|[,;.)+@]|rpe|rest))/i;
/** "3 sets of 8 on each" of several exercises */
const OF_EACH = /^(?:on|of|for)\s+each$/i;
/** "Step ups 3x10 each" */
function addSides({ role, text, marks }: MarkedLine): readonly Mark[] {
  const last = marks.findLastIndex(({ tag }) => tag === 'sets');
  const [sets, names] = ['sets', 'exercise'].map(
    (tag) => marks.slice(0, last + 1).filter((mark) => mark.tag === tag).length,
  );
  // "Squats and lunges 3x10 each" means each of them, whatever comes behind.
  const isOfAll = (names ?? 0) > (sets ?? 0);
  if (isOfAll) return marks.filter((mark) => !(mark.tag === 'side' && OF_EACH.test(mark.text)));
  if (!['work', 'day', 'part'].includes(role) || !sets) return marks;
  // "4 sets of each" above several exercises
  if (!marks.some(({ tag }) => tag === 'exercise'))
    return marks.filter(
      ({ text: said, start }) => !(/^each$/i.test(said) && /\sof\s+$/i.test(text.slice(0, start))),
    );
  return marks.flatMap((mark, index) => {
    const next = marks[index + 1];
    const isSide = (mark.tag === 'of' || mark.tag === 'side') && /^each$/i.test(mark.text);
    if (isSide) return { ...mark, tag: 'side' as const, text: 'each side' };
    const [each = ''] = (mark.tag === 'reps' && EACH.exec(text.slice(mark.end))) || [];
    const [start, end] = [mark.end + each.length - each.trimStart().length, mark.end + each.length];
    return each && (!next || next.start >= end)
      ? [mark, { tag: 'side' as const, text: 'each side', start, end }]
      : mark;
  });
}

/** "Until week 4" and "til we meet at the end of week 6" */
const UNTIL =
  /(?<!\p{L})(?:(?:until|till?|up\s+to|hasta)\s+(?:the\s+|la\s+)?|(?:until|till?|hasta\s+que)\s[^\d,;.]+(?:end|final|fin)\s+(?:of|de)\s+(?:la\s+)?)$/iu;
/** "A rep more each week until week 4" lasts for 4 weeks. */
function lastUntil({ role, text, marks }: MarkedLine): readonly Mark[] {
  return marks.map((mark) => {
    const [, week] = /^(?:week|semana)\s+(\d+)$/i.exec(mark.text) ?? [];
    return role === 'rule' && mark.tag === 'week' && week && UNTIL.test(text.slice(0, mark.start))
      ? { ...mark, tag: 'often', text: `${week} weeks` }
      : mark;
  });
}

const A_WEEK = /^\D*(?:an?|per|\/|a\s+la|por)\s*(?:week|wk|semana)$/iu;
/** "Visits per week: 2" */
const countBehind = ({ text, marks }: MarkedLine): readonly Mark[] =>
  marks.flatMap((mark, at) => {
    const [before, next] = [marks[at - 1], marks[at + 1]];
    const isCounted = (often: Mark | undefined, count: Mark | undefined) =>
      often?.tag === 'often' &&
      count !== undefined &&
      A_WEEK.test(often.text) &&
      /^\dx?$/i.test(count.text) &&
      /^\s*[:=|]\s*$/.test(text.slice(often.end, count.start));
    if (isCounted(before, mark)) return [];
    return next && isCounted(mark, next)
      ? { ...mark, end: next.end, text: text.slice(mark.start, next.end) }
      : mark;
  });

/** "6 km with 3 km at tempo" */
const ONLY_WITH = /^(?:with|w\/|con)$/i;
const isWay = (mark: Mark | undefined): boolean => mark?.tag === 'distance' || mark?.tag === 'time';
const TEST = /^tests?\s+(?:your\s+)?(?:new\s+)?(?:1\s?rm|max)/i;
/** "Under 55 minutes" is somebody's goal, and "the fast 400s" are run. */
const TOO_LONG = /^\D*(?:1[6-9]|[2-9]\d)\s*min|^[3-9]\d\ds$/i;
const isCarry = ({ tag, text }: Mark) =>
  tag === 'exercise' && /farmer|carry|suitcase|paseo\s+del/i.test(text);
const CHANGED = /\d.*\s(?:less|more|lighter|heavier|menos|m[aá]s)$/iu;
const ONLY_HOW = /^(?:an?|another|some|un|una)\s+(?:easy|light|gentle|quick|short|nice|suave|corto)$/i;
const NO_REST =
  /(?:(?:should|will)\s+take|takes|take(?=\s+you)|lasts?|stretch\p{L}*|dura|tarda\p{L}*|estira\p{L}*)\s+(?:you\s+)?(?:(?:about|around|for|unos|durante)\s+)?$/iu;
const FILMED =
  /(?<!\p{L})(?:v[ií]deos?|clips?|films?)\s+(?:of|de|del)\s+(?:(?:the|your|tus?|el|la|los|las)\s+)?$/iu;
const IS_PACE = /^\d{1,2}:\d\d(?:\s*[-–]\s*\d{1,2}:\d\d)?$/;
const WHICH_BAND =
  /(?<!\p{L})(?:yellow|red|green|blue|black|purple|orange|grey|gray|long|short|thick(?:er)?|thin(?:ner)?|light(?:er)?|heav(?:y|ier)|strong(?:er)?)$/iu;
const IS_BAND = /^(?:(?:resistance|mini|loop)[\s-]*)?(?:bands?|gomas?|bandas?)$/i;

const SHARE = /\d+(?:[.,]\d+)?\s*%/g;
const isOnlyShare = (said: string): boolean =>
  said.search(SHARE) >= 0 && !/\d/.test(said.replaceAll(SHARE, '').replaceAll(/\d\s?rm/gi, ''));

const OWN_WEIGHT =
  /(?<!\p{L})(?:I['’]?m\s+(?:at|on|doing|using)|I\s+(?:do|use|lift)|yo\s+(?:hago|uso|levanto|voy\s+con))\s+$/iu;
const STARTS_WITH =
  /(?<!\p{L})(?:start|begin|empieza|comienza)\s+(?:with|at|on|from|con|en)\s+(?:the\s+|las?\s+)?$/iu;
/** "I'm at 60 kg, start with 40": who writes lifts more than who reads. */
function noteOwnWeight(mark: Mark, behind: readonly Mark[], text: string): Mark {
  const own = mark.tag === 'load' ? OWN_WEIGHT.exec(text.slice(0, mark.start)) : null;
  const isOther = behind.some(({ tag, start }) => tag === 'load' && STARTS_WITH.test(text.slice(0, start)));
  return own && isOther
    ? { ...mark, tag: 'note', start: own.index, text: text.slice(own.index, mark.end) }
    : mark;
}

/** "20 minutes and you're done" below a circuit is how long all of it takes. */
const WHOLE_TIME =
  /^\W*(?:\p{L}+\s+)?\d+\s*min\p{L}*\W+(?:(?:and|y)\s+)?(?:(?:you|it|that)(?:['’]re|['’]s|\s+are|\s+is)\s+)?(?:done|it|listo\p{L}*|ya\s+est[aá]|(?:in|en)\s+total|total)\W*$/iu;
const isWholeTime = ({ role, text, marks }: MarkedLine): boolean =>
  role === 'work' && WHOLE_TIME.test(text) && !marks.some(({ tag }) => tag === 'exercise');

/** What can't be meant, whatever it looks like: "10 swings" counts the swings, and "2 x 10 kg" are two weights. */
export function repairMarks(written: MarkedLine, below?: MarkedLine): MarkedLine {
  const { text, marks } = written;
  const marked: MarkedLine = {
    ...written,
    role:
      isOfEachSession(written) || isSchedule(written)
        ? 'rule'
        : isOfLastDay(written) || isWholeTime(written)
          ? 'talk'
          : written.role,
    marks: partUnits(joinUnits(marks, text), text).map((mark, at, all) =>
      withUnit(mark, all[at - 1], all[at + 1], text),
    ),
  };
  const asked = isAsked(marked) ? { ...marked, role: 'work' as const } : marked;
  const told = asked.role === 'work' ? joinHowTo(joinParts(asked)) : asked;
  const isDone = ['work', 'more', 'part'].includes(told.role);
  const reread = isDone
    ? told.marks.flatMap((mark, index) => rereadMark(mark, told.marks[index + 1], told.text))
    : // "Thu: work up to a heavy single, around 95%"
      told.role === 'day' && told.marks.some(({ tag }) => tag === 'load')
      ? told.marks.flatMap(partHeavy)
      : told.marks;
  const parted = reread.flatMap((said) => {
    // "10 min easy + 6x400 m + 5 min easy" has three parts.
    const ahead = told.text.slice(0, said.start);
    const isPart = said.tag === 'rest' && (/^[^(]*\+[^(]*\+\s*$/.test(ahead) || ENDS_WITH.test(ahead));
    const mark = isPart ? { ...said, tag: 'time' as const } : said;
    if (areSteps(mark, ahead)) return { ...mark, tag: 'note' as const };
    const pair = partPair(mark);
    // "@ 3010" is how slowly one moves.
    const isTempo = mark.tag === 'load' && /^\d{4}$/.test(mark.text);
    // "The last week 10% less"
    const isChange = ['rule', 'week'].includes(told.role) && mark.tag === 'load' && CHANGED.test(mark.text);
    if (isChange) return { ...mark, tag: 'step' as const };
    return pair.length > 0 ? pair : isTempo ? { ...mark, tag: 'tempo' as const } : mark;
  });
  // "All in lbs, 2 min between squats" is about the rest alone.
  const isUnit = (mark?: Mark) =>
    marked.role === 'rule' &&
    ((mark?.tag === 'load' && !/\d|bar/i.test(mark.text)) ||
      (mark?.tag === 'rest' && /^un\s+par$/i.test(mark.text)));
  const meant = parted
    .filter((mark, place) => !isUnit(mark) && !(mark.tag === 'of' && isUnit(parted[place + 1])))
    .filter((mark, place) => !(mark.tag === 'note' && ONLY_WITH.test(mark.text) && isWay(parted[place + 1])))
    // "Should take you 20-25 min" and "stretch for 5 min" are no rests.
    .filter(
      ({ tag, text: said, start }) =>
        !(
          tag === 'rest' &&
          (NO_REST.test(text.slice(0, start)) ||
            (TOO_LONG.test(said) && !/(?:rest|descans\p{L}*)\W*$/iu.test(text.slice(0, start))))
        ),
    )
    // "Off the maxes that we tested on Saturday (squat 140, bench 100)"
    .filter(({ tag }, _place, all) => !(tag === 'day' && all.filter((one) => one.tag === 'best').length > 1))
    // "Farmer's walk 3x30 m, 20s" is with a pair of 20 kg.
    .map((mark, _place, all) =>
      mark.tag === 'rest' &&
      /^\d{1,2}s$/.test(mark.text) &&
      !OF_REST.test(text.slice(0, mark.start)) &&
      all.some(isCarry) &&
      !all.some(({ tag }) => tag === 'load')
        ? { ...mark, tag: 'load' as const }
        : mark,
    )
    // "90 s between sets, and send me a video of the squat" is no rest for squats alone.
    .filter(({ tag, start }) => !((tag === 'exercise' || tag === 'of') && FILMED.test(text.slice(0, start))))
    // "Or an easy 30 min on the bike"
    .filter(({ tag, text: said }) => !(tag === 'exercise' && ONLY_HOW.test(said)))
    // "5/3/1" is how many repetitions, and "90% of your real max" a share of it: neither is anybody's maximum.
    .filter(({ tag, text: said }) => !(tag === 'best' && (/^\d\/\d\/\d$/.test(said) || isOnlyShare(said))))
    .map((mark, place, all) => noteOwnWeight(mark, all.slice(place + 1), text))
    // "40 min easy (5:45-6:00)"
    .map((mark, place, all) =>
      IS_PACE.test(mark.text) && all.slice(0, place).some(isWay) && ['time', 'reps'].includes(mark.tag)
        ? { ...mark, tag: 'note' as const }
        : mark,
    )
    // "With the yellow" and "band" are one.
    .reduce<Mark[]>((done, mark) => {
      const before = done.at(-1);
      const isWhich =
        before &&
        IS_BAND.test(mark.text) &&
        WHICH_BAND.test(before.text) &&
        !text.slice(before.end, mark.start).trim();
      return isWhich
        ? [...done.slice(0, -1), { ...before, end: mark.end, text: text.slice(before.start, mark.end) }]
        : [...done, mark];
    }, [])
    // "Clamshells with the yellow band"
    .map((mark, place, all) =>
      mark.tag === 'exercise' &&
      IS_BAND.test(mark.text) &&
      all.slice(0, place).some(({ tag }) => tag === 'exercise')
        ? { ...mark, tag: 'note' as const }
        : mark,
    );
  const isToldBelow = below?.role === 'more' && below.marks.some(({ tag }) => AIMS.includes(tag));
  // "Squat: test 1RM"
  const isTest = meant.some(({ tag, text }) => tag === 'exercise' && TEST.test(text));
  if (marked.role === 'work' && isTest && meant[0]?.tag === 'title' && meant.length === 2)
    return {
      ...marked,
      marks: meant.map((mark, place) => ({ ...mark, tag: place === 0 ? 'exercise' : 'step' })),
    };
  const placed = [addSides, weighAlike, lastUntil, countBehind].reduce<readonly Mark[]>(
    (held, repair) => repair({ ...marked, marks: held }),
    meant,
  );
  return compareMarks({ ...marked, marks: joinLists(marked.text, leadWithRounds(placed)) }, isToldBelow);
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
