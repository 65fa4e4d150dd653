/*
 * Turns the planned days of one week into numbered program days whose entries are ready for
 * import. The week is first filled up with rest days and outings, and only then does each day get
 * its number. Within a day the warm-up moves to the front before anything else, because the later
 * steps look at neighbouring entries: rest moves between the two of a superset, and a group's
 * closing rest goes to its last member. Group names are settled once for the whole day, as the
 * exported group ids are made from them.
 */
import type { ImportedDay, ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { ProgramDayType } from '@corvanta/shared/src/workout/Workout';
import { dropTotal } from '../../work/dropTotal.ts';
import { restAtEnd, restOf, withRest } from '../../work/entries.ts';
import { tellParts } from '../../work/tellParts.ts';
import { withTopSetShares } from '../../work/topSets.ts';
import { capitalize } from '../capitalize.ts';
import { isRecovery, isRestDay, WEEKDAY_NAMES } from '../heads.ts';
import { type Outing, withOutings } from './outings.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { type Rests, withRestDays } from './restDays.ts';
import type { PlanEntry } from '../Told.ts';

/** The days of a week as the program has them, with those between the sessions. */
export function toProgramDays(
  { days, number }: PlanWeek,
  rests: Rests,
  outings: readonly Outing[],
  isSpanish: boolean,
): ImportedDay[] {
  const title = isSpanish ? 'Descanso' : 'Rest';
  // One object stands for every rest day, and withRestDays finds it again by identity, so pass
  // this same object on and don't change it per day.
  const rest: PlanDay = { head: { weekdays: [], title, name: '' }, notes: [], entries: [] };
  return withOutings(withRestDays(days, rests, rest), outings, rest).map((day, index) =>
    toDay(day, number, index + 1, isSpanish),
  );
}

function toDay(
  { head, weekday, notes, entries }: PlanDay,
  weekNumber: number,
  dayNumber: number,
  isSpanish: boolean,
): ImportedDay {
  const said = capitalize(head.title || head.name);
  // Recovery is tested before rest. The result counts only for a day without entries: one titled
  // "Rest" that still holds exercises stays a workout.
  const without: ProgramDayType = isRecovery(said) ? 'ActiveRecovery' : isRestDay(said) ? 'Rest' : 'Workout';
  return {
    weekNumber,
    dayNumber,
    workoutTitle: said || (weekday ? WEEKDAY_NAMES[weekday - 1] : undefined) || `Day ${dayNumber}`,
    workoutDescription: [...new Set(notes)].join('\n') || null,
    programDayType: entries.length > 0 ? 'Workout' : without,
    workoutData: toEntries(putWarmUpFirst(entries), isSpanish),
  };
}

/** Below all exercises "Warm-up: 5 min bike" is still done before them. */
function putWarmUpFirst(entries: readonly PlanEntry[]): PlanEntry[] {
  // "Before that 5 minutes of mobility"
  const isAlone = ({ group, exerciseData }: PlanEntry) =>
    !group && exerciseData?.length === 1 && exerciseData[0]?.setType === 'warmup';
  // The second call gets no such entry any more, so it goes straight on to the groups below.
  if (entries.some(isAlone))
    return [...entries.filter(isAlone), ...putWarmUpFirst(entries.filter((one) => !isAlone(one)))];
  const end = entries.findLastIndex(({ group }) => group?.type !== 'COOLDOWN') + 1;
  // Only warm-up groups at the very end, or right before the closing cool-down, move. Squat, row,
  // warm-up, cool-down gives end 3 and start 2, hence warm-up, squat, row, cool-down. Without such
  // a warm-up start equals end and the order stays.
  const start = entries.slice(0, end).findLastIndex(({ group }) => group?.type !== 'WARMUP') + 1;
  return [...entries.slice(start, end), ...entries.slice(0, start), ...entries.slice(end)];
}

function toEntries(written: readonly PlanEntry[], isSpanish: boolean): ImportedEntry[] {
  const entries = restBehindPairs(written);
  const names = nameGroups(entries);
  return entries.map(({ group, ...entry }, index) => {
    const {
      line: _line,
      changes: _changes,
      isOfEach: _isOfEach,
      isSubject: _isSubject,
      parts: _parts,
      ofWeek: _ofWeek,
      ...own
    } = entry;
    dropTotal(own);
    // Compares with the next entry only, so the members of a group must stand side by side.
    const isLast = group !== undefined && entries[index + 1]?.group?.id !== group.id;
    const between = group?.between ? withRest(own, group.between) : own;
    const rested = isLast && group.pause ? withRest(between, group.pause, true) : between;
    if (isLast && group.behind) restAtEnd(rested, group.behind);
    const name = group && names.get(group.id);
    return {
      ...withTopSetShares(tellParts(rested), isSpanish),
      ...(name && {
        exerciseGroupId: name.toLowerCase(),
        exerciseGroupName: name,
        exerciseGroupType: group.type,
      }),
      exerciseOrder: index + 1,
    };
  });
}

const hasRest = ({ exerciseData }: PlanEntry) => JSON.stringify(exerciseData).includes('"REST"');

/** "A1 Squat 3x8, 2 min" and "A2 Row 3x10" rest behind both. */
function restBehindPairs(entries: readonly PlanEntry[]): PlanEntry[] {
  return entries.map((entry, index) => {
    const [before, next] = [entries[index - 1], entries[index + 1]];
    // Holds when the first has a rest, the second has none and the group itself names no pause.
    const isPair = (one: PlanEntry | undefined, other: PlanEntry | undefined) =>
      one?.group?.type === 'SUPERSET' &&
      one.group.id === other?.group?.id &&
      !one.group.pause &&
      hasRest(one) &&
      !hasRest(other);
    if (isPair(entry, next)) return { ...entry, exerciseData: withoutRest(entry) };
    // Reads the entry as it was written, not the mapped one, so the rest taken from the first is
    // still there to give to the second.
    const rest = before && isPair(before, entry) ? restOf(before) : 0;
    return rest ? withRest(entry, rest, true) : entry;
  });
}

const withoutRest = ({ exerciseData }: PlanEntry) =>
  (exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: (set.setMeasurements ?? []).filter(({ measurementCode }) => measurementCode !== 'REST'),
  }));

/** "3 rounds" are four in a week that adds one. */
const ROUNDS = /^\d+(?=(?:x|\s+(?:rounds|rondas|vueltas))$)/i;

/** Two circuits of a day have two names. */
function nameGroups(entries: readonly PlanEntry[]): ReadonlyMap<number, string> {
  const names = new Map<number, string>();
  for (const { group } of entries) {
    if (!group || names.has(group.id)) continue;
    const sets = entries.map((one) =>
      one.group?.id === group.id
        ? (one.exerciseData?.filter(({ setType }) => setType !== 'warmup').length ?? 0)
        : 0,
    );
    // The member with the most sets decides, warm-ups not counted: "3 rounds" with four working
    // sets becomes "4 rounds". With one set or none the name stays as written.
    const rounds = Math.max(...sets);
    const called = rounds > 1 ? group.name.replace(ROUNDS, String(rounds)) : group.name;
    let [name, count] = [called, 1];
    // A second "3 rounds" becomes "3 rounds (2)" and a third "3 rounds (3)"; under one name they
    // would share an id.
    while ([...names.values()].includes(name)) name = `${called} (${(count += 1)})`;
    names.set(group.id, name);
  }
  return names;
}
