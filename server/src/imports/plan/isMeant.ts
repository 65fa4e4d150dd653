/*
 * Decides whether words that point at some of the training mean one entry of one day. A weekday or
 * manner that doesn't fit rules the entry out early. Effort, sets by reps, barbell work and parts
 * of the body are then tried in that order, and the first kind that is recognised settles the
 * answer. What is left of the name is compared with the exercise last.
 */
import { isCalled, isMainLift } from '../names/isCalled.ts';
import { COMPOUNDS, PART_OF_BODY } from '../names/lifts.ts';
import type { WrittenEntry } from '../values/WrittenSet.ts';
import { readWeekdays } from './heads.ts';
import type { PlanDay } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const MANNERS = /\b(?:long|easy|slow|tempo|steady|fast|recovery|hard|larg[oa]|suave|lent[oa])\b/i;
const MOVED =
  /^(?:the\s+|your\s+|el\s+|la\s+)?(?:runs?|rides?|walks?|swims?|rows?|jogs?|one|sessions?|workouts?|days?|carreras?|rodajes?|tiradas?|salidas?)?$/i;
/** "Bike rides" */
const BEHIND_WAY = /(?<=\p{L})\s+(?:rides?|sessions?|workouts?)$/iu;
/**
 * Takes lifts out of the barbell ones even where they are compounds. The bare "shoulder press" is
 * matched from end to end, so "barbell shoulder press" isn't caught by it.
 */
const OTHER_GEAR =
  /^(?:seated )?shoulder press$|dumbbell|\bdb\b|kettlebell|\bkb\b|goblet|machine|cable|smith|leg press|split|seated|single[\s-]|one[\s-]arm|pallof|inverted|landmine|pull|chin|dip|push-?\s?up|lunge/i;
const LEGS =
  /squat|deadlift|\brdl|lunge|leg|hip|glute|calf|hamstring|quad|step-?up|good morning|thruster|clean|snatch/i;
/**
 * The g flag has to stay, because replaceAll throws on a pattern without it.
 */
const WEEKDAY_WORDS =
  /(?<!\p{L})(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)\p{L}*(?!\p{L})/giu;
const ARMS = /curl|tricep|bicep|pushdown|skull/i;

/** "Everything with a barbell" and "todo lo que lleve barra" */
const WITH_BAR = /^(?:everything|anything|all|todo|tod[oa]s)\s(?:.*\s)?(?:bar|barbell|barra)$/iu;

/**
 * The decimal belongs to the match, so "RPE 8" doesn't mean a lift at "RPE 8.5".
 */
const EFFORT = /(?<!\p{L})r(?:pe|ir)\s*\d+(?:[.,]5)?/iu;

/** "The long run", "Saturday's ride", "upper body lifts" and "squat" */
export function isMeant(written: string, entry: PlanEntry, day: PlanDay): boolean {
  const { weekday, head } = day;
  const name = written.replace(/['’]s\b/, '');
  const title = `${head.name} ${head.title}`.trim();
  // "Add 5 min to B"
  if (/^[A-F1-7]$/.test(name)) return title.endsWith(` ${name}`);
  const [place] = readWeekdays(name);
  // The weekday given to the day goes before the one in its heading. A day with neither can't be
  // meant by a name that holds a weekday.
  if (place && place !== (weekday ?? head.weekdays[0])) return false;
  const [manner = ''] = MANNERS.exec(name) ?? [];
  const said = `${title} ${entry.exerciseNotes ?? ''}`.toLowerCase();
  // The last o or a is cut off so that gender doesn't matter: "larga" looks for "larg" and finds
  // it in "rodaje largo".
  if (manner && !said.includes(manner.toLowerCase().replace(/[oa]$/, ''))) return false;
  const exercise = entry.exerciseName ?? '';
  // "The RPE 7 lifts"
  const [effort] = EFFORT.exec(name) ?? [];
  if (effort) return EFFORT.exec(entry.line.text)?.[0].toLowerCase() === effort.toLowerCase();
  // "5x5" asks hasScheme for exactly five sets, each with 5 reps.
  const [, sets, reps] = /^(\d+)x(\d+)$/.exec(name) ?? [];
  if (sets) return hasScheme(entry, Number(sets), Number(reps));
  if (
    WITH_BAR.test(name) ||
    /^(?:(?:all|every|each|your|the|todos|los|las)\s+)*(?:barbell(?:\s+(?:lifts?|exercises?|movements?|moves?|stuff|work|ones))?|(?:ejercicios?\s+)?(?:(?:de|con)\s+)?barra)$/i.test(
      name,
    )
  )
    return COMPOUNDS.test(exercise) && !OTHER_GEAR.test(exercise);
  if (/^(?:the\s+|los\s+)?(?:arms?|brazos?)$/i.test(name)) return ARMS.test(exercise);
  const [, part] = PART_OF_BODY.exec(name) ?? [];
  // Curls and raises are no "upper body lifts".
  if (/upper|superior|torso/i.test(part ?? '') && /lifts?$/i.test(name) && !COMPOUNDS.test(exercise))
    return false;
  // Whatever isn't a leg exercise counts as upper body: "hip thrust" is meant by "lower" and not
  // by "upper".
  if (part) return LEGS.test(exercise) === /lower|leg|inferior|pierna/i.test(part);
  // "Saturday long run" comes down to "run", which MOVED accepts. MOVED accepts an empty rest too.
  const plain = name.replaceAll(WEEKDAY_WORDS, '').replace(MANNERS, '').replace(BEHIND_WAY, '').trim();
  // General words are enough only once a weekday or manner has fitted. Otherwise a plain no from
  // isMainLift stands, and isCalled is asked only when it gives null or undefined.
  return (
    ((place ?? manner) && MOVED.test(plain)) ||
    (isMainLift(exercise, plain, isFirstOf(day, entry)) ?? isCalled(exercise, plain))
  );
}

/**
 * Compares by identity, so a copy of the first entry isn't the first. Entries without a group
 * count as no warm-up.
 */
const isFirstOf = ({ entries }: PlanDay, entry: WrittenEntry) =>
  entries.find(({ group }) => group?.type !== 'WARMUP') === entry;

/** "The 5x5 lifts" */
const hasScheme = ({ exerciseData }: WrittenEntry, sets: number, reps: number): boolean =>
  exerciseData?.length === sets &&
  exerciseData.every(({ setMeasurements }) =>
    setMeasurements?.some(
      ({ measurementCode, measurementValue }) => measurementCode === 'REPS' && measurementValue === reps,
    ),
  );
