/*
 * Puts warm-ups, cool-downs and other work said of whole sessions into the entries of the days. A
 * line that passes isFrame is trimmed by toFrame; frameSessions then finds the days it means, has
 * partFrame cut it into pieces for the start, the end or both, and lets frameDay read and place
 * them. Days are changed in place and must hold their entries by then, as an empty one is skipped.
 * Lines that found no place are handed back.
 */
import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import { numbered, restOf, withRest } from '../../work/entries.ts';
import { isAim, partWork } from '../../work/partWork.ts';
import { readWork } from '../../work/readWork.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { addEntry, isWalk, nameLast } from '../addEntry.ts';
import { isExcepted, readWeekdays, readWeeks } from '../heads.ts';
import { inGroup } from '../telling/inGroup.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { openGroup } from '../telling/readGroup.ts';
import { isRepeated, isRun } from './runKinds.ts';
import { shareTime } from '../shareTime.ts';
import { nameStretch } from '../telling/tellWork.ts';
import type { Group, PlanEntry, PlanLine, PlanRules } from '../Told.ts';
import { LAST_WALK } from './writeOutWalks.ts';

/**
 * "Either side" stands here and in the pattern for the end, which puts the work at both. "First"
 * counts just before certain words, a comma or the end of the line, so "the first 5 min" is no
 * start.
 */
const AT_START =
  /either\s+side|start|begin|first(?=\W*$|,|\s+(?:to|and|both|each|every)\s)|before|warm|prior|antes|empie|empez|comien|comenz|inici|principio|calent|calient/i;
const AT_END =
  /either\s+side|after|finish|(?<!\p{L})end|cool|stretch|despu[eé]s|acab|termin|final|suelt|solt|enfr|estir/iu;
/** "Start and finish with 5 minutes slowly" */
const BEGINS = /^\W*(?:always\s+|siempre\s+)?(?:start|begin|finish|end|empieza|termina|acaba)\s/i;
const WARM_UP = /warm|calent|calient|cool|enfr|suelt|solt/i;
const OF_RUNS =
  /(?:before|after|each|every|antes|despu[eé]s|cada)\s[^.]*(?<!\p{L})(?:runs?|running|jog(?:ging)?|carreras?|rodajes?|correr)(?!\p{L})/iu;
const AROUND =
  /(?<!\p{L})(?:before|after|antes\s+de|despu[eé]s\s+de)\s+(?:(?:the|each|every|all|your|las?|los|cada|tus?)\s+)*$/iu;
/** "Andando rápido antes y después" */
const WHEN = /\s*(?<!\p{L})(?:before|after|antes|despu[eé]s|first)(?!\p{L}).*$/iu;
const REPEATS_HEAD = /^\W*(?:intervals?|repeats|speed|series|intervalos)[^:]*:/iu;
/**
 * A heading such as "Intervals:" at the start of a line is enough to limit it to days with
 * repeats.
 */
const OF_REPEATS = new RegExp(
  String.raw`(?:before|after|antes|despu[eé]s)\s[^.]*(?:interval|repeats|series|track|pista)|(?:on|for)\s[^.]*(?:interval|turbo)\p{L}*\s+(?:days?|sessions?|rides?)|los\s+d[ií]as\s+de\s+series|${REPEATS_HEAD.source}`,
  'iu',
);
const SPANISH = /(?<!\p{L})(?:de|con|cada|antes|siempre)(?!\p{L})/iu;

/** "Walk 5 min before and after every run" and "warm up for 15 minutes before Tuesday's intervals" */
export function isFrame(line: PlanLine): boolean {
  // A frame needs an amount, a name or warm-up word, and a place. Sets count as an amount just
  // behind an opening "start" or "finish", and "as before" is taken out first because its "before"
  // would pass for a place.
  return (
    line.role === 'rule' &&
    (hasTag(line, 'time', 'distance', 'reps') || (hasTag(line, 'sets') && BEGINS.test(line.text))) &&
    !hasTag(line, 'step', 'same') &&
    (hasTag(line, 'exercise') || WARM_UP.test(listWarmUps(line).join(' ')) || BEGINS.test(line.text)) &&
    (AT_START.test(line.text.replace(AS_BEFORE, ' ')) || AT_END.test(line.text))
  );
}
/** "The rest as before" */
const AS_BEFORE = /(?<!\p{L})(?:as|like|than|igual\s+que|como)\s+(?:before|antes)(?!\p{L})/iu;
/** "For beginners - 3 runs a week, always start with a 5 min walk" */
const ALWAYS = /(?<=[,;–-]\s+)(?:always|siempre)\s/iu;
const REPEATS = /^\W*(?:the\s+|las?\s+|los\s+)?(?:intervals?|repeats|speed|series|intervalos)(?!\p{L})/iu;

/** What is said around sessions. Behind "intervals at 5k pace" it is said of these. */
export const toFrame = (line: PlanLine, above: PlanLine | undefined): PlanRules['frames'][number] => ({
  ...cutLine(line, ALWAYS.exec(line.text)?.index ?? 0),
  isOfRepeats: line.isFurther === true && REPEATS.test(above?.text ?? ''),
});

const listWarmUps = (line: PlanLine) => [...listTexts(line, 'title'), ...listTexts(line, 'kind')];

/** "Intervals: 10 min jog before and after" below the last week is for all of them. */
export const isOfAllRepeats = ({ text }: PlanLine): boolean => REPEATS_HEAD.test(text);

/**
 * Both flags may be set, and the piece is then done at both ends.
 */
interface Around {
  marks: readonly Mark[];
  isFirst: boolean;
  isLast: boolean;
}

/** "Walk 5 min first and 5 min at the end" names the walk once. */
function nameTwice(marks: readonly Mark[]): readonly Mark[] {
  const [name, ...names] = marks.filter(({ tag }) => tag === 'exercise');
  const [, second, ...others] = marks.filter(({ tag }) => tag === 'time');
  // Needs exactly one name and two times; with more of either it is unclear which belongs
  // together.
  if (!name || !second || names.length + others.length > 0) return marks;
  // "Brisk walking" before may be slow behind.
  const text = name.text.replace(/^brisk\s+/i, '');
  // The repeated name has no width and sits where the second time starts, so the offsets of the
  // other marks still fit the text.
  const again = { ...name, text, start: second.start, end: second.start };
  return marks.flatMap((mark) => (mark === second ? [again, second] : mark));
}

/** "Stretch your calves" is one exercise. */
const joinStretches = (text: string, marks: readonly Mark[]): Mark[] =>
  marks.flatMap((mark, index): Mark[] => {
    const isStretched = (one?: Mark, other?: Mark) =>
      one?.tag === 'exercise' &&
      other?.tag === 'exercise' &&
      /^(?:stretch|estira\p{L}*)$/iu.test(one.text) &&
      /^\s+(?:(?:your|the|los|las|el|la)\s+)?$/iu.test(text.slice(one.end, other.start));
    const next = marks[index + 1];
    // The second half of a pair is dropped here because the mark before it has grown to cover
    // both.
    if (isStretched(marks[index - 1], mark)) return [];
    return next && isStretched(mark, next)
      ? [{ ...mark, end: next.end, text: text.slice(mark.start, next.end) }]
      : [mark];
  });

const PARTS =
  /(?<!\p{L})(?:al\s+(?:acabar|terminar|final)|at\s+the\s+end|after(?:wards)?|(?:to|then)\s+finish|before(?=\W*[,;])|antes(?=\W*[,;]))(?!\p{L})/iu;
/** "Walk 5 min to warm up" names what is done and what for. */
const WHAT_FOR = /(?<!\p{L})(?:to|as\s+an?|for\s+an?|para|de)\s+$/iu;

/** "Walk 10 min before and stretch 5 min after each run" are two. */
function partFrame({ text, marks: written }: PlanLine, isOfAll: boolean): Around[] {
  const marks = nameTwice(joinStretches(text, written));
  const named = marks.flatMap((mark): Mark[] => {
    if (['day', 'week', 'often', 'of'].includes(mark.tag)) return [];
    // One character beyond the mark is taken along, as the pattern needs the colon in
    // "Intervals:".
    if (mark.tag === 'exercise' && REPEATS_HEAD.test(text.slice(0, mark.end + 1))) return [];
    // "10 min jog + drills"
    if (mark.tag === 'exercise' && isPartOfSession(mark.text, false)) return [{ ...mark, tag: 'note' }];
    // "Warm up 10 min before the intervals"
    if (mark.tag === 'exercise' && AROUND.test(text.slice(0, mark.start))) return [];
    if (mark.tag === 'note') return [{ ...mark, text: mark.text.replace(WHEN, '') }];
    if (mark.tag !== 'title' && mark.tag !== 'kind') return [mark];
    // In "walk 5 min to warm up" the walk is the work and the warm-up its purpose, so that mark
    // goes. A comma or "and" before a later exercise, as in "warm up, then squats", keeps the
    // warm-up as an exercise of its own.
    const isNamedAhead = marks.some(({ tag, end }) => tag === 'exercise' && end <= mark.start);
    if (isNamedAhead && WHAT_FOR.test(text.slice(0, mark.start))) return [];
    // "Warm up for 5 minutes on the bike" names what is done.
    const next = marks.find(({ tag, start }) => tag === 'exercise' && start > mark.start);
    const isNamed = next && !/[,;]|(?<!\p{L})(?:and|y)(?!\p{L})/iu.test(text.slice(mark.end, next.start));
    return isNamed ? [] : [{ ...mark, tag: 'exercise' }];
  });
  const choices = named.filter(({ tag }) => tag === 'or');
  const names = named.filter(({ tag }) => tag === 'exercise');
  // "5 min walking to warm up, and stretch at the end" stretches as long as one likes.
  const isParted = names.some(
    (name, index) => index > 0 && PARTS.test(text.slice(names[index - 1]?.end, name.start)),
  );
  const pieces = partWork({ text, marks: named }, isOfAll && !isParted).map(({ names, said }) => {
    const [first, last] = [names[0]?.start ?? 0, names.at(-1)?.start ?? 0];
    // Puts each "or" back between the names it divides; one outside the first and last name of a
    // piece is left out.
    const own = choices.filter(({ start }) => start > first && start < last);
    return [...names, ...own, ...said].toSorted((a, b) => a.start - b.start);
  });
  // Finds where the words of a piece begin: behind the last comma or "and" that follows the piece
  // before. In "walk 10 min before and stretch 5 min after", the text between "10 min" and
  // "stretch" is cut behind "and", so "before" stays with the walk and "after" goes with the
  // stretch.
  const starts = pieces.map((piece, index) => {
    const [start, before] = [piece[0]?.start ?? 0, pieces[index - 1]?.at(-1)?.end ?? 0];
    const cut = /.*(?:[,;]|\s(?:and|then|y|luego)\s)/iu.exec(text.slice(before, start));
    return index > 0 ? before + (cut?.[0].length ?? 0) : 0;
  });
  let before = text;
  return pieces.map((piece, index) => {
    // "Warm up and cool down 10 min"
    const name = piece.find(({ tag }) => tag === 'exercise')?.text ?? '';
    // Among several pieces, a name such as "warm up" or "cool down" tells the place better than
    // the text around it, which may hold both.
    const isNamed = pieces.length > 1 && WARM_UP.test(name);
    const own = isNamed ? name : text.slice(starts[index], starts[index + 1]);
    // A piece with no word of place falls back on the whole line, or, once the work is parted, on
    // the words that placed the piece before it.
    const said = AT_START.test(own) || AT_END.test(own) ? own : before;
    if (isParted) before = said;
    // Work with no word for the start goes to the end.
    return { marks: piece, isFirst: AT_START.test(said), isLast: AT_END.test(said) || !AT_START.test(said) };
  });
}

/** "20 min cardio after weights except legs" */
const EXCEPT =
  /\s*(?<!\p{L})(?:except|apart\s+from|but\s+not|not|menos|salvo|excepto)\s+(?:(?:for|on|after|the|en|el|los|la|las|de|d[ií]as?)\s+)*(\p{L}{3,}?)s?(?:\s+days?)?\W*$/iu;

function isMeant(line: PlanRules['frames'][number], { entries, weekday, head }: PlanDay): boolean {
  // "Except legs" yields "leg", without the plural, so that it is found in a title such as "Leg
  // day". A weekday can be left out the same way.
  const [, left = ''] = EXCEPT.exec(line.text) ?? [];
  const isLeft = weekday && readWeekdays(left).includes(weekday);
  if (left && (isLeft || head.title.toLowerCase().includes(left.toLowerCase()))) return false;
  // With an exception, a marked day may be the one left out, so the marks must not narrow the line
  // to it.
  const weekdays = left ? [] : listTexts(line, 'day').flatMap(readWeekdays);
  // A day without a weekday is not ruled out by the weekdays a line names.
  if (entries.length === 0 || (weekdays.length > 0 && weekday && !weekdays.includes(weekday))) return false;
  const runs = entries.filter(isMoved);
  if (line.isOfRepeats || OF_REPEATS.test(line.text)) return runs.some(isRepeated);
  return !OF_RUNS.test(line.text) || entries.some(isRun);
}
/**
 * The whole name must match, so "running drills" does not count. These names also decide how an
 * unnamed warm-up is done.
 */
const isMoved = ({ exerciseName }: PlanEntry) =>
  /^(?:run|running|jog|jogging|bike|stationary bike|cycling|ride|swim|swimming|rowing|rowing machine)$/i.test(
    exerciseName ?? '',
  );

/** Begins and ends sessions with what is said of each of them. Lines that change nothing are told. */
export function frameSessions(
  weeks: readonly PlanWeek[],
  frames: PlanRules['frames'],
  reading: Reading,
  isExercise: IsExercise,
): PlanLine[] {
  return frames.filter((line) => {
    const [week] = line.marks.filter(({ tag }) => tag === 'week');
    const named = week && readWeeks(week.text)?.(weeks.length);
    const isLeftOut = isExcepted(line.text, week?.start);
    // Weeks the line is limited to come first. Then named weeks are kept, or, if they are the
    // exception, dropped while the others stay.
    const days = weeks
      .filter(({ number }) => line.weeks?.(weeks.length).includes(number) ?? true)
      .filter(({ number }) => !named || named.includes(number) !== isLeftOut)
      .flatMap((one) => one.days.filter((day) => isMeant(line, day)));
    const total = readTotal(line);
    // The total goes into the group's name instead, so no single exercise gets it. The text is cut
    // ahead of "except", or what is left out could be read as work.
    const told = cutLine(
      { ...line, marks: line.marks.filter((mark) => mark !== total) },
      0,
      EXCEPT.exec(line.text)?.index,
    );
    const { marks, isOfAll } = shareTime(told, reading);
    const parts = partFrame({ ...told, marks: [...marks] }, isOfAll);
    // Each piece for the start is put in front of what is there, so they are placed in reverse:
    // for "walk, then halos" the halos go in first and the walk lands ahead of them. Pieces just
    // for the end are appended in their written order.
    const inOrder = [
      ...parts.filter(({ isFirst }) => isFirst).toReversed(),
      ...parts.filter((part) => !part.isFirst),
    ];
    const name = SPANISH.test(line.text) ? 'Calentamiento' : 'Warm-up';
    const framed = days.filter((day) => {
      // One group per day, shared by the pieces, so that they stand together.
      const group = openGroup('WARMUP', total ? `${name} (${total.text})` : name);
      // All pieces are placed before the results are checked; testing them directly with some()
      // would stop after the first that succeeds.
      return inOrder.map((part) => frameDay(day, told, part, group, reading, isExercise)).some(Boolean);
    });
    return framed.length === 0;
  });
}

/** "5 min warm-up (halos, squats, hip circles)" is how long all of them take. */
function readTotal({ text, marks }: PlanLine): Mark | undefined {
  // Counts as a total just if it is the one amount told, is a time, and a colon or bracket parts
  // it from at least two exercises.
  const [time, ...others] = marks.filter(isAim);
  const exercises = marks.filter(({ tag }) => tag === 'exercise');
  const isListed = exercises.length > 1 && /[:(]/.test(text.slice(time?.end, exercises[0]?.start));
  return time?.tag === 'time' && others.length === 0 && isListed ? time : undefined;
}

function frameDay(
  day: PlanDay,
  { text }: PlanLine,
  { marks, isFirst, isLast }: Around,
  group: Group,
  reading: Reading,
  isExercise: IsExercise,
): boolean {
  const [name] = marks.filter(({ tag }) => tag === 'exercise');
  const isOwnWay = !name || WARM_UP.test(name.text);
  const way = day.entries.find(isMoved) ?? day.entries.find(isWalk);
  // "Warm up 10 min" needs a run, ride or walk in the session to borrow its name from; without one
  // the day stays as it is.
  if (isOwnWay && !way) return false;
  // "Warm up 15 min" is done the way the session is.
  const said = marks.map((mark): Mark => {
    if (mark === name && isOwnWay) return { ...mark, text: way?.exerciseName ?? '' };
    // A bare "15" is taken as minutes.
    return mark.tag === 'time' && /^\d+$/.test(mark.text) ? { ...mark, text: `${mark.text} min` } : mark;
  });
  const own: Mark = { tag: 'exercise', text: way?.exerciseName ?? '', start: 0, end: 0 };
  const [written] = readWork({ text, marks: name ? said : [own, ...said] }, reading, isExercise);
  const read = written && nameStretch(written);
  if (!read?.exerciseName) return false;
  // "Abs at the end of each day, 3x20" rest as all others do.
  const [rest, ...others] = new Set(day.entries.filter(({ group: part }) => !part).map(restOf));
  // The rest is borrowed if the entries outside groups agree on one and the new work has several
  // sets. Runs and the like keep what they were read with.
  const isAlike = rest && others.length === 0 && (read.exerciseData?.length ?? 0) > 1 && !isMoved(read);
  const entry = isAlike ? withRest(read, rest) : read;
  // A warm-up done the way of the session becomes sets of type 'warmup', while named work goes
  // into the shared group.
  const first = isOwnWay
    ? { ...entry, exerciseData: (entry.exerciseData ?? []).map((set) => ({ ...set, setType: 'warmup' })) }
    : inGroup(entry, group);
  const last =
    isWalk(entry) && !isOwnWay
      ? nameLastWalk(entry, group, isFirst || day.entries.some(isWalk))
      : isFirst && isLast && !isOwnWay && !isMoved(entry)
        ? { ...entry, exerciseName: nameLast(entry) }
        : entry;
  // Both ends may come from the same entry, so each gets a copy and a later change to one does not
  // reach the other.
  const entries = [
    ...(isFirst ? [structuredClone(first)] : []),
    ...day.entries,
    ...(isLast ? [structuredClone(last)] : []),
  ];
  // The old entries are already held in the new list, so the day can be emptied and refilled in
  // order through addEntry. Sets are numbered once everything is in.
  day.entries = [];
  for (const one of entries) addEntry(day.entries, one);
  for (const one of day.entries) one.exerciseData = numbered(one.exerciseData ?? []);
  return true;
}

/** Who walks at the end doesn't run then. */
function nameLastWalk(entry: PlanEntry, { name }: Group, isSecond: boolean): PlanEntry {
  // The language is read back from the group name chosen in frameSessions, so a change to
  // "Calentamiento" there must be followed here.
  const isSpanish = /^calent/i.test(name);
  // A walk with none before it that day keeps its own name.
  const walk = isSecond ? LAST_WALK[isSpanish ? 'es' : 'en'] : (entry.exerciseName ?? null);
  return inGroup(
    { ...entry, exerciseName: walk },
    openGroup('COOLDOWN', isSpanish ? 'Vuelta a la calma' : 'Cool-down'),
  );
}
