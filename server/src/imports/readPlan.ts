import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { EASIER_FIRST } from './lines/changeWeights.ts';
import { saysOnlyChange } from './lines/saysOnlyChange.ts';
import { STEP_EACH_TIME } from './sets/stepPatterns.ts';
import { isAmongExercises } from './text/isAmongExercises.ts';
import { isMisread, readExerciseLine, readRepsLine, readSetsLine } from './sets/exerciseLine.ts';
import type { IsExercise, Reading } from './sets/Reading.ts';
import { readSets } from './sets/readSets.ts';
import { splitTitle } from './text/splitTitle.ts';
import { findNoteKind } from './lines/plainNotes.ts';
import { readStepsOfMany } from './lines/stepsOfMany.ts';
import { AS_BEFORE, COMPARES, LATER, OF_WEEKS, SPAN } from './lines/weekWords.ts';
import { arrangeText } from './text/arrangeText.ts';
import { areNames, findName, readEach, splitExercises, withoutCount } from './text/splitExercises.ts';
import {
  cleanLine,
  depthOf,
  HAS_SETS,
  isRule,
  lacksSets,
  toNote,
  findUsualSetsBehind,
  readUsualSets,
  readWeekLoad,
  withWeekLoad,
  writeTabata,
  type UsualSets,
} from './lines/planLines.ts';
import { readRepeats, readSuperset, readTurns, toCircuit } from './text/turns.ts';
import { createLiftNamer, partMax } from './text/onlyLift.ts';
import type { ExerciseGroup } from './program/Block.ts';
import { createPlanDraft } from './program/planDraft.ts';
import {
  isAround,
  isDayTitle,
  isLastWeek,
  isSchedule,
  readDayHeader,
  readGroupHeader,
  readLabelledGroup,
  readLength,
  readWeekHeader,
  SPANISH_PLAN,
} from './lines/planHeaders.ts';
import { readOwnChanges } from './program/ownChanges.ts';
import { tellOfAll } from './program/tellOfAll.ts';
import { isInTurn, ROUNDS, tellRests } from './program/tellRests.ts';
import { findOnlyUnit } from './lines/weightLists.ts';
import { tellsManner } from './text/tellsManner.ts';
import { areNamedBelow, isEnd, READ_AHEAD } from './text/whatFollows.ts';
import { readPauseBehindTitle, readPauseForAll, withoutPause } from './lines/rests.ts';
import { createRunNamer, saysOnlySetsOfRun } from './text/runs.ts';
import { writeUnits } from './text/writeUnits.ts';
import { findSessionParts } from './text/sessionParts.ts';
import { createSessionReader } from './text/sessions.ts';

/** Far more than any plan has, and little enough to be read at once. */
const MOST_LINES = 3000;
const LONGEST_LINE = 1000;

/** What follows is advice, which may name exercises without asking for them. */
const ADVICE =
  /^(?:tips?|notes?|remember|important|progression|how to|general|notas?|consejos?|recuerda|importante|progresi[oó]n)\b.{0,20}:?$/i;

/** "On Thursdays" and "los jueves" */
const ALWAYS_ON = /^(?:(?:on\s+)?\p{L}+days\s|(?:los|every|each|cada)\s)/iu;

/** "60 kg 4x8, then close grip 3x10" */
const THEN_MORE = /^\d[^,]*\dx\d[^,]*,\s+then\s/i;

/** Reads a plan line by line, as people write them to each other. */
export function readPlan(pasted: string, given: Reading, isExercise: IsExercise): CanonicalProgram {
  const text = writeUnits(pasted, isExercise);
  const reading = { ...given, weightUnit: findOnlyUnit(text) ?? given.weightUnit };
  const draft = createPlanDraft(SPANISH_PLAN.test(text));
  let length: ReturnType<typeof readLength>;
  let group: (ExerciseGroup & { rounds: number; depth?: number; isAhead?: boolean }) | undefined;
  let isAdvice = false;
  /** "Week 1 (70%)" says so for all its lifts. */
  let weekLoad = '';
  /** Of the open day. */
  let title = '';
  /** How far the last exercise is set in. What is further in below it belongs to it. */
  let depthAbove = Infinity;
  /** How many supersets the day has that are written in one line each. */
  let pairs = 0;
  /** Of exercises that stand without any sets. */
  let usual: UsualSets | undefined;
  /** Sets for all exercises that none has taken so far. */
  const untaken = new Set<UsualSets>();

  const addExercises = (written: string, isAmong = false): boolean => {
    const { line, isPair, superset } = readSuperset(written, pairs);
    const held = superset ?? group;
    const parts = splitExercises(line, usual?.sets ?? '', isExercise)
      // "Pull-ups 5" within "5 rounds"
      .map((part) =>
        isInTurn(group?.type)
          ? part.replace(/^([^\d:]*\p{L}[^\d:]*?)(?<!\sx)\s+(\d{1,3})$/iu, '$2 $1')
          : part,
      )
      .map((part) => {
        if (!usual || !lacksSets(part, reading)) return part;
        untaken.delete(usual);
        return `${part} ${usual.sets}`;
      })
      .map((part) => withWeekLoad(part, weekLoad));
    const place = {
      rounds: held?.rounds,
      isInGroup: held?.type === 'CIRCUIT',
      // "30 burpees, 30 pull-ups, 30 swings"
      isAmong: isAmong || areNames(parts.map(withoutCount), isExercise),
    };
    const told = readEach(parts, (part) => readExerciseLine(part, reading, isExercise, place));
    const entries = told.flatMap(({ entry }) => entry ?? []);
    // As a note it is in the review, where people see it.
    if (entries.length === 0 || entries.some(isMisread)) return false;
    draft.addEntries(entries, held);
    // "Breathing 5 min", and not the greeting
    for (const { part, entry } of told) if (!entry && /\d/.test(part)) draft.addRemark(part);
    if (isPair) pairs += 1;
    return true;
  };
  /** Below "Day 1 - Press (TM 60)" the sets alone are those of the press. */
  const addToLiftOf = (said: string, line: string): boolean => {
    const { max, others } = partMax(said);
    const name = findName(others.replace(/\s\d$/, ''), isExercise);
    return name !== undefined && addExercises(`${name} ${line} ${max}`);
  };

  /** "30 min easy" below "Run (Wed)" */
  const addToDay = (line: string) => saysOnlySetsOfRun(line) && addToLiftOf(title, line);

  const nameRun = createRunNamer(text, isExercise);
  const { readWhole, readSession } = createSessionReader(text, isExercise);
  const addWhole = (line: string): boolean => {
    const run = group?.type === 'CIRCUIT' ? undefined : readWhole(line);
    if (run) draft.addEntries([run], group);
    return run !== undefined;
  };
  const addRun = (line: string, isLastToRead = false): boolean => {
    if (addWhole(line)) return true;
    const session = group?.type === 'CIRCUIT' ? undefined : readSession(line, isLastToRead);
    const run = session && /\d.*\+\s*\d+x\d/.test(line) ? undefined : nameRun(line);
    if (run !== undefined) return addExercises(run);
    if (session) draft.addEntries([session], group);
    return session !== undefined;
  };

  const nameLift = createLiftNamer(text, isExercise);
  const addToOnlyLift = (line: string): boolean => addExercises(nameLift(line) ?? '');
  const addThen = (line: string) => THEN_MORE.test(line) && addToOnlyLift(line);

  const addWork = (line: string) => {
    if (addThen(line) || (/^\d/.test(line) && addRun(line)) || addWhole(line) || addExercises(line)) return;
    // "Tue 5 km easy" and "6x400m" are run.
    if (addToDay(line)) return;
    if (addRun(line)) return;
    if (!addToOnlyLift(line) && !addRun(line, true)) draft.addNote(line, false);
  };

  /** "Squat 3x5" right below "Day 1 - squat & push" makes a title of that. */
  const namesExercise = (line = '') =>
    HAS_SETS.test(line) && !readDayHeader(line) && findName(line, isExercise) !== undefined;

  const lines = arrangeText(text);
  const parts = findSessionParts(lines);
  const opening = lines.find((line) => line.trim())?.slice(0, LONGEST_LINE) ?? '';
  const last = lines.findLastIndex((line) => line.trim());
  const clean = lines.map((line) => cleanLine(line.slice(0, LONGEST_LINE)));
  const lastDay = clean.findLastIndex((line) => readDayHeader(line));
  const lastWork = clean.findLastIndex((line) => HAS_SETS.test(line));
  usual = findUsualSetsBehind(lines);
  // What stands apart below the last exercise is said of all days.
  const end = lines.findLastIndex((line, index) => HAS_SETS.test(clean[index] ?? '') && !isRule(line));
  const closing = lines.findIndex((line, index) => index > end && !line.trim());
  for (const [index, written] of lines.slice(0, MOST_LINES).entries()) {
    const line = writeTabata(clean[index] ?? '');
    if (written.startsWith(READ_AHEAD)) {
      length ??= readLength(line);
      draft.addNote(line.replace(READ_AHEAD, ''), true);
      continue;
    }
    const part = parts.get(index);
    if (part) {
      group = { type: 'SECTION', name: draft.nameGroup(part), rounds: 1, isAhead: true };
      continue;
    }
    const week = readWeekHeader(line);
    // Who takes turns may rest in one of them.
    const isTurn = group?.type === 'CIRCUIT' && /^(?:rest|descanso)$/i.test(line);
    const header = line && !isTurn && !isSchedule(line) ? readDayHeader(line) : undefined;
    // Below "21-15-9" the next blank line ends what it is for.
    if (usual?.isForNext && (week || header || (!line && depthAbove < Infinity))) usual = undefined;
    // "3 rounds, rest 1 min" may stand apart from its exercises.
    const isAhead = group?.isAhead && !line;
    if (week || header || (!line && !isAhead)) group = undefined;
    if (!line || week || header) depthAbove = Infinity;
    if (week || header) pairs = 0;
    if (week) weekLoad = readWeekLoad(week.rest);
    if (!line) continue;
    const dayOfWeek = week && readDayHeader(week.rest.replace(/^[\s|,-]+/, ''));
    if (week && dayOfWeek && (dayOfWeek.name || dayOfWeek.weekdays.length > 0)) {
      // "Week 1, day 2 - bench"
      isAdvice = false;
      if (!draft.isOpenWeek(week)) draft.openWeek({ ...week, rest: '' });
      const [named, exercises] = splitTitle(dayOfWeek.rest, isExercise);
      title = named;
      draft.openDays(dayOfWeek.weekdays, title, dayOfWeek.name);
      if (exercises) addWork(exercises);
      continue;
    }
    if (week) {
      isAdvice = false;
      if (length && isLastWeek(line)) draft.lastUntil(reading.pick(length.low, length.high) - 1);
      const [easier = ''] = EASIER_FIRST.exec(week.rest) ?? [];
      const asked = week.rest.slice(easier.length);
      // "Weeks 1-3: add 2.5 kg each week" tells how all grows, and what is above are their exercises.
      const growing = week.from === 1 ? readStepsOfMany(asked) : [];
      if (growing.length > 0) {
        for (const step of growing) draft.stepEachTime(step);
        draft.openWeek({ ...week, rest: '' });
        draft.addNote(line, true);
        continue;
      }
      const own = readOwnChanges(asked, draft.listExercises(), reading, isExercise);
      if (own) {
        draft.openChangedWeek(week, own);
        continue;
      }
      // "5 sets instead of 4, and up 2.5 kg per week" is said of the exercises that are there.
      const isOfKnown =
        COMPARES.test(asked) && draft.listExercises().length > 0 && findName(asked, isExercise) === undefined;
      const hasExercises =
        !isOfKnown &&
        HAS_SETS.test(week.rest) &&
        !AS_BEFORE.test(asked) &&
        !saysOnlyChange(asked, easier !== '');
      draft.openWeek(hasExercises ? { ...week, rest: easier.replaceAll(/[():]|[\s,-]+$/g, '') } : week);
      if (hasExercises) addWork(asked);
      continue;
    }
    // "Train 4 days a week: Mon, Tue, Thu, Sat" above these days
    const isOutline = header && header.weekdays.length > 1 && !HAS_SETS.test(line);
    const isAside =
      header && ALWAYS_ON.test(line) && !/\dx\d/i.test(line) && draft.hasDoneDays(header.weekdays);
    if (isAside || (isOutline && areNamedBelow(header.weekdays, lines.slice(index + 1)))) {
      length ??= readLength(line);
      draft.addNote(line, true);
      continue;
    }
    if (header && isDayTitle(line) && draft.nameOpenDay(header.rest)) continue;
    if (header && !(isDayTitle(line) && draft.hasWeekdays())) {
      isAdvice = false;
      // "For 6 weeks, Mon and Thu" and "Novice plan - 8 weeks - Mon and Thu"
      const isOfPlan = header.weekdays.length > 1 && line.startsWith(header.rest) && !HAS_SETS.test(line);
      const span = SPAN.test(header.rest) || isOfPlan ? readLength(header.rest) : undefined;
      length ??= span ?? (header.weekdays.length > 1 ? readLength(header.rest) : undefined);
      if (span && isOfPlan && !SPAN.test(header.rest)) draft.addNote(header.rest, true);
      const [named, exercises] =
        usual && findName(header.rest, isExercise) === header.rest
          ? ['', header.rest]
          : splitTitle(
              span ? '' : header.rest,
              isExercise,
              namesExercise(clean.slice(index + 1).find((one) => one && !readGroupHeader(one))),
            );
      title = named;
      draft.openDays(header.weekdays, title, header.name);
      if (exercises) addWork(exercises);
      else draft.copyDay(title);
      continue;
    }
    const pauseOfAll = depthAbove === Infinity ? readPauseBehindTitle(line) : undefined;
    if (pauseOfAll && !findName(line, isExercise)) {
      draft.restEverywhere(pauseOfAll);
      draft.addNote(line, true);
      continue;
    }
    if (tellOfAll(line, toNote(written), draft, reading, isExercise)) {
      length ??= readLength(line);
      continue;
    }
    const isAlone = depthAbove === Infinity;
    const isClosing = closing >= 0 && index > closing && draft.hasManyDays();
    const isBehindDays = index >= lastDay;
    const next = isAlone ? lines.slice(index + 1).find((one) => one.trim()) : lines[index + 1];
    const place = { isAlone, isClosing, isBehindDays, isLast: index === last, group: group?.type, next };
    if (tellRests(line, place, draft)) continue;
    const told = readLength(line);
    const steps = readStepsOfMany(line);
    const isOfAll = isAlone || (isBehindDays && index >= lastWork && depthOf(written) <= depthAbove);
    if (steps.some(({ names }) => names ?? isOfAll)) {
      length ??= told;
      for (const step of steps) draft.stepEachTime(step);
      draft.addNote(line, true);
      continue;
    }
    const noteKind = findNoteKind(line);
    if (noteKind) {
      length ??= told;
      draft.addNote(line, noteKind === 'plan');
      continue;
    }
    const repeated = readRepeats(line);
    if (repeated && draft.repeatAll(repeated, readSets(line, reading, 1).rest)) continue;
    // "KB clean 5 rounds of 3"
    const [, name = '', times, behind = ''] =
      /^([^\d,;:]*\p{L})\s+(\d{1,2})\s+(?:rounds|rondas)\b(?!\s+(?:of|de)\s+\d+\s+\p{L})(.*)$/iu.exec(line) ??
      [];
    if (times && findName(name, isExercise) && addExercises(`${name} ${times} sets${behind}`)) continue;
    const reps = depthAbove < Infinity && draft.lacksSets() && readRepsLine(line, reading);
    if (reps && draft.addSets(reps, group !== undefined)) continue;
    const said = readUsualSets(line);
    if (said) {
      usual = said;
      untaken.add(said);
      if (said.isCircuit) group = toCircuit(draft.nameGroup('Circuit'), line);
      if (said.isNote) {
        length ??= readLength(line);
        draft.addNote(line, true);
      }
      continue;
    }
    const pause = readPauseForAll(line);
    if (pause) {
      if (ROUNDS.test(line) && draft.restAfterRounds(pause)) continue;
      draft.restEverywhere(pause);
      draft.addNote(line, true);
      continue;
    }
    // "- chest up" below "Squat 3x5" is about the squat.
    const depth = depthOf(written);
    // "Cycling, 4 weeks" is a title, though cycling is an exercise.
    const isLengthAlone = told !== undefined && !HAS_SETS.test(line);
    const isBelow = depth > depthAbove;
    const isManner = depthAbove < Infinity && tellsManner(line, isExercise);
    // What stands further out than a circuit's exercises, or begins with "then", comes after it.
    const isAfter =
      depth < (group?.depth ?? 0) || /^\W*(?:(?:and|y)\s+)?(?:then|luego|despu[eé]s)[\s,]/i.test(written);
    if (isInTurn(group?.type) && group?.depth !== undefined && isAfter) group = undefined;
    const isOfOne = (isBelow && !HAS_SETS.test(line)) || isManner;
    if (isOfOne && (index < last || !draft.hasManyDays()) && draft.addRemark(line.replace(/\.$/, '')))
      continue;
    const before = depthAbove;
    depthAbove = Infinity;
    isAdvice ||= ADVICE.test(line);
    if (!isAdvice) {
      const own = readOwnChanges(line, draft.listExercises(), reading, isExercise);
      if (draft.copyWeek(line, own) || draft.copyDay(line)) continue;
      // "3 sets of:" begins a circuit.
      const isOther = line.endsWith(':') ? readGroupHeader(line) : OF_WEEKS.test(line);
      const more = isOther ? undefined : readSetsLine(line, reading);
      if (
        more &&
        !isMisread(more) &&
        (draft.addSets(more, group !== undefined) || addToLiftOf(title || opening.replace(written, ''), line))
      ) {
        depthAbove = isBelow ? before : depth;
        continue;
      }
      // "Main:" ends the warm-up.
      if (/^[\p{L}\s]{3,25}:$/u.test(line) || /^cash[\s-]?out\b/i.test(line)) group = undefined;
      const opened = readLabelledGroup(line, group?.type === 'SECTION' ? group.name : '');
      // "The next 2 weeks 8 reps and more weight" names no exercise.
      const isOfWeeks =
        OF_WEEKS.test(line.replace(STEP_EACH_TIME, '')) &&
        !/^\p{L}[\p{L}\s-]*\s\d+x\d/u.test(line) &&
        findName(line, isExercise) === undefined;
      if (opened) {
        const isNamed = !group?.name || opened.isNamed;
        group = {
          ...readTurns(line, opened, lines.slice(index + 1)),
          name: isNamed || draft.nameGroup(group?.name ?? '') !== group?.name ? opened.name : group.name,
        };
        const work = isInTurn(opened.type) ? withoutPause(opened.rest) : opened.rest;
        // What "Tabata" says of its exercises ends with "then 3 rounds: 10 sit-ups".
        if (usual?.isForNext && (work || !untaken.has(usual))) usual = undefined;
        const isLine = opened.type === 'SUPERSET' && HAS_SETS.test(work);
        if (isLine && pairs > 0 && !/\d|\s[a-d]$/i.test(opened.name))
          group.name = `${opened.name} ${pairs + 1}`;
        if (isLine) pairs += 1;
        const isFirst =
          !work && !/\d$/.test(opened.title) && !lines.slice(0, index).some((one) => one.trim());
        const title = opened.title && !isFirst ? ` (${opened.title})` : '';
        group.name = draft.nameGroup(group.name + title);
        // "Warm-up: 5 min easy cardio"
        const isAny = isAround(opened.type) && line.includes(':');
        const isKnown = !work || addRun(work) || addExercises(work) || addRun(work, true);
        const isRead = isKnown || (isAny && addExercises(work, true));
        // "x 4 rounds" below the exercises
        if (
          !(work && isRead) &&
          isEnd(lines.slice(index + 1)) &&
          opened.rounds > 1 &&
          !LATER.test(line) &&
          draft.repeatAll(opened.rounds, group.pause ?? null)
        ) {
          draft.addNote(line, false);
          continue;
        }
        // "Warm-up: 5 min bike" is all of it, and so is "Superset: bench 3x8 / row 3x8".
        const isWhole =
          isAround(opened.type) ||
          (!/[,+&]$/.test(line) &&
            (/\d[^\d,+]*[,+]\s*\d/.test(work) || splitExercises(work, '', isExercise).length > 1));
        if (work && isWhole) group = undefined;
        if (group) group.isAhead = isInTurn(opened.type) && !(work && isRead);
        if (isRead && opened.title && isFirst) draft.addNote(opened.title, false);
        if (isRead) continue;
      } else if (
        !isLengthAlone &&
        (addThen(line) ||
          addRun(line) ||
          (!isOfWeeks &&
            (addExercises(line) ||
              addToDay(line) ||
              addRun(line, true) ||
              (isAmongExercises(lines, index, isExercise) && addExercises(line, true)) ||
              addToOnlyLift(line))))
      ) {
        if (group) Object.assign(group, { depth: group.depth ?? depth, isAhead: false });
        depthAbove = depth;
        continue;
      }
    }
    if (!/check-?in|review due|\bago\b|see you|appointment/i.test(line)) length ??= told;
    const note = HAS_SETS.test(line) || isTurn ? toNote(written) : line;
    draft.addNote(note, isAdvice || told !== undefined || isClosing);
  }
  for (const { sets, isNote } of untaken) if (!isNote) draft.addNote(sets, true);
  return draft.finish(length, reading);
}
