import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { isMisread, readExerciseLine, readSetsLine } from './exerciseLine.ts';
import type { IsExercise, Reading } from './Reading.ts';
import { saysOnlySets } from './readSets.ts';
import { partWeeksBehindLifts } from './weeksBehindLifts.ts';
import { writeOutTables } from './writeOutTables.ts';
import { createPlanDraft, type ExerciseGroup } from './planDraft.ts';
import {
  EXERCISES,
  isDayTitle,
  readDayHeader,
  readGroupHeader,
  readLength,
  readPauseForAll,
  readWeekHeader,
  writeNumbers,
} from './planHeaders.ts';

/** Far more than any plan has, and little enough to be read at once. */
const MOST_LINES = 3000;
const LONGEST_LINE = 1000;

/** What follows is advice, which may name exercises without asking for them. */
const ADVICE = /^(?:tips?|notes?|remember|important|progression|how to|general)\b.{0,20}:?$/i;

/** Reads a plan line by line, as people write them to each other. */
export function readPlan(text: string, given: Reading, isExercise: IsExercise): CanonicalProgram {
  const reading = { ...given, weightUnit: findOnlyUnit(text) ?? given.weightUnit };
  const draft = createPlanDraft();
  let length: ReturnType<typeof readLength>;
  let group: (ExerciseGroup & { rounds: number }) | undefined;
  let isAdvice = false;
  let lift: string | undefined;
  /** How many supersets the day has that are written in one line each. */
  let pairs = 0;
  /** The sets of exercises that stand without any. */
  let usual = '';

  const addExercises = (line: string): boolean => {
    const ladder = /^([a-f](?=\d)|\d(?=[a-f][.)]))[\da-f][.):]?\s+/i.exec(line);
    const superset = ladder && {
      type: 'SUPERSET' as const,
      name: `Superset ${(ladder[1] ?? '').toUpperCase()}`,
      rounds: 1,
    };
    const isPair = PAIR.test(line);
    const pair = isPair && {
      type: 'SUPERSET' as const,
      name: `Superset ${String.fromCodePoint(65 + pairs)}`,
      rounds: 1,
    };
    const held = superset ?? (pair || group);
    const plain = isPair ? line.replace(SUPERSET_BEHIND, '') : line;
    const entries = splitExercises(plain.slice(ladder?.[0].length ?? 0), usual, isExercise)
      .map((part) => (usual && !HAS_SETS.test(part) && isExercise(part) ? `${part} ${usual}` : part))
      .map((part) => readExerciseLine(part, reading, isExercise, held?.rounds))
      .filter((entry) => entry !== undefined);
    // As a note it is in the review, where people see it.
    if (entries.some(isMisread)) return false;
    if (entries.length > 0) draft.addEntries(entries, held);
    if (isPair) pairs += 1;
    return entries.length > 0;
  };
  /** In a plan for one lift, "Mon 6x6 @ 70%" needn't name it. */
  const addWork = (line: string) => {
    if (addExercises(line)) return;
    lift ??= findName(text.trim().split('\n', 1)[0] ?? '', isExercise) ?? '';
    if (!lift || !saysOnlySets(line) || !addExercises(`${lift} ${line}`)) draft.addNote(line, false);
  };

  const lines = partWeeksBehindLifts(announceDays(writeOutTables(text).split('\n')));
  for (const written of lines.slice(0, MOST_LINES)) {
    const line = cleanLine(written.slice(0, LONGEST_LINE));
    const week = readWeekHeader(line);
    const header = line ? readDayHeader(line) : undefined;
    if (!line || week || header) group = undefined;
    if (week || header) pairs = 0;
    if (!line) continue;
    const dayOfWeek = week && readDayHeader(week.rest.replace(/^[\s|,-]+/, ''));
    if (week && dayOfWeek && (dayOfWeek.name || dayOfWeek.weekdays.length > 0)) {
      // "Week 1, day 2 - bench"
      isAdvice = false;
      if (!draft.isOpenWeek(week)) draft.openWeek({ ...week, rest: '' });
      const [title, exercises] = splitTitle(dayOfWeek.rest, isExercise);
      draft.openDays(dayOfWeek.weekdays, title, dayOfWeek.name);
      if (exercises) addWork(exercises);
      continue;
    }
    if (week) {
      isAdvice = false;
      const hasExercises = HAS_SETS.test(week.rest);
      const [title = ''] = /^de-?load\b[\s:,-]*/i.exec(week.rest) ?? [];
      draft.openWeek(hasExercises ? { ...week, rest: title } : week);
      if (hasExercises) addWork(week.rest.slice(title.length));
      continue;
    }
    if (header && isDayTitle(line) && draft.nameOpenDay(header.rest)) continue;
    if (header && !(isDayTitle(line) && draft.hasWeekdays())) {
      isAdvice = false;
      const [title, exercises] = splitTitle(header.rest, isExercise);
      draft.openDays(header.weekdays, title, header.name);
      if (exercises) addWork(exercises);
      else draft.copyDay(title);
      continue;
    }
    const forAll = FOR_ALL.exec(line);
    if (forAll) {
      usual = forAll[1] ?? forAll[2] ?? '';
      if (forAll[0] !== line) draft.addNote(line, true);
      continue;
    }
    const pause = readPauseForAll(line);
    if (pause && !/\brounds?\b/i.test(line)) {
      draft.restEverywhere(pause);
      draft.addNote(line, true);
      continue;
    }
    isAdvice ||= ADVICE.test(line);
    if (!isAdvice) {
      if (draft.copyWeek(line) || draft.copyDay(line)) continue;
      const more = readSetsLine(line, reading);
      if (more && !isMisread(more) && draft.addSets(more)) continue;
      const opened = readGroupHeader(line);
      if (opened) {
        group = { ...opened, name: group?.name ?? opened.name, pause: readPauseForAll(opened.rest) };
        const isRead = !opened.rest || addExercises(opened.rest);
        // "Warm-up: 5 min bike" is all of it.
        if (opened.rest && /^(?:WARMUP|COOLDOWN)$/.test(opened.type)) group = undefined;
        if (isRead) continue;
      } else if (addExercises(line)) continue;
    }
    const told = readLength(line);
    length ??= told;
    draft.addNote(line, isAdvice || told !== undefined);
  }
  return draft.finish(length, reading);
}

/** The longest name of an exercise among the words. */
function findName(line: string, isExercise: IsExercise): string | undefined {
  const words = (line.match(/[\p{L}-]+/gu) ?? []).filter(
    (word) => !/^(?:for|to|the|my|an?|cycles?)$/i.test(word),
  );
  return words
    .flatMap((_word, from) => [1, 2, 3, 4].map((count) => words.slice(from, from + count).join(' ')))
    .filter((name) => name && isExercise(name))
    .toSorted((a, b) => b.length - a.length)[0];
}

/** Who writes "lbs" once means pounds in the other lines, too. */
function findOnlyUnit(text: string): Reading['weightUnit'] | undefined {
  const hasPounds = /(?<![a-z])(?:lbs?|pounds?)\b/i.test(text);
  const hasKilos = /(?<![a-z])(?:kgs?|kilos?)\b/i.test(text);
  if (hasPounds === hasKilos) return undefined;
  return hasPounds ? 'LB' : 'KG';
}

/** In a log, a date above exercises begins a day, and so does "Upper A: bench 3x5, row 3x8" where nothing else does. */
function announceDays(lines: readonly string[]): string[] {
  const titled = lines
    .map(cleanLine)
    .map(
      (line) =>
        /^([^:\d]{3,20}\d?)\s*:\s*(\S.*)$/.exec(line) ??
        /^([a-f])\s*[:-]\s+(\S.*\dx\d.*,.*\dx\d.*)$/i.exec(line),
    );
  const isTitled = titled.map(
    (parts) => parts && isDayTitle(parts[1] ?? '') && HAS_SETS.test(parts[2] ?? ''),
  );
  if (isTitled.filter(Boolean).length > 1 && !lines.some((line) => readDayHeader(cleanLine(line)))) {
    return lines.flatMap((line, index) => (isTitled[index] ? (titled[index]?.slice(1) ?? []) : [line]));
  }
  let days = 0;
  return lines.map((line, index) => {
    const isDate = /^\s*(?:\d{1,2}[/.]\d{1,2}(?:[/.]\d{2,4})?|\d{4}-\d\d-\d\d)\.?:?\s*$/.test(line);
    if (!isDate || lines[index - 1]?.trim()) return line;
    days += 1;
    return `Day ${days}`;
  });
}

const cleanLine = (line: string): string =>
  writeNumbers(line)
    .normalize('NFKC')
    .replace(/^\s*\[[^\]]*\]\s*[^:]{1,30}:\s*/, '') // who wrote it when, as chats export it
    .replaceAll('×', 'x')
    .replaceAll(/(\d)\s*times\s*(?=\d)/gi, '$1x')
    .replaceAll(/(\d)\s*[x*]\s*(?=\d|amrap|max|failure)/gi, '$1x')
    .replaceAll(/(?:\p{Extended_Pictographic}|\u{FE0F}|\u{200D}|[*_#`])+/gu, ' ')
    .replaceAll(/[–—−]/g, '-')
    .replace(/^[\s\-•·>]+/, '')
    .replace(/^(?:start|begin|finish|end)\s+with\s+(?:an?\s+)?/i, '')
    .replace(/^on\s+(\w+day)\s+(?:do\s+)?(?=\d)/i, '$1: ')
    .replace(/^(?:\d{1,2}|[a-h])[.)]\s+|^t[1-3]\b[\s:.)-]*|^set\s*\d+\s*[:.)-]\s*/i, '')
    .replaceAll(/\s+/g, ' ')
    .trim();

const SETS_OF = String.raw`\d{1,2}\s*(?:x|sets\s*(?:of|x))\s*\d[\d\s@%.,-]*(?:kgs?|lbs?|reps?)?`;
/** "3 sets of 10 each, unless noted" and "All exercises 3x12 @ 60%" */
const FOR_ALL = new RegExp(
  String.raw`^(?:.*\b(?:all|each|every)\s+(?:exercises?|lifts?|movements?)|everything)\b\D*(${SETS_OF})|^(${SETS_OF})\s*(?:for|of|on)\s+(?:all|each|every|everything)\b`,
  'i',
);

const HAS_SETS =
  /\dx(?:\d|amrap|max|fail|body|bw)|\d\s*(?:sets?|reps?|min|km?|miles?)\b|(?:kgs?|lbs?|%)\s*x\s*\d|\d\s*@\s*\d|\d\s*\/\s*\d/i;

const SUPERSET_BEHIND = /[\s,-]*\(?\bsuper\s?set(?:ted)?\)?$/i;
/** "Bench 4x8 + row 4x8 (superset)" */
const PAIR = new RegExp(String.raw`\s\+\s.*${SUPERSET_BEHIND.source}`, 'i');

/** Where one exercise ends and the next begins, as in "bench 5x5 squat 5x5". */
const UNDIVIDED = /(\dx(?:\d+(?:-\d+)?|amrap|max))\s+(?=[a-z]{3}[^,;]*\dx\d)/gi;

/** "bench 5x5, rest 90s, row 5x5" asks for two exercises. */
function splitExercises(line: string, usual: string, isExercise: IsExercise): string[] {
  const names = line.replace(EXERCISES, '').split(/\s*[,;]\s*/);
  // One that isn't known is as much an exercise as the others.
  if (areNames(names, isExercise)) {
    return names.map((name) =>
      HAS_SETS.test(name) || isExercise(name) ? name : `${name} ${usual || '1 set'}`,
    );
  }
  const parts: string[] = [];
  for (const part of line
    .replaceAll(UNDIVIDED, '$1, ')
    .split(/\s*[,;](?!\d)\s*|\s+[+|]\s+|\s+and\s+(?=\d{1,2}\s+sets?\s+of\s)/)) {
    if (parts.length > 0 && (!HAS_SETS.test(part) || saysOnlySets(part)))
      parts.push(`${parts.pop()}, ${part}`);
    else parts.push(part);
  }
  const [first = '', second] = parts;
  return second && !HAS_SETS.test(first) ? [line] : parts;
}

/** "Leg press, leg curl, calf raise 4x20" are exercises, though most have no sets. */
const areNames = (parts: readonly string[], isExercise: IsExercise) =>
  parts.length > 1 && parts.filter(isExercise).length > parts.length / 2;

/** "Push: bench 5x5" is a day's title and its first exercise. */
function splitTitle(rest: string, isExercise: IsExercise): [title: string, exercises: string] {
  if (areNames(rest.split(/\s*[,;]\s*/), isExercise)) return ['', rest];
  if (!HAS_SETS.test(rest)) return [rest.replace(/[\s:.!]+$/, ''), ''];
  const [, day = '', work = ''] = /^(.+?)\s+-\s+([a-z].*)$/i.exec(rest) ?? [];
  if (isDayTitle(day)) return [day, work];
  const colon = rest.indexOf(':');
  const hasTitle = colon > 0 && !HAS_SETS.test(rest.slice(0, colon));
  return hasTitle ? [rest.slice(0, colon).trim(), rest.slice(colon + 1).trim()] : ['', rest];
}
