import type { Mark } from '../../marks/tags.ts';
import { cutLine, hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { inDigits } from '../../values/numbers.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { readWork } from '../../work/readWork.ts';
import { readWeekdays } from '../heads.ts';
import { listAppointments } from './appointments.ts';
import type { PlanDay } from '../PlanDay.ts';
import type { PlanLine } from '../Told.ts';

/** What somebody does on a day without a session: "on the other days go for a 20 min walk". */
export interface Outing {
  text: string;
  /** None for all days that are free, or for as many of them as are told. */
  weekdays: readonly number[];
  most: number;
  /** "But not on Sunday" */
  except: readonly number[];
  /** Comes to the session of its day. */
  isAdded: boolean;
  day: PlanDay;
}

const OTHER_DAYS =
  /(?<!\p{L})(?:(?:other|rest|off|non-?\s?(?:gym|training|lifting))\s+days|days\s+(?:off|(?:in\s+)?between)|(?:dem[aá]s|otros)\s+d[ií]as|resto\s+de\s+(?:los\s+)?d[ií]as|d[ií]as\s+(?:de\s+descanso|libres|que\s+no\s+\p{L}+)|days\s+(?:(?:that|when)\s+)?you(?:['’]re\s+not|\s+(?:do|are)n['’]?t)\s+\p{L}+)(?!\p{L})/iu;
const WAY =
  /(?<!\p{L})(?:walk(?:ing|s)?|cardio|elliptical|el[ií]ptica|camin(?:a|ar|ata|atas|e|es)|paseos?|pasear?|andar|cycl(?:e|ing)|bike|bici(?:cleta)?|swim(?:ming)?|nadar?|runs?|jogs?|correr|yoga|steps|pasos|core|abs|abdominales|pilates|stretch(?:es|ing)?|estiramientos|mobility|movilidad)(?!\p{L})/iu;
const STEPS = /steps|pasos/i;
const TIME =
  /\d+(?:\s*(?:-|–|to|a)\s*\d+)?[\s-]*(?:min\p{L}*|['’]|h(?:ours?|oras?|rs?)?(?!\p{L}))|half\s+an\s+hour|media\s+hora|an\s+hour|una\s+hora/iu;
const DISTANCE = /\d+(?:[.,]\d+)?\s*(?:km?|miles?|millas?)(?!\p{L}|\s+(?:steps|pasos))/iu;

const NAMED_DAY =
  /^\W*(?:(?:and|then|on|at|the|y|el|los|las|en|if\s+you\s+(?:can|want|like)|si\s+(?:puedes|quieres|te\s+apetece)),?\s+)*(?:(?:mon|tues?|wed(?:nes|s)?|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:days?)?|weekends?|lunes|martes|mi[eé](?:rcoles)?|jueves|viernes|s[aá]b(?:ados?)?|domingos?|findes?)(?!\p{L})/iu;
const ASKS =
  /(?<!\p{L})(?:go|get|do|try|take|head|just|maybe|if|sal(?:es)?|haz|ve|vete|intenta|puedes|si)(?!\p{L})/iu;
/** "Add 10 min of abs on Mondays", and not "add 5 min to the walk each Monday" */
const ADDS = /^\W*(?:(?:and|also|y|tambi[eé]n)\s+)*(?:add|plus|a[nñ]ade|suma|mete)\s/iu;
const CORE = /(?<!\p{L})(?:core|abs|abdominales|pilates|yoga|mobility|movilidad|estiramientos)(?!\p{L})/iu;
const IS_STEP = /(?<!\p{L})(?:to|each|every|cada|al?|until|hasta|sets?|series?|rounds?)(?!\p{L})/iu;
const RESTS =
  /(?<!\p{L})(?:rest(?!\s+days)|off(?=\W*$|\s+or)|descans(?:a|o|ar)(?!\s*\p{L}*\s+\d))(?!\p{L})/iu;
const OPTIONAL =
  /(?<!\p{L})(?:if\s+(?:you|u)|maybe|optional|try\s+to|si\s+(?:puedes|quieres|te|tienes)|opcional|intenta)(?!\p{L})/iu;

const EXCEPT = /(?<!\p{L})(?:except|but\s+not|menos|salvo|excepto)\s+(.+)$/iu;

/** "On 3 other days" */
const COUNTED_DAYS = /(\d)\s+(?:of\s+(?:the|your)\s+)?other\s+days/iu;
const ALL_DAYS = 7;

const OWN: ReadonlySet<string> = new Set(
  'exercise time distance reps day of often note or title kind effort'.split(' '),
);

/** "Mondays and Thursdays, and if you can, on Saturday go for a walk" */
const CHOICE = /(?<=[,;]\s+)(?=(?:and|y|but|pero)\s+(?:if|si)\s)/iu;
const JOINED = /[,;]?\s+(?:and|y|but|pero)\s+|[,;]\s+/giu;

/** "Do it on Tuesday and Thursday and go for a walk on the other days" begins its last part there. */
function findOthers({ role, text }: PlanLine): number {
  const start = role === 'rule' ? Math.min(text.search(WAY), text.search(OTHER_DAYS)) : -1;
  const joint = [...text.slice(0, Math.max(0, start)).matchAll(JOINED)].at(-1);
  return joint && readWeekdays(text.slice(0, joint.index)).length > 0 ? joint.index + joint[0].length : -1;
}

/** "Rest 90 s. Walk on the other days." are two. */
export function partOuting(line: PlanLine): PlanLine[] {
  const start = line.text.search(/(?<=[.!?]\s+)(?=[^.!?]*[.!?]?\s*$)/u);
  const last = start > 0 ? cutLine(line, start) : line;
  if (last !== line && isOuting(last)) return [cutLine(line, 0, start), last];
  const choice = line.role === 'rule' ? Math.max(line.text.search(CHOICE), findOthers(line)) : -1;
  const chosen: PlanLine = { ...cutLine(line, Math.max(0, choice)), role: 'talk' };
  return choice > 0 && isOuting(chosen) ? [cutLine(line, 0, choice), chosen] : [line];
}

/** "Walk 20 min on the other days" and, where it opens no day, "on Saturday get out for a run if you can" */
export function isOuting(line: PlanLine): boolean {
  const { role, text, marks } = line;
  const way = WAY.exec(text);
  if (isExtra(line) || isDaily(line) || listAppointments(line).length > 0) return true;
  // "Go for a walk" is no step, and "add 5 min" is one.
  const isOwn = ({ tag, text: said }: Mark) =>
    OWN.has(tag) || ((tag === 'step' || tag === 'rest') && !/\d/.test(said));
  if (!way || role === 'week' || !marks.every(isOwn)) return false;
  if (OTHER_DAYS.test(text)) return !RESTS.test(text.replace(OTHER_DAYS, ''));
  const isTalk = role === 'talk' || (role === 'rule' && marks.every(({ tag }) => tag === 'day'));
  return isTalk && NAMED_DAY.test(text) && ASKS.test(text) && !RESTS.test(text);
}

/** "And walk for 30 min every day" comes to the sessions, and is all there is on other days. */
const isDaily = (line: PlanLine): boolean =>
  line.role === 'rule' && DAILY_WALK.test(line.text) && !hasTag(line, 'sets', 'reps', 'step', 'week', 'of');
const DAILY_WALK =
  /^\W*(?:(?:and|also|y|try\s+to|go\s+for\s+an?|get\s+an?|sal\s+an?)\s+)*(?:\d+\s*min\p{L}*\s+)?(?:walk(?:ing)?|camina[r]?|andar|paseo)\s[^.]*(?:every|each|todos\s+los|cada)\s+(?:day|d[ií]a)/iu;

/** "Add 15 min of core on Mondays" and "los sábados, 20 min de core" */
function isExtra(line: PlanLine): boolean {
  const { role, text } = line;
  const isAsked = ADDS.test(text) ? WAY.test(text) : NAMED_DAY.test(text) && CORE.test(text);
  return (
    role === 'rule' &&
    isAsked &&
    !IS_STEP.test(text) &&
    !hasTag(line, 'sets', 'reps', 'load', 'week', 'often', 'or') &&
    listTexts(line, 'exercise').length < 2 &&
    readWeekdays(text).length > 0
  );
}

const COUNT = String.raw`(\d|one|two|three|un[oa]?|dos|tres)`;
const WEEK = String.raw`(?:an?|per|each|every|a\s+la|por|cada)\s+(?:week|semana)(?!\p{L})`;
/** "2 x 20 min incline walk a week" */
const WEEKLY = new RegExp(
  String.raw`(?<![\p{L}\d])${COUNT}\s*(?:[x×]|times|veces|easy|short|more|sessions?)?\s[^.;]*?${WEEK}`,
  'iu',
);

/** Beside a plan of lifts it comes on as many other days. "3 times a week, bike 10 min at the end" belongs to its sessions. */
export function isWeekly(line: PlanLine): boolean {
  const [said = ''] = WEEKLY.exec(line.text) ?? [];
  return (
    ['work', 'rule'].includes(line.role) &&
    WAY.test(said) &&
    (TIME.test(said) || DISTANCE.test(said)) &&
    !hasTag(line, 'reps', 'load', 'step', 'week')
  );
}

const toNote = (text: string): PlanDay => ({
  head: { weekdays: [], title: '', name: '' },
  notes: [text.trim()],
  entries: [],
});

export function toOuting(
  line: PlanLine,
  reading: Reading,
  isExercise: IsExercise,
  isSpanish: boolean,
): Outing {
  const { text } = line;
  const isAdded = isExtra(line) || isDaily(line);
  const appointed = isAdded ? [] : listAppointments(line);
  if (appointed.length > 0)
    return { text: text.trim(), isAdded, except: [], most: ALL_DAYS, weekdays: appointed, day: toNote(text) };
  const marks = [
    ['exercise', WAY] as const,
    ['time', TIME] as const,
    ['distance', DISTANCE] as const,
  ].flatMap(([tag, pattern]): Mark[] => {
    // "Cardio: 20 min walk"
    const all = [...text.matchAll(new RegExp(pattern, 'giu'))];
    const found = all.find(([said]) => !/^cardio$/i.test(said)) ?? all[0];
    // "8k steps" are walked.
    const said = STEPS.test(found?.[0] ?? '') ? 'walk' : found?.[0];
    return found && said ? [{ tag, text: said, start: found.index, end: found.index + found[0].length }] : [];
  });
  const title = OPTIONAL.test(text) ? (isSpanish ? 'Opcional' : 'Optional') : '';
  return {
    text: text.trim(),
    isAdded,
    except: readWeekdays(EXCEPT.exec(text)?.[1] ?? ''),
    most: Number(COUNTED_DAYS.exec(inDigits(text))?.[1] ?? WEEKLY.exec(inDigits(text))?.[1] ?? ALL_DAYS),
    weekdays: OTHER_DAYS.test(text)
      ? []
      : readWeekdays(
          isAdded
            ? text
            : text.slice(0, WAY.exec(text)?.index).replaceAll(/(?<!\p{L})(?:we|tu|su)(?!\p{L})/giu, ' '),
        ),
    day: {
      head: { weekdays: [], title, name: '' },
      notes: [text.trim()],
      entries: readWork({ text, marks: marks.toSorted((a, b) => a.start - b.start) }, reading, isExercise),
    },
  };
}

/** Puts them where the week has nothing else, and beside the session where it has. */
export function withOutings(
  days: readonly PlanDay[],
  outings: readonly Outing[],
  rest: PlanDay,
): readonly PlanDay[] {
  const hasWeekdays = days.some(({ weekday }) => weekday);
  const free = days.flatMap((day, index) => (day === rest ? index + 1 : []));
  return days.map((day, index) => {
    const place = index + 1;
    const own =
      outings.find(({ weekdays }) => weekdays.includes(place)) ??
      outings.find(
        ({ weekdays, most, except }) =>
          weekdays.length === 0 && !except.includes(place) && free.slice(0, most).includes(place),
      );
    if (!own) return day;
    return day === rest
      ? { ...own.day, weekday: hasWeekdays ? place : undefined }
      : {
          ...day,
          notes: [...day.notes, own.text],
          entries: own.isAdded ? [...day.entries, ...own.day.entries] : day.entries,
        };
  });
}
