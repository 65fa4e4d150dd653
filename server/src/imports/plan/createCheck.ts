import { checkTime } from '../limitTime.ts';
import { findSame } from '../names/findSame.ts';
import { isCalled, isMainLift, sharesName } from '../names/isCalled.ts';
import { isOfKind } from '../names/isOfKind.ts';
import { BASICS, COMPOUNDS } from '../names/lifts.ts';
import { rememberAnswers } from '../names/rememberAnswers.ts';
import { toUsualName } from '../names/usualNames.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readWeekdays } from './heads.ts';
import { isMeant as isMeantByManner } from './isMeant.ts';
import type { PlanDay } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

/** "Everything", "all exercises" and "the rest" */
export const OTHERS =
  /^\W*(?:(?:on|for|en|para|per|within|of|between|entre|after|tras|to|a)\s+)*(?:the\s+|el\s+|los\s+|las\s+|lo\s+|all\s+(?:of\s+)?|each\s+|every\s+|cada\s+|tod[oa]s?\s+)*(?:rest(?:\s+of\s+(?:it|them|these))?|else(?:where)?|otherwise|others?(?:\s+(?:one|two|three))?|everything(?:\s+else)?|all|each(?:\s+one)?|cada(?:\s+un[oa])?|(?:three|four|five|[3-5])(?:\s+lifts|\s+exercises)?|exercises?|(?:work(?:ing)?\s+)?sets?|lifts?|blocks?|moves?|stations?|movements?|resto|dem[aá]s|otr[oa]s(?:\s+(?:dos|tres|cuatro|\d))?|tod[oa]s?|ejercicios?|series?|weights?|pesos?)\W*$/iu;
/** "Everything after bench" */
const ALL_BUT =
  /^\W*(?:everything|all|todo|tod[oa]s)\s+(?:.*\s)?(?:after|but|except|besides|menos|salvo|excepto|tras)\s+(.+)$/iu;
/** "Everything in session 1" */
const ALL_IN =
  /^\W*(?:everything|all|todo)\s+(?:in|on|from|of|de|en)\s+(?:(?:the|la|el)\s+)?((?:session|day|workout|sesi[oó]n|d[ií]a|entreno)\s+(?:\d|[A-F]))\W*$/iu;
/** "(Not the planks)" */
const EXCEPTED =
  /^\W*(?:(?:but|pero)\s+)?(?:not|except|apart\s+from|no|menos|salvo|excepto)\s+(?:(?:for|on|en|the|las?|los|el)\s+)*(\p{L}[^,;]*?)\W*$/iu;
export const readException = (note: string): string[] => EXCEPTED.exec(note)?.slice(1) ?? [];
const SMALL = /isolation|small|aislamiento|analític|peque[nñ]/i;
const MAIN =
  /^\W*(?:(?:on|for|of|en|de|the|all|your|los)\s+)*(?:main|big|heavy|principal|b[aá]sicos)|(?:principales|grandes|b[aá]sicos)\W*$/i;
/** All that comes behind the main lift. */
export const FURTHER = /accessor|assistance|accesorio|asistencia/i;
export const areSmall = (called: string) => SMALL.test(called) || FURTHER.test(called);
const MANNERS =
  /^(?:long|easy|slow|tempo|steady|fast|recovery)\s+(?:runs?|rides?|walks?|swims?|jogs?)$|^(?:tirada|rodaje|carrera)\s+(?:larg[oa]|suave)$/i;

/** Tells whether "the first two", "main lifts", "Tuesdays", "isolation" or an exercise's name mean an exercise of a day. */
export function createCheck(days: readonly PlanDay[]) {
  checkTime();
  const names = [
    ...new Set(days.flatMap(({ entries }) => entries.map(({ exerciseName }) => exerciseName ?? ''))),
  ];
  const findMeant = rememberAnswers((called) => {
    // "Biceps" and "the machines", where no exercise is called so
    const isKind =
      !names.some((one) => sharesName(one, called)) && names.some((one) => isOfKind(one, called));
    return isKind ? (name: string) => isOfKind(name, called) === true : findSame(names, called);
  });
  const letters = new Set(days.flatMap(({ entries }) => entries.flatMap((entry) => letterOf(entry) ?? [])));
  const all = days.flatMap(({ entries }) => entries);
  const areMainTold = all.some(({ isMain }) => isMain) && !all.every(({ isMain }) => isMain);
  const isNamed = (called: string, day: PlanDay, index: number): boolean => {
    if (OF_DAY.test(called)) return isDayCalled(day, called);
    // "The Saturday run"
    const [, weekday, run] = OF_WEEKDAY.exec(called) ?? [];
    if (weekday) return isDayCalled(day, weekday) && (!run || isNamed(run, day, index));
    // Nobody counts the warm-up.
    const first = day.entries.filter(({ group }) => group?.type === 'WARMUP').length;
    if (FIRST_ONES.test(called)) {
      const end = day.entries.findIndex(
        ({ exerciseName }, at) => at > first && !BASICS.test(exerciseName ?? ''),
      );
      return index >= first && (end < 0 || index < end);
    }
    const places = readPlaces(called, day.entries.length - first);
    if (places) return index - first >= places.from && index - first < places.to;
    const [, numbers] = NUMBERED.exec(called) ?? [];
    if (numbers) return listNumbers(numbers).includes(index - first + 1);
    const name = day.entries[index]?.exerciseName ?? '';
    // Beside a bench press, an incline press isn't meant by "bench press".
    const isBig = isMainLift(name, called);
    // Where nobody lifts a barbell, the leg press is big.
    if (isBig === false && !names.some((one) => isMainLift(one, called))) return COMPOUNDS.test(name);
    if (isBig !== undefined) return isBig;
    return findMeant(called)(name);
  };
  const check = (written: string, day: PlanDay, index: number): boolean => {
    const entry = day.entries[index];
    if (!entry) return false;
    // "Bench & squat" are two.
    const each = written.split(BETWEEN_NAMES).filter(Boolean);
    if (each.length > 1 && each.every((one) => names.some((name) => isCalled(name, toUsualName(one) ?? one))))
      return each.some((one) => check(one, day, index));
    const [, place] = ALL_IN.exec(written) ?? [];
    if (place) return isDayCalled(day, place);
    const [, left] = ALL_BUT.exec(written) ?? [];
    if (left) return !check(left, day, index);
    if (areMainTold && MAIN.test(written)) return entry.isMain === true;
    if (FURTHER.test(written)) return areMainTold ? !entry.isMain : index > 0;
    if (SMALL.test(written)) return !COMPOUNDS.test(entry.exerciseName ?? '');
    const called = written
      .replace(
        /^(?:(?:on|for|en|para|of|all|the|that|those|to|each|every|cada|de|los|las|el|la|between|entre|after|tras)\s+)+/i,
        '',
      )
      .replace(/(?<=\dx\d+)(?:s|\s+\p{L}+)$/u, '');
    const known = (toUsualName(called) ?? called).replace(OF_EACH_DAY, '');
    // Beside an "upper (light)", "heavy days" aren't the heavy lifts.
    if (OF_DAY.test(known) && days.some((one) => isDayCalled(one, known))) return isDayCalled(day, known);
    // "The A and B exercises" of "A1", "A2" and "B1"
    const [, pairs] = PAIRS.exec(known) ?? [];
    if (pairs)
      return (pairs.toUpperCase().match(/(?<!\p{L})[A-F](?!\p{L})/gu) ?? []).some((pair) =>
        letterOf(entry)?.startsWith(pair),
      );
    // "2 in the tank on A" is said of what is numbered so.
    if (letters.has(known.toUpperCase())) return letterOf(entry) === known.toUpperCase();
    // "Heavy = 85%" is said of the days that are called so.
    if (days.some(({ head }) => isTitle(head.title, known))) return isTitle(day.head.title, known);
    if (isMeantByManner(known, entry, day)) return true;
    // "Long run" is one of several runs.
    if (MANNERS.test(known)) return false;
    return [known, ...known.split(BETWEEN_NAMES)].some((one) => one && isNamed(one, day, index));
  };
  return check;
}

const isTitle = (title: string, called: string) => title.toLowerCase() === called.toLowerCase();

const PAIRS =
  /^([A-F](?:\s*(?:,|&|and|y)\s*[A-F])*)\s+(?:exercises?|lifts?|movements?|pairs?|super-?sets?|ejercicios?|parejas?)$/i;

/** "A" of "A. Squat 3x5" */
export const letterOf = ({ line: { text, marks } }: PlanEntry): string | undefined =>
  /^\W*([A-F]\d?)\W*$/.exec(text.slice(0, marks.find(({ tag }) => tag !== 'number')?.start))?.[1];

/** "The first exercise of each day" and "the main lift each day" */
const OF_EACH_DAY =
  /\s+(?:(?:of|in|on|from|de|en)\s+)?(?:each|every|the|cada|la|el)\s+(?:days?|workouts?|sessions?|routines?|d[ií]as?|rutinas?|entrenos?|entrenamientos?|sesi[oó]n)\W*$/iu;
const BETWEEN_NAMES = /\s*(?:,|&|\/|\s(?:and|y)\s)\s*/i;

/** "The first exercises" are the heavy ones that a day begins with. */
const FIRST_ONES =
  /^(?:(?:the|los)\s+)?(?:first|primeros)\s+(?:(?:big|grandes|heavy)\s+)?(?:exercises|lifts|movements|ejercicios)$/iu;
const PLACES =
  /^(?:(?:the|los|las|el|la)\s+)?(?:(\d)\s+)?(first|big|main(?=\s+(?:exercise|lift|movement)$)|second|third|segund[oa]|tercer[oa]?|last|primer[oa]?s?|[uú]ltim[oa]s?)(?:\s+(\d))?(?:\s+(?:exercises?|lifts?|movements?|ejercicios?))?$/iu;

/** Which of so many exercises "the first two" and "the main lift" are. Undefined for names. */
function readPlaces(written: string, count: number): { from: number; to: number } | undefined {
  const [all, before, place = '', behind] = PLACES.exec(inDigits(written)) ?? [];
  if (!all) return undefined;
  const wanted = listNumbers(before ?? behind ?? '')[0] ?? 1;
  const further = /^s/i.test(place) ? 1 : /^t/i.test(place) ? 2 : 0;
  if (further) return { from: further, to: further + wanted };
  return /^(?:last|[uú])/i.test(place) ? { from: count - wanted, to: count } : { from: 0, to: wanted };
}

/** "Exercises 1 and 2", "number 1", "#1" and only "1" */
const NUMBERED =
  /^(?:(?:exercises?|ejercicios?|n[uú]meros?|numbers?)\s+|#\s*)?(\d(?:\s*(?:,|&|and|y)\s*\d)*)$/i;

const OF_WEEKDAY =
  /^((?:mon|tues|wednes|thurs|fri|satur|sun)days?(?:['’]s)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?:\s+(.+))?$/i;
const OF_DAY = /(?<!\p{L})(?:days?|d[ií]as?|sessions?|sesi[oó]n|workouts?|entrenos?)(?!\p{L})/iu;

/** "Heavy day", "Tuesdays" and "day 2" */
function isDayCalled({ head, weekday }: PlanDay, called: string): boolean {
  const weekdays = readWeekdays(called);
  if (weekdays.length > 0) return weekdays.includes(weekday ?? head.weekdays[0] ?? 0);
  const title = `${head.name} ${head.title}`
    .replaceAll(/[\s()]+/g, ' ')
    .trim()
    .toLowerCase();
  const kind = called.replace(OF_DAY, '').trim().toLowerCase();
  return title === called.toLowerCase() || ` ${title}`.includes(` ${kind}`);
}
