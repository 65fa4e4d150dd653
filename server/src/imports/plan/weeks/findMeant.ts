import { holdsName, isCalled, isMainLift } from '../../names/isCalled.ts';
import { isOfKind } from '../../names/isOfKind.ts';
import { COMPOUNDS, IS_BODYWEIGHT, PART_OF_BODY } from '../../names/lifts.ts';
import { toUsualName } from '../../names/usualNames.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { Target } from '../../values/WrittenSet.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { type Entry, has } from '../Entry.ts';
import { isCalledSo } from '../facts/readHead.ts';
import type { Session } from './Week.ts';

/** Whether an exercise of a session is meant. */
export type IsMeant = (entry: Entry, session: Session) => boolean;

const ALL =
  /^(?:(?:of|on|for|in|to|after|between|entre|en|para|de|a|tras|per|por)\s+)*(?:(?:the|el|los|las|lo|all|every|each|cada|tod[oa]s?|both)\s+)*(?:rest|else|others?(?:\s+(?:lifts|ones|stuff|exercises))?|everything(?:\s+else)?|all|each(?:\s+(?:one|exercise))?|exercises?|(?:work(?:ing)?\s+)?sets?|lifts?|moves?|stations?|them|those|resto|dem[aá]s|otr[oa]s|tod[oa]s?|ejercicios?|series?|weights?|pesos?|sessions?|sesiones)$/iu;
const ALL_OVER =
  /across\s+the\s+board|^\W*(?:for\s+|on\s+)?all\s+of\s+(?:it|them|these)\W*$|within\s+each\s+(?:block|phase)/i;
const ALL_BUT =
  /^\W*(?:everything|all|todo|tod[oa]s)\s+(?:.*\s)?(?:after|but|except|besides|menos|salvo|excepto|tras)\s+(.+)$/iu;
const LEADS =
  /^(?:(?:of|on|for|in|to|after|between|entre|en|para|de|a|tras|the|el|los|las|la|all|every|each|cada|tod[oa]s?|both|your|tu|anything|que)\s+)+/iu;
const BEHIND =
  /\s+(?:(?:of|in|on|de|en)\s+)?(?:each|every|the|cada|la|el)\s+(?:days?|workouts?|sessions?|d[ií]as?|entrenos?|sesi[oó]n)$/iu;

/** "Everything else" and "the others" */
export const areAll = (called: string): boolean =>
  ALL_OVER.test(called) || ALL.test(called.trim().replace(BEHIND, ''));
/** "Everything but the planks" */
export const areMost = (called: string): boolean => areAll(called) || ALL_BUT.test(called);
/** "Between rounds" and "after each superset" */
export const areRounds = (called: string): boolean =>
  /round|vuelta|ronda|circuit|super|pair|pareja|both/i.test(called) && !/exercise|ejercicio/i.test(called);

const LEGS =
  /squat|deadlift|\brdl|lunge|leg|hip|glute|calf|hamstring|quad|step-?up|good morning|thruster|clean|snatch/i;
const LETTERS =
  /^(?:(?:of|on|for|the|after|[Aa]ll|[Bb]oth|every|each|los|las|en|de)\s+)*([A-G])(?:['’]?s|\s+(?:exercises?|lifts?|ones|ejercicios?))?$/;
const OF_EFFORT = /(?<!\p{L})r(?:pe|ir)(?!\p{L})/iu;

const listWork = ({ entries }: Session) =>
  entries.filter(({ group }) => group?.type !== 'WARMUP' && group?.type !== 'COOLDOWN');

/** "The first two", "the main lift" and "the last exercise" */
function readPlaces(name: string): IsMeant | undefined {
  const said = inDigits(name);
  const [count = 1] = listNumbers(said);
  const placeOf: (entry: Entry, session: Session) => number = (entry, session) =>
    listWork(session).indexOf(entry);
  if (/^(?:\d\s+)?(?:first|primer[oa]?s?)(?:\s|$)/i.test(said))
    return (entry, session) => {
      const place = placeOf(entry, session);
      return place >= 0 && place < count;
    };
  if (/^(?:main|big|principal)\s+(?:lift|exercise|movement)$|^(?:lift|ejercicio)\s+principal$/i.test(said))
    return (entry, session) => placeOf(entry, session) === 0;
  if (/^(?:second|segund[oa])/i.test(said)) return (entry, session) => placeOf(entry, session) === 1;
  if (/^(?:last|[uú]ltim[oa])/i.test(said)) return (entry, session) => entry === listWork(session).at(-1);
  return undefined;
}

/** Tells which exercises are meant by "the first two", "accessories", "A", "upper body", "Tuesday" or a name. */
export function findMeant(called: string, sessions: readonly Session[]): IsMeant {
  if (areAll(called)) return () => true;
  // "Everything after the bench"
  const [, left] = ALL_BUT.exec(called) ?? [];
  if (left) {
    const isLeft = findMeant(left, sessions);
    return (entry, session) => !isLeft(entry, session);
  }
  const name = called
    .trim()
    .replace(LEADS, '')
    .replace(BEHIND, '')
    .replace(/['’]s$/, '');
  const places = readPlaces(name);
  if (places) return places;
  const entries = sessions.flatMap((session) => session.entries);
  const exact = SAME.slice(0, 2).find((is) => entries.some(({ exerciseName }) => is(exerciseName, name)));
  if (exact) return ({ exerciseName }) => exact(exerciseName, name);
  if (/^main\s+set$/i.test(name)) return ({ sets }) => sets.length > 1;
  const [, count, reps] = /^(\d+)\s*x\s*(\d+)(?!\d)/i.exec(name) ?? [];
  // "The 1x5 lifts"
  if (count && reps)
    return ({ sets }) =>
      sets.length === Number(count) && sets.every(({ target }) => String(target['REPS']) === reps);
  const [, way, unit] = /^(\d+)\s*(km?|m)?$/i.exec(name) ?? [];
  if (way)
    return ({ sets }) =>
      sets.some(({ target }) => metresOf(target) === Number(way) * (/k/i.test(unit ?? '') ? 1000 : 1));
  if (/accessor|assistance|accesorio|asistencia|other\s+stuff/i.test(name))
    return (entry, session) =>
      entries.some(({ isMain }) => isMain) ? !entry.isMain : listWork(session).indexOf(entry) > 0;
  const [, letters] = LETTERS.exec(called.trim()) ?? [];
  if (letters && entries.some(({ number }) => number.includes(letters)))
    return ({ number }) => number.includes(letters);
  if (OF_EFFORT.test(name)) return ({ sets }) => sets.some((set) => has(set, 'RPE'));
  const [, part] = PART_OF_BODY.exec(name) ?? [];
  if (part) return ({ exerciseName }) => LEGS.test(exerciseName) === /lower|leg|inferior|pierna/i.test(part);
  const weekdays = readWeekdays(name);
  if (weekdays.length > 0) return (_entry, { weekday }) => weekdays.includes(weekday ?? 0);
  if (
    sessions.some(
      ({ head }) =>
        head.title && isCalledSo(head.title, name) && !entries.some((entry) => isNamed(entry, name)),
    )
  )
    return (_entry, { head }) => isCalledSo(`${head.name} ${head.title}`, name);
  const names = entries.map(({ exerciseName }) => exerciseName);
  if (names.some((one) => isMainLift(one, name) !== undefined))
    return (entry) => entry.isMain ?? isMainLift(entry.exerciseName, name) ?? false;
  if (/barbell|barra|compound/i.test(name))
    return ({ exerciseName }) => COMPOUNDS.test(exerciseName) && !IS_BODYWEIGHT.test(exerciseName);
  const isSame = SAME.find((is) => names.some((one) => is(one, name)));
  if (isSame) return ({ exerciseName }) => isSame(exerciseName, name);
  const isWritten = (entry: Entry) => isNamed(entry, name);
  if (entries.some(isWritten)) return isWritten;
  return ({ exerciseName }) => isOfKind(exerciseName, name) ?? false;
}

/** As closely as any of them is: beside a front squat, "squat" is the other one. */
const SAME: readonly ((name: string, called: string) => boolean)[] = [
  (name, called) => name.toLowerCase() === called.toLowerCase(),
  isCalled,
  (name, called) =>
    (toUsualName(name) ?? name).toLowerCase() === (toUsualName(called) ?? called).toLowerCase(),
  holdsName,
];

/** "The chair" is how "getting up from the chair" was written. */
const isNamed = ({ called }: Entry, name: string): boolean =>
  ` ${called.toLowerCase()} `.includes(` ${name.toLowerCase()} `);

/** "1 km" and "1000 m" are as far. */
const metresOf = (target: Target): number =>
  Number(target['DISTANCE:M'] ?? Number(target['DISTANCE']) * 1000);
