/*
 * Spreads what a plan says once about its runs over the sets it is meant for. Rests, warm-ups and
 * manners are added remark by remark, then bare repeats take over earlier recoveries, and paces
 * come last. The sessions share their entries with the given weeks, so the plan is changed in
 * place, while changeParts picks sets with a test and puts changed ones in their place. A line
 * counts as told once one of its remarks reaches a run, and the other lines are returned.
 */
import { readDistances } from '../../values/readDistances.ts';
import { readTimes } from '../../values/readAmounts.ts';
import type { Reading } from '../../values/Reading.ts';
import { numbered } from '../../work/entries.ts';
import { toImportedSets } from '../../work/readWork.ts';
import type { SaidSet } from '../../work/tellParts.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import type { RunRemark } from './readRunRemarks.ts';
import {
  EASY,
  hasRepeats,
  isFast,
  isPaceOfRace,
  isPlainRun,
  isRace,
  isRepeat,
  isRun,
  metresOf,
  type RunPart,
} from './runKinds.ts';
import type { PlanEntry, PlanLine } from '../Told.ts';

interface Session {
  entry: PlanEntry;
  day: PlanDay;
  week: PlanWeek;
}

const IS_TIME = /min|sec|seg|['’"”]|\ds$/i;
const EASY_END =
  /cool[\s-]?down|vuelta\s+a\s+la\s+calma|(?<!\p{L})(?:easy|jog(?:ging)?|suaves?|trot\p{L}*)(?!\p{L})/iu;
const IN_METRES = /\d{3}\s*m(?!\p{L})|\d\s*km?(?!\p{L})/iu;
const IS_MOVED = /jog|walk|float|trot|camin/i;
const IS_WARM_UP = /warm|calent|calient/i;

const addWords = (set: SaidSet, ...words: readonly (string | undefined)[]): SaidSet => ({
  ...set,
  said: [...new Set([set.said, ...words].filter(Boolean))].join(', '),
});

const listRuns = (weeks: readonly PlanWeek[]): Session[] =>
  weeks.flatMap((week) =>
    week.days.flatMap((day) => day.entries.filter(isRun).map((entry) => ({ entry, day, week }))),
  );

/** The sessions that something is run before and after: never an easy one among fast ones. */
function listFast(sessions: readonly Session[], { weekdays, isOfRepeats }: RunRemark): Session[] {
  const ofDay = sessions.filter(
    ({ day }) => weekdays.length === 0 || (day.weekday && weekdays.includes(day.weekday)),
  );
  const fast = ofDay.filter(({ entry, day }) =>
    (isOfRepeats && weekdays.length === 0 ? hasRepeats : isFast)(entry, day),
  );
  // Naming weekdays is enough: if none of their runs is fast, all of them are taken. With no
  // weekday named, the list stays empty.
  return fast.length > 0 || weekdays.length === 0 ? fast : ofDay;
}

function runAround({ entry, day }: Session, { around, notes }: RunRemark, reading: Reading): boolean {
  const sets: readonly SaidSet[] = entry.exerciseData ?? [];
  // A session with its own warm-up is left alone but still counts as reached, so the remark isn't
  // returned as untold.
  if (sets.some(({ setType, said = '' }) => setType === 'warmup' || IS_WARM_UP.test(said))) return true;
  const toSet = (way: string) => {
    const [target] = IS_TIME.test(way)
      ? readTimes(way, { pick: (low) => low }).map((DURATION) => ({ DURATION }))
      : readDistances(way, reading);
    return target ? toImportedSets([{ target }]) : [];
  };
  const before = around.flatMap(({ way, isFirst }) =>
    isFirst ? toSet(way).map((set): SaidSet => ({ ...set, setType: 'warmup' })) : [],
  );
  // "10 min easy before and 10 min after"
  const all = around.map(({ words }) => words).join(' ');
  // A part without a word of its own borrows one from all parts: "10 min after" gets "easy" from
  // "10 min easy before".
  const after = around.flatMap(({ way, isLast, words }) =>
    isLast ? toSet(way).map((set) => addWords(set, (EASY_END.exec(words) ?? EASY_END.exec(all))?.[0])) : [],
  );
  entry.exerciseData = numbered([...before, ...sets, ...after]);
  day.notes = [...new Set([...day.notes, ...notes])];
  return before.length + after.length > 0;
}

const hasRest = ({ setMeasurements }: SaidSet) =>
  setMeasurements?.some(({ measurementCode }) => measurementCode === 'REST') ?? false;

/** Changes the parts of all runs that are meant, and tells whether there are any. */
function changeParts(
  sessions: readonly Session[],
  isMeant: (part: RunPart) => boolean,
  change: (set: SaidSet) => SaidSet,
): boolean {
  let isChanged = false;
  for (const session of sessions) {
    const { entry } = session;
    const sets: readonly SaidSet[] = entry.exerciseData ?? [];
    // The sets are picked before any is replaced, since isRepeat finds a set and its neighbours by
    // identity in entry.exerciseData, which must still hold the old ones.
    const meant = sets.filter((set) => set.setType !== 'warmup' && isMeant({ ...session, set }));
    entry.exerciseData = sets.map((set) => (meant.includes(set) ? change(set) : set));
    isChanged ||= meant.length > 0;
  }
  return isChanged;
}

/** "Week 2: 7x400 m" rests and runs as "week 1: 6x400 m, 90 s jog" did. */
function keepRecovery(sessions: readonly Session[]) {
  // Repeats are matched by their metres, and the latest with words or a rest is the model. After
  // 6x400 m with a rest of 90, bare 400s in a later week get that rest and its words, while 800s
  // stay bare until such an 800 has come.
  const known = new Map<number, SaidSet>();
  const isBare = (set: SaidSet) => !set.said && !hasRest(set);
  // Repeats told by time measure 0 metres and would all share one key, so they are left out.
  changeParts(
    sessions,
    (part) => isRepeat(part) && metresOf(part.set) > 0,
    (set) => {
      const before = known.get(metresOf(set));
      if (!isBare(set)) known.set(metresOf(set), set);
      if (!before || !isBare(set)) return set;
      const rests = before.setMeasurements?.filter(({ measurementCode }) => measurementCode === 'REST') ?? [];
      return {
        ...addWords(set, before.said),
        setMeasurements: [...(set.setMeasurements ?? []), ...rests],
      };
    },
  );
}

/** "1:30 jog" is no pace. */
const PACED =
  /\d:\d\d(?!\s*(?:min\p{L}*\s*)?(?:(?:of|de)\s+)?(?:easy|slow|jog|walk|float|rest|suave|trot|anda|camin|rec|desc))/iu;

/** Says at each run what the plan says once of all that are run so. Tells the lines that no run is meant by. */
export function tellRunRemarks(
  weeks: readonly PlanWeek[],
  remarks: ReadonlyMap<PlanLine, RunRemark>,
  reading: Reading,
  byFeel: readonly number[],
): PlanLine[] {
  const runs = listRuns(weeks);
  const sessions = runs.filter(({ entry, day }) => !isRace(entry, day));
  // Only the last race of the plan can take race paces, and none of the races gets rests, warm-ups
  // or manners.
  const [race] = runs.filter((run) => !sessions.includes(run)).slice(-1);
  const told = new Set<PlanLine>();
  const note = (line: PlanLine, isTold: boolean) => isTold && told.add(line);
  for (const [line, remark] of remarks) {
    const { around, rests, mannerOfAll } = remark;
    for (const { kinds, way } of rests) {
      // "Jog 400 m between the miles"
      const [seconds] = IN_METRES.test(way) ? [] : readTimes(way, { pick: (low) => low });
      const rest = { measurementCode: 'REST', preferredUnit: null, measurementValue: seconds ?? null };
      // A set that has a rest keeps it. Otherwise "90 s" adds a rest of 90, "90 s jog" adds the
      // words as well, and "jog 400 m" adds only words, as it gives no seconds.
      const isMeant = (part: RunPart) => !hasRest(part.set) && kinds.some((is) => is(part));
      note(
        line,
        changeParts(sessions, isMeant, (set) => ({
          ...addWords(set, IS_MOVED.test(way) || !seconds ? way : undefined),
          ...(seconds && { setMeasurements: [...(set.setMeasurements ?? []), rest] }),
        })),
      );
    }
    if (around.length > 0)
      for (const session of listFast(sessions, remark)) note(line, runAround(session, remark, reading));
    note(
      line,
      changeParts(
        sessions,
        (part) => !EASY.test(part.set.said ?? '') && (mannerOfAll?.kinds.some((is) => is(part)) ?? false),
        (set) => addWords(set, mannerOfAll?.manner),
      ),
    );
  }
  // This has to come before the paces: they add words, and a set with words is no longer bare.
  keepRecovery(sessions);
  const all = [...remarks].flatMap(([line, { paces }]) => paces.map((one) => ({ line, ...one })));
  // Paces are tried in order, so one like "5:00/km" that a set has received keeps later ones off
  // it.
  const isPaced = ({ set, entry }: RunPart) => PACED.test(`${set.said ?? ''} ${entry.exerciseNotes ?? ''}`);
  for (const { line, kinds, pace, words } of all) {
    const add = (set: SaidSet) => addWords(set, pace);
    note(
      line,
      changeParts(sessions, (part) => !isPaced(part) && kinds.some((is) => is(part)), add),
    );
    const isOfRace = (part: RunPart) => !isPaced(part) && isPaceOfRace(words, part.set);
    note(line, changeParts(race ? [race] : [], isOfRace, add));
  }
  // "Sunday: 12 km" is run as all that isn't fast.
  const easy = all.find(({ words }) => EASY.test(words));
  // Plain runs have no words yet, so a run that a pace above has reached isn't touched again, and
  // weekdays run by feel are passed over.
  if (easy)
    changeParts(
      sessions,
      (part) => isPlainRun(part) && !byFeel.includes(part.day.weekday ?? 0),
      (set) => addWords(set, EASY.exec(easy.words)?.[0].toLowerCase(), easy.pace),
    );
  return [...remarks.keys()].filter((line) => !told.has(line));
}
