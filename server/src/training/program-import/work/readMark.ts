/*
 * Each mark found in a written training line changes one shared SetsSoFar, and the mark's tag
 * picks the handler that does it. Handlers fill the open group with sets, reps, way, rest or
 * efforts, and begin a new group when the open one is already taken. Marks have to come in the
 * order of the text, since handlers look at the gap before, at the next mark and at what earlier
 * marks left in held, loop, lastType and toldSide. Words that fit no field are kept as notes.
 * Handlers also pass marks on: takeSets asks takeRepeats first, takeReps may turn to takeEffort,
 * and takeWay, takeKind and takeNote may turn to takeReps.
 */
import type { Tag } from '../marks/tags.ts';
import type { Target } from '../values/WrittenSet.ts';
import { readCount, readEfforts, readReps, readRounds, readTimes, type Reps } from '../values/readAmounts.ts';
import { countStarts, readClock } from '../values/readClock.ts';
import { readRest } from '../values/readRest.ts';
import { readDistances } from '../values/readDistances.ts';
import { isAim } from './partWork.ts';
import { begin, hasAim, type Kind, note, type Place, type SetsSoFar } from './SetsSoFar.ts';
import { HELD, HELD_BEHIND, isHold } from './isHold.ts';
import { leadOf } from './leadOf.ts';
import { ONE_SIDE, takeLoad, THEN } from './takeLoad.ts';

/**
 * Also used by readSets to set hasLast before the first mark is read, so a change here moves both.
 */
export const LAST = /last|[uú]ltim/i;
export const BACK_OFF = /back[\s-]?off|bajada|descarga/i;
/**
 * The first match wins: "last drop set" is a dropset, not "last". "Warm down" ends as "other", and
 * "baja" may have no letter behind it, so "bajada" gets through to BACK_OFF.
 */
const toKind = (text: string): Kind =>
  /warm(?!\s*-?\s*down)|cali?ent/i.test(text)
    ? 'warmup'
    : /drop|strip|descend|baja[sn]?(?!\p{L})/iu.test(text)
      ? 'dropset'
      : BACK_OFF.test(text)
        ? 'backoff'
        : LAST.test(text)
          ? 'last'
          : 'other';

/** "10 slow repetitions" */
const HOW =
  /(?<!\p{L})(?:slow(?:ly)?|gentle|controlled|small|deep|lent[oa]s?|suaves?|controlad[oa]s?)(?!\p{L})/iu;

/** "Downward dog, 5 breaths" */
const BREATHS = /\d\s*(?:deep\s+)?(?:breaths|respiraciones)/i;
/**
 * Tested on the gap before a rep count, hence the anchor at its end.
 */
const IN_SETS_OF = /(?:sets|series)\s+(?:of|de)\W*$/i;
const EASY = /easy|slow|off|float|jog|walk|recover|suave|lent|trot|camina|descans/i;
/**
 * Rounds count forwards when work follows them, and otherwise backwards over the groups already
 * read. "Repeat" or "through" forces the backward reading even when more work follows.
 */
function takeRounds(now: SetsSoFar, { mark, words, next }: Place) {
  const times = readRounds(words, now.reading);
  if (next && isAim(next) && !/repeat|through|repit/i.test(words)) {
    // The bracket is remembered because takeRest may later store a rest as the pause of a
    // bracketed loop.
    now.loop = { times, isInBrackets: now.text.slice(mark.end, next.start).includes('(') };
    begin(now);
  } else if (times > 1) {
    // "3 min fast / 2 min slow x 4": what is counted itself isn't done over again.
    const again = { times };
    // "10 min easy, then 30 s fast, 30 s slow, 8 times"
    const last = now.groups.slice(
      Math.max(
        0,
        now.groups.findLastIndex(({ isBehind }) => isBehind),
      ),
    );
    // In the example above the part from "then" on has two groups, so the 10 easy minutes stay out
    // of the 8 rounds. A lone group without rest isn't taken for a part, and then the groups
    // before it are repeated too.
    const isPart = last.length > 1 || last.some(({ rest }) => rest);
    // A group with its own sets is passed over, and a loop given earlier stays.
    for (const group of isPart ? last : now.groups) if (group.sets === undefined) group.loop ??= again;
  }
}

/** "3 sets of 5 x 300 m", "3 x (4 x 300 m)" and "1 min on / 1 min off x 10, 10 min easy" */
function takeRepeats(now: SetsSoFar, { mark, words, next, gap }: Place): boolean {
  const times = readCount(words, now.reading) ?? 1;
  const isOfSets =
    next?.tag === 'sets' &&
    !hasAim(now.open) &&
    /^\s*(?:of|de|x|×)\s*\(?\s*$/i.test(now.text.slice(mark.end, next.start));
  // "3 sets of (600 m, 400 m, 200 m)" are run one after the other.
  const list = /^\s*(?:of|de|x|×)\s*\(([^)]*)\)/iu.exec(now.text.slice(mark.end))?.[1] ?? '';
  if (next?.tag === 'distance' && !hasAim(now.open) && list.includes(',')) {
    now.loop = { times, isInBrackets: true };
    begin(now);
    // The group and now.loop share one object, so a pause that takeRest writes later counts for
    // both.
    now.open.loop = now.loop;
    return true;
  }
  // The count stands behind its work, as in "1 km x 5": a way is open, it has no sets yet, and the
  // gap ends in a times sign.
  const isBehind = now.open.way !== undefined && now.open.sets === undefined && /[x×]\s*$/i.test(gap);
  if (isOfSets) {
    now.loop = { times, isOfSets };
    begin(now);
    now.open.loop = now.loop;
  } else if (isBehind) {
    const before = now.groups.at(-2);
    // "3 min hard 2 min easy x 5"
    now.open.isEasy ||= EASY.test(gap);
    // For "3 min hard 2 min easy x 5" both groups get one loop of 5, so hard and easy take turns.
    // Without a free, hard group before an easy one, the 5 becomes the sets of the open group
    // alone.
    const isPair = now.open.isEasy && before?.way && !before.isEasy && !before.sets && !before.loop;
    if (isPair) before.loop = now.open.loop = { times };
    else now.open.sets = times;
  }
  // True means that the mark is used up, and takeSets stops there.
  return isOfSets || isBehind;
}

const ALL_OUT = /(?<!\p{L})(?:all[\s-]+out|max\p{L}*)\s+sets?(?!\p{L})/iu;

function takeSets(now: SetsSoFar, place: Place) {
  if (takeRepeats(now, place)) return;
  const { index, mark, words, next } = place;
  // Tells whether the count belongs to what comes next. In "10 push-ups, 3 sets" nothing follows,
  // so the 3 goes to the push-ups instead of beginning a group.
  const isFurther = next && next.tag !== 'sets' && (isAim(next) || toKind(next.text) === 'backoff');
  const counted = now.said[index + 1];
  // "1 warm-up set, 4x6"
  const isWarm = now.held === 'warmup' && now.open.sets !== undefined && !hasAim(now.open);
  if (isWarm) now.held = undefined;
  // "3x5, 2 sets if you're tired"
  if (hasAim(now.open) && now.open.sets !== undefined && !next && counted?.tag === 'note') {
    // The extra sets are kept as words, so the count stays at 3.
    note(now, now.text.slice(mark.start, counted.end));
    return;
  }
  if (now.open.sets !== undefined || (hasAim(now.open) && isFurther)) begin(now);
  // "Warm up 2 km, 5x1000 m"
  if (now.held === 'warmup' && now.groups.some(({ way }) => way)) {
    now.held = undefined;
    // The open group may carry the warm-up kind already, so clearing held alone wouldn't be
    // enough.
    delete now.open.kind;
  }
  const count = readCount(words, now.reading);
  // "Ladder 1-2-3 x 3" is climbed three times.
  const [first, second] = now.open.reps?.each ?? [];
  if (count && first === 1 && second === 2) {
    // A loop repeats the whole climb, where a number of sets would be read against the single
    // rungs.
    now.open.loop = { times: count };
    return;
  }
  // "One all-out set"
  if (ALL_OUT.test(words) && next?.tag !== 'reps') now.open.reps = readReps('max');
  // "More" adds one: "2 more sets" gives 3. A count that is missing or zero leaves the sets as
  // they were.
  if (count) now.open.sets = count + Number(/(?<!\p{L})(?:more|m[aá]s)(?!\p{L})/iu.test(words));
}

/** "To near failure" and "max minus 2" */
const NEARLY = /(?<!\p{L})(?:near|close|almost|casi|max\p{L}*\s*(?:minus|less|menos|[-–−])\s*\d)(?!\p{L})/iu;
/** "Tempo squats 3-1-3" */
const IS_TEMPO = /^\d-\d-\d(?:-\d)?$/;
const TIMES = /^[^,;]*(?<!\p{L})[x×]\s*$/iu;

/**
 * A rep mark is first tried as something else: an effort, a tempo, the end of a note, a number of
 * sets or a share of known reps. What passes these tests becomes the reps of a group, so a new
 * special case has to return before that point.
 */
function takeReps(now: SetsSoFar, place: Place) {
  const { index, mark, words, gap } = place;
  const reps = readReps(words);
  if (NEARLY.test(words)) {
    takeEffort(now, { ...place, words: words.replace(/^(?:to|al?)\s+/i, '') });
    return;
  }
  // Without the word "tempo" somewhere in the text, "3-1-3" is read on as reps.
  if (IS_TEMPO.test(words) && /tempo/i.test(now.text)) {
    now.tempo = words;
    return;
  }
  // "5-5-3-3-1, build to a heavy single" is said whole.
  const before = now.said[index - 1];
  // takeNote has put the whole clause in a note, and reading its reps again would begin a group
  // that nobody asked for.
  if (hasAim(now.open) && before?.tag === 'note' && UP_TO.test(before.text)) return;
  const count = reps.each[0];
  // "10 push-ups x 2"
  const isTimes = now.open.reps && !now.open.loads && !now.isLoadFirst && TIMES.test(gap);
  // The open 10 stays as reps and the 2 becomes sets. The number check keeps "to failure" and "+"
  // from being taken for a count.
  if (isTimes && !now.open.sets && typeof count === 'number') {
    now.open.sets = count;
    return;
  }
  const [manner] = HOW.exec(words) ?? [];
  if (manner) note(now, manner);
  if (BREATHS.test(words)) note(now, words);
  const isOfSide = /,\s*$/.test(gap) && now.said[index + 1]?.tag === 'side';
  // "20 lunges (10 per leg)" and "20 lunges, 10 per leg"
  const known = now.open.reps?.each[0];
  // 20 is twice 10, so the 10 explains the 20 and doesn't replace it. Any other ratio is read on
  // as reps of its own.
  if ((isOfSide || /\(\s*$/.test(gap)) && typeof known === 'number' && known === 2 * Number(reps.each[0])) {
    // "12 lunges (6 each leg)": the side is told with it.
    const side = now.said[index + 1];
    // takeSide skips this very mark later, or the side would be noted twice.
    if (side?.tag === 'side') now.toldSide = side;
    note(now, side?.tag === 'side' ? now.text.slice(mark.start, side.end) : words);
    return;
  }
  const total = now.open.reps?.each[0];
  if (IN_SETS_OF.test(gap) && typeof total === 'number' && typeof reps.each[0] === 'number') {
    // 30 in all, in sets of 10, makes 3 sets. 5 in sets of 20 would round to 0, so one set is the
    // least.
    now.open.sets = Math.max(1, Math.round(total / reps.each[0]));
    now.open.reps = reps;
    return;
  }
  // "3 sets: 15, 15 and the last one to failure"
  const listed = now.open.reps?.each ?? [];
  // Two listed counts and 3 sets leave just the last place open, which null fills as "to failure".
  if (now.hasLast && reps.each[0] === null && listed.length > 1 && listed.length + 1 === now.open.sets) {
    now.open.reps = { each: [...listed, null] };
    return;
  }
  // Here failure concerns the last set alone, and endSets puts the type on it after expanding. A
  // dropset, or a weight still waiting for its reps, takes the failure as its own reps below.
  if (
    now.hasLast &&
    reps.each[0] === null &&
    (hasAim(now.open) || !now.open.loads) &&
    now.open.kind !== 'dropset'
  ) {
    now.lastType = 'failure';
    return;
  }
  if (hasAim(now.open)) begin(now);
  now.open.reps = asSpan(reps, now.open.sets);
  if (reps.isEachSide || /\dea$/i.test(words)) note(now, 'Each side');
  if (reps.each[0] === '+') note(now, words);
}

/** "20 steps" are counted, and the 8000 of a day aren't. */
const STEPS = /^\D*\d{1,3}(?:\s*[-–]\s*\d+)?\s+(?:\p{L}+\s+)?(?:steps?|pasos?)(?!\p{L})/iu;

function takeWay(now: SetsSoFar, place: Place) {
  const { index, mark, words, gap } = place;
  const { tag } = mark;
  if (tag === 'distance' && STEPS.test(words)) {
    takeReps(now, place);
    return;
  }
  // "Press into the towel 5 seconds, 10 times"
  const isOfNote = now.said[index - 1]?.tag === 'note' && !/[,.;:)·]/.test(gap);
  // A note that runs straight into the time, with no sign between, takes the time as its own.
  const isOfReps = now.hasReps && tag === 'time';
  const [held] = (isOfReps && HELD.exec(now.text.slice(0, mark.start))) || [];
  // "10 squeezes of 5 seconds"
  const isOfEach = isOfReps && /^\s*(?:of|de)\s*$/i.test(gap);
  const isPressed = isOfReps && isHold(now.text, mark);
  const lead = isOfEach ? `${now.said[index - 1]?.text}${gap}` : isPressed ? gap.trimStart() : undefined;
  // An empty string still means a hold, noted with the time alone. Just undefined lets the time
  // become a way, so the check below mustn't test for truthiness.
  const holds = held ?? (isOfReps && isOfNote ? '' : lead);
  const [behind] = (isOfReps && HELD_BEHIND.exec(now.text.slice(mark.end))) || [];
  if (holds !== undefined || behind) {
    note(now, `${holds ?? ''}${words}${behind ?? ''}`);
    return;
  }
  if (hasAim(now.open)) {
    begin(now);
    // takeRounds looks for this mark to repeat what comes after "then" and not what came before.
    if (THEN.test(gap)) now.open.isBehind = true;
  }
  const way =
    tag === 'time'
      ? readTimes(words).map((DURATION): Target => ({ DURATION }))
      : readDistances(words, now.reading, now.open.sets !== undefined);
  if (way.length > 0) now.open.way = way;
  // An amount that can't be read survives in words, and one with a slash between figures is noted
  // beside its way.
  if (way.length === 0 || /\d\/\d/.test(words)) note(now, words);
}

function takeEffort(now: SetsSoFar, { words }: Place) {
  // One group holds one effort, so a second one starts the next group.
  if (now.open.efforts) begin(now);
  now.open.efforts = readEfforts(words);
  if (now.open.efforts.length === 0 || !/\d/.test(words)) note(now, words);
}

const IN_MOTION =
  /(?<!\p{L})(?:jog|walk|trot|camina|float|spin|eas[yi]|slow|gentl|suave|lent[oa]|tranquil)\p{L}*|\d\s*w(?!\p{L})/iu;

const BETWEEN_SETS = /^[^,.;\d]*(?<!\p{L})(?:sets|series)(?!\p{L})/iu;

function takeRest(now: SetsSoFar, { mark, words }: Place) {
  const [seconds] = readRest(words);
  // "3 sets of 5 x 300 m, 60 s between reps and 4 min between sets"
  const loop = now.groups.findLast((group) => group.loop)?.loop;
  // In the example the 60 s fill the rest of the open group, so the 4 min that follow become the
  // pause of the loop. A rest followed by "sets" goes there directly.
  const isOfLoop = now.open.rest !== undefined || BETWEEN_SETS.test(now.text.slice(mark.end));
  if (seconds && loop && (loop.isOfSets ?? loop.isInBrackets) && isOfLoop) {
    loop.pause = seconds;
    return;
  }
  // A rest of zero, or one that can't be read, doesn't touch what the group has.
  if (seconds) now.open.rest = seconds;
  // "90 s jog", "4 min spin at 100 W"
  const saysMore = seconds ? IN_MOTION.test(words) : !/^(?:no|sin|0|rest|descanso)$/i.test(words);
  if (saysMore) note(now, words);
}

/** "Build up to a heavy set" */
const BUILD_UP = /(?<!\p{L})(?:build|work|go)\p{L}*\s+up\s+to\s+(?:an?\s+)?$/iu;

/** "One max set" is done as often as somebody can. */
const MAX_SET = /^\W*max(?:imum)?\s+sets?\W*$/iu;

function takeKind(now: SetsSoFar, place: Place) {
  const { index, mark, words, next, gap, isNew } = place;
  if (MAX_SET.test(words) && !now.open.reps) {
    takeReps(now, { ...place, words: 'max' });
    return;
  }
  const kind = toKind(words);
  // "Last" alone changes nothing here, since hasLast was set before the first mark.
  if (kind === 'last' || (now.hasLast && kind === 'dropset')) {
    if (kind === 'dropset') now.lastType = 'dropset';
    if (kind === 'dropset' && next?.tag === 'load' && now.said[index + 2]?.tag === 'reps') {
      // "On the last set drop to 35 kg and go to failure"
      now.lastType = undefined;
      now.held = 'dropset';
      begin(now);
      now.open.kind = 'dropset';
    }
    return;
  }
  // A kind describes what follows while the open group has no aim, or when it opens a clause that
  // runs on to the next mark without a stop. Otherwise it looks back, as in "(warm-ups)".
  const isBefore =
    !hasAim(now.open) || (isNew && next !== undefined && !/[.;)]/.test(now.text.slice(mark.end, next.start)));
  if (isBefore) {
    now.held = kind === 'other' ? undefined : kind;
    if (hasAim(now.open) || now.open.loads) begin(now);
    now.open.kind = kind;
    // As a label, "Warm-up: 2x5, 3x5" keeps both as warm-ups. Without it endSets takes the last of
    // several warm-up groups for the real work.
    now.isLabel ||= gap.includes('(') || /^\s*(?:\p{L}+\s*)?:/u.test(now.text.slice(mark.end));
  } else if (kind === 'warmup') {
    // "60x8, 80x5 (warm-ups)"
    for (const group of now.open.way ? [now.open] : now.groups) group.kind = kind;
  } else if (kind === 'dropset' && now.groups.filter((group) => group.loads).length > 1)
    for (const group of now.groups.slice(1)) group.kind = kind;
  else now.open.kind = kind;
  if (kind === 'other' && !/^(?:top|work)/i.test(words))
    note(now, `${BUILD_UP.exec(gap)?.[0] ?? ''}${words}`);
}

function takeTempo(now: SetsSoFar, { words }: Place) {
  now.tempo = words;
}

/** "Every 2 min for 10 min" begins five sets, and "every minute for 10 min" ten. */
function takeClock(now: SetsSoFar, { words, gap }: Place) {
  // "Every minute, 10 minutes" are two marks.
  const clock = readClock(now.said.flatMap(({ tag, text }) => (tag === 'clock' ? text : [])).join(' '));
  const starts = clock ? countStarts(clock) : 1;
  // Sets that were written out win over counted starts, and a second clock mark can't change the
  // number either.
  if (starts > 1) now.open.sets ??= starts;
  // Who swims 100 m "on 2:00" starts then, and isn't as slow.
  const [on = ''] = /^\d+:\d\d$/.test(words) ? ['on '] : (/(?<!\p{L})on\s+$/iu.exec(gap) ?? []);
  note(now, on + words);
}

/** "Both legs" press together, and "both sides" come one after the other. */
const TOGETHER = /(?<!\p{L})(?:both|two)\s+(?!sides?(?!\p{L}))\p{L}/iu;

function takeSide(now: SetsSoFar, { mark, words }: Place) {
  // Compared by identity, so another mark with the same words is still read.
  if (mark === now.toldSide) return;
  const side = { l: 'Left', r: 'Right' }[words.toLowerCase()];
  if (side) {
    note(now, side);
    return;
  }
  // Words that name a side, limb or direction are kept with a capital, and the rest become one
  // common phrase.
  note(
    now,
    ONE_SIDE.test(words) || TOGETHER.test(words) || /direction|lado|pierna|brazo|mano|cada/i.test(words)
      ? words.replace(/^./, (letter) => letter.toUpperCase())
      : 'Each side',
  );
}

/** "Work up to 90 kg for 3" and "build up to a heavy triple" are said whole, beside their sets. */
const UP_TO =
  /(?:(?:(?:build|work|ramp)(?:ing)?|sub\p{L}*)\s+(?:up\s+)?|^up\s+)(?:to|hasta)(?:\s+(?:an?|un|una)(?:\s+\p{L}+){0,2})?$/iu;
const CLAUSE = /^[^,;.()]+/;

/** "The last one until you can't" */
const UNTIL_FAILURE =
  /(?<!\p{L})(?:until|till|hasta)(?!\p{L}).*(?:can['’]?t|cannot|fail|drop|no\s+pued|fallo)/iu;

const JOINS = /^(?:on|in|at|with|of|for|en|con|de)$/i;
function takeNote(now: SetsSoFar, place: Place) {
  const { mark, words: said, next, isNew } = place;
  const isOpenLoad = now.open.loads !== undefined && !hasAim(now.open);
  // "100 kg until you can't" has a weight but no reps yet, so the words serve as its reps. Without
  // such a weight or a "last" they stay a note.
  if ((now.hasLast || isOpenLoad) && UNTIL_FAILURE.test(said)) {
    takeReps(now, place);
    return;
  }
  // "500 m on the rower"
  if (JOINS.test(said)) return;
  const words = UP_TO.test(said)
    ? (CLAUSE.exec(now.text.slice(mark.start))?.[0].trim() ?? said)
    : leadOf(now, place) + said;
  // The last argument holds when the note opens a clause and an aim follows it with no sign
  // between.
  note(now, words, isNew && next && isAim(next) && !/[,;.)(]/.test(now.text.slice(mark.end, next.start)));
  // takeRepeats needs this to tell the easy half of a pair from the hard one.
  if (now.open.way && EASY.test(words)) now.open.isEasy = true;
}

/** "3 x 12/15" is 12 to 15 in each set. */
function asSpan(reps: Reps, sets = 0): Reps {
  const [low, high] = reps.each;
  // With 3 sets, 12/15 becomes "12-15". With 2 sets each number has a set of its own, and a
  // falling 15/12 stays a list as well.
  const isSpan = reps.each.length === 2 && sets > 2 && Number(low) < Number(high);
  return isSpan ? { ...reps, each: [`${low}-${high}`] } : reps;
}

/**
 * The record is partial, so a new tag without an entry compiles and its marks are silently passed
 * over.
 */
const READERS: Partial<Record<Tag, (now: SetsSoFar, place: Place) => void>> = {
  rounds: takeRounds,
  sets: takeSets,
  reps: takeReps,
  time: takeWay,
  distance: takeWay,
  load: takeLoad,
  effort: takeEffort,
  rest: takeRest,
  kind: takeKind,
  tempo: takeTempo,
  clock: takeClock,
  side: takeSide,
  note: takeNote,
};

/** Adds to the sets what one mark says. */
export const readMark = (now: SetsSoFar, place: Place) => READERS[place.mark.tag]?.(now, place);
