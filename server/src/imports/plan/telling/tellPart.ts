import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { COOL_DOWN, openGroup, readGroup, readPauses, WARM_UP } from './readGroup.ts';
import type { Group, PlanLine } from '../Told.ts';
import { AFTERWARDS, findNext, place, isFollowedByWork, listBelow, type Telling } from './Telling.ts';
import { isBlockOfSets } from './groupOfLine.ts';
import { toTitle } from './openDay.ts';
import { addWork } from './tellWork.ts';
import { repeatAbove } from './repeatAbove.ts';

/** "Stretches (30 s each):" */
const OF_BELOW = /(?<!\p{L})(?:each|cada).*:\s*$/iu;

const CAP = /(?<!\p{L})(?:cap|limit|l[ií]mite|m[aá]ximo)(?!\p{L})/iu;

const TABATA: PlanLine = {
  role: 'part',
  text: '8 x 20 s, 10 s',
  marks: [
    { tag: 'sets', text: '8', start: 0, end: 1 },
    { tag: 'time', text: '20 s', start: 4, end: 8 },
    { tag: 'rest', text: '10 s', start: 10, end: 14 },
  ],
  isApart: false,
  depth: 0,
};

/** "4 rounds" between a circuit and another day, "stretch for 5 min" or "first 5 min on the bike to warm up" */
const isEnd = (next: PlanLine | undefined): boolean =>
  next !== undefined &&
  (['day', 'week'].includes(next.role) ||
    (next.role === 'part' && COOL_DOWN.test(listTexts(next, 'title').join(' '))) ||
    (next.role === 'work' &&
      (COOL_DOWN.test(next.text) ||
        AFTERWARDS.test(next.text) ||
        (next.isFurther === true && listTexts(next, 'kind').some((kind) => WARM_UP.test(kind))))));

/** "Warm up 5 min - arm circles, 10 squats" and "warm-up (5 min): skipping, hip circles" take so long in all. */
function readTotal({ text, marks }: PlanLine): string | undefined {
  const [title, time, ...others] = marks;
  const isListed =
    title?.tag === 'title' &&
    time?.tag === 'time' &&
    /^[\s(]*(?:for\s+|de\s+)?$/iu.test(text.slice(title.end, time.start)) &&
    /^\s*(?:\)|[-–—:])/.test(text.slice(time.end)) &&
    others.filter(({ tag }) => tag === 'exercise').length > 1 &&
    !others.some(({ tag }) => tag === 'time');
  return isListed ? time.text : undefined;
}

const OF_SETS = /(?<!\p{L})(?:sets?|series?)(?!\p{L})/iu;

/** "Block 1 - 3 sets" above exercises without their own, and one rest below them */
function isInTurn(now: Telling, line: PlanLine, index: number): boolean {
  const below = listBelow(now, index);
  const behind = now.units[index + below.length + 1];
  return (
    isBlockOfSets(line) &&
    below.length > 1 &&
    !below.some((one) => hasTag(one, 'sets', 'rest')) &&
    behind !== undefined &&
    isPause(behind) &&
    !OF_SETS.test(behind.text)
  );
}

/** "Rest 1 min" right below exercises */
export const isPause = ({ isApart, marks }: PlanLine): boolean =>
  !isApart && marks.length > 0 && marks.every(({ tag }) => tag === 'rest');

/** "Mobility 5 min (hips and back)" above a part with its own exercises is done, and opens nothing. */
const isTimed = (line: PlanLine, next: PlanLine | undefined): boolean =>
  ANY_STRETCH.test(listTexts(line, 'title').join(' ')) &&
  hasTag(line, 'time') &&
  !hasTag(line, 'exercise', 'sets', 'rounds', 'clock', 'rest') &&
  next !== undefined &&
  next.role !== 'work';
const ANY_STRETCH = /^\W*(?:mobility|movilidad|stretch\p{L}*|estiramientos?|foam\s+roll\p{L}*)\W*$/iu;

export function tellPart(now: Telling, written: PlanLine, index: number) {
  // "16 kg bell" above all is for what has no weight of its own.
  if (written.marks.length > 0 && written.marks.every(({ tag }) => tag === 'load')) {
    now.rules.lines.push({ ...written, role: 'rule', ...place(now) });
    return;
  }
  if (isTimed(written, now.units[index + 1])) {
    const marks = written.marks.map((mark) =>
      mark.tag === 'title' ? { ...mark, tag: 'exercise' as const } : mark,
    );
    const isFirst = now.last.length === 0;
    addWork(now, { ...written, marks }, isFirst ? openGroup('WARMUP', 'Warm-up') : undefined);
    return;
  }
  const total = readTotal(written);
  // "Warm-up (3 minutes)" tells how long all below it takes.
  const isTotal =
    total !== undefined ||
    (/\(\s*\d+[^)]*\)\s*:?\s*$/.test(written.text) && !hasTag(written, 'rest', 'exercise', 'sets', 'rounds'));
  const line = isTotal ? withoutTags(written, 'time') : written;
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise').length;
  // "Main: 6x1000 m, 90 s rest" rests between the runs.
  const isOwnRest = exercises < 2 && hasTag(line, ...AIMS) && hasTag(line, 'sets');
  const { pauses, left }: ReturnType<typeof readPauses> = isOwnRest
    ? { pauses: {}, left: [...line.marks] }
    : readPauses(line, now.reading);
  const hasExercise = exercises > 0;
  const title = listTexts(line, 'title').join(' ');
  if (!hasExercise && !hasTag(line, 'rounds', 'clock', 'turn', 'title', 'sets', ...AIMS)) {
    // "Then finish with" ends what is done in turn.
    const isInTurn = now.group !== undefined && now.group.rounds > 1 && !now.group.isEmpty;
    if (isInTurn && line.marks.length === 0 && AFTERWARDS.test(line.text) && isFollowedByWork(now, index)) {
      [now.group, now.last] = [undefined, []];
      return;
    }
    // "Rest 1 min between rounds"
    const held = now.group?.isEmpty ? now.group : (now.last[0]?.group ?? now.group);
    // Below several rounds it is said of all of them.
    if (line.isApart && hasTag(line, 'of'))
      for (const one of now.told)
        for (const { group: part } of one.is === 'entries' && one.day === now.day ? one.entries : [])
          if (part?.type === 'CIRCUIT' && part.rounds > 1) part.pause ??= pauses.pause ?? 0;
    // "Using your two dumbbells:" above exercises with their own sets
    if (line.marks.length === 0 && listBelow(now, index).some((one) => hasTag(one, 'sets'))) {
      if (/\s/.test(line.text.trim())) now.rules.notes.push(line.text.trim());
      return;
    }
    if (!held && isFollowedByWork(now, index) && now.last.length === 0) {
      now.group = { ...openGroup('CIRCUIT', 'Circuit'), ...pauses, isEmpty: true };
      return;
    }
    // "Rest 3 min" between two parts that are both done by the clock
    const isBetweenParts =
      held?.type === 'CIRCUIT' &&
      line.isApart &&
      now.units[index + 1]?.isApart &&
      !hasTag(line, 'of') &&
      now.last.length > 0;
    if (!isBetweenParts && !now.group?.isEmpty)
      for (const entry of now.last) if (entry.group) Object.assign(entry.group, pauses);
    if (isBetweenParts) held.behind = pauses.pause ?? 0;
    else if (held) Object.assign(held, pauses);
    else now.rules.lines.push(line);
    return;
  }
  // "Time cap 14 min" below its exercises
  if (!hasExercise && now.last.length > 0 && CAP.test(listTexts(line, 'clock').join(' '))) {
    now.told.push({ ...place(now), is: 'note', text: line.text.trim() });
    return;
  }
  const isOfAbove =
    !hasExercise &&
    !now.group?.isEmpty &&
    now.last.length > 0 &&
    hasTag(line, 'rounds') &&
    (!isFollowedByWork(now, index) ||
      isEnd(findNext(now, index)) ||
      (!line.isApart && now.units[index + 1]?.isApart !== false) ||
      /^\W*(?:repeat|do\s+(?:that|this|it)|repite|repetir|haz(?:lo)?|x\s*\d|so\s+that|that['’]?s)|\b(?:again|otra\s+vez|de\s+nuevo|(?:and|then|y|luego)\s+(?:repeat|repite|repetir))\b/i.test(
        line.text,
      ));
  if (isOfAbove) {
    repeatAbove(now, line, pauses);
    if (hasTag(line, 'load'))
      now.rules.lines.push({ ...onlyTags(line, 'load'), role: 'rule', ...place(now) });
    return;
  }
  const isAround = WARM_UP.test(title) || COOL_DOWN.test(title) || /^\W*main/i.test(title);
  const before =
    now.group?.isEmpty && now.group.type !== 'SECTION' && !hasExercise && !hasTag(line, 'title')
      ? now.group
      : undefined;
  const heading = now.group?.isEmpty && now.group.type === 'SECTION' && !title ? now.group.name : '';
  const read = withHeading(readGroup(line, listBelow(now, index), now.reading), heading);
  if (isInTurn(now, line, index)) read.type = 'CIRCUIT';
  if (total) read.name = `${title} (${total})`;
  // "Main part (rest 60 s between sets)" rests behind each.
  if (read.type === 'SECTION' && pauses.pause) {
    pauses.between = pauses.pause;
    delete pauses.pause;
  }
  const isFirst = now.told.length === 0 && now.rules.titles.length === 0;
  if (isFirst && title && !isAround && read.type !== 'SECTION') now.rules.titles.push(toTitle(title));
  now.group = before
    ? { ...before, ...pauses, ...(read.rounds > 1 && { rounds: read.rounds, name: read.name }) }
    : { ...read, ...pauses, isEmpty: true };
  if (hasExercise || (isAround && hasTag(line, ...AIMS) && !OF_BELOW.test(line.text))) {
    addWork(now, {
      ...line,
      marks: line.marks.filter(
        (mark) =>
          !['rounds', 'clock', 'turn', 'title'].includes(mark.tag) &&
          (mark.tag !== 'rest' || left.includes(mark)),
      ),
    });
    if (!/[:,+]\s*$/.test(line.text)) now.group = undefined;
    return;
  }
  const marks = line.marks.filter(
    (mark) =>
      AIMS.includes(mark.tag) ||
      ['load', 'effort'].includes(mark.tag) ||
      (mark.tag === 'sets' && hasTag(line, ...AIMS)) ||
      left.includes(mark),
  );
  const isTabata = /tabata/i.test(listTexts(line, 'clock').join(' ')) && !hasTag(line, 'time');
  if (isTabata) now.group.usual = TABATA;
  else if (marks.length > 0)
    now.group.usual = now.group.usual ? joinLines(now.group.usual, { ...line, marks }) : { ...line, marks };
  // "5 rounds, 24 kg" is also for exercises with their own repetitions.
  if (hasTag(line, 'load')) now.rules.lines.push({ ...onlyTags(line, 'load'), ...place(now) });
}

/** "Home circuit, 4 rounds:" above the only part of a workout is also its name. */
export function isWhole(now: Telling, line: PlanLine, index: number): boolean {
  const title = nameOf(line);
  return (
    title.length > 0 &&
    now.rules.titles.length === 0 &&
    !WARM_UP.test(title) &&
    hasTag(line, 'rounds', 'turn', 'clock') &&
    now.units.every(
      (one, at) => at === index || one.role === 'work' || !hasTag(one, 'title', 'day', 'week'),
    ) &&
    !now.units.slice(0, index).some(({ role }) => role !== 'talk')
  );
}

/** "Circuit at home, 4 rounds" is called by all words before the comma. */
export const nameOf = (line: PlanLine): string =>
  listTexts(line, 'title').join(' ') ||
  (hasTag(line, 'turn') ? (/^\p{L}+(?:\s\p{L}+){2,5}(?=\s*[,:(–-])/u.exec(line.text)?.[0] ?? '') : '');

/** "3 rounds" below "Finisher" are called so. */
const withHeading = (group: Group, heading: string): Group => ({
  ...group,
  name: !heading ? group.name : /^\d+\W+\p{L}+$/u.test(group.name) ? heading : `${group.name} (${heading})`,
});
