/*
 * Hands a progression that was said once for several exercises to the entries it is meant for, by
 * adding a sentence to their notes in place. The steps are sorted from the closest meant to the
 * most general, and isMeant decides by day, manner, body part or name whether an entry belongs to
 * one. An entry whose notes already tell a step takes no other, so the order of the steps decides
 * which one it gets.
 */
import { COMPOUNDS, readStep } from '../lines/changeWeights.ts';
import { isMeasuredIn, isOneWay } from '../lines/measures.ts';
import type { WrittenEntry as Entry } from '../sets/exerciseLine.ts';
import { isCalled, isMainLift, joinNotes } from './planEntries.ts';
import { readDayHeader } from '../lines/planHeaders.ts';
import type { StepOfMany } from '../lines/stepsOfMany.ts';
import type { Day } from './Block.ts';

/** Notes with each exercise how it grows, where one line says so for several. */
export function noteSteps(
  days: readonly Day[],
  steps: readonly StepOfMany[],
  { weightUnit, isSpanish }: { weightUnit: 'KG' | 'LB'; isSpanish: boolean },
) {
  // "Build each run by 10% a week"
  const hasWeights = days.some(({ entries }) => entries.some((entry) => isMeasuredIn(entry, 'KG')));
  // Counts different exercise names, not entries: squats on three days are one. A step without
  // names counts as Infinity and so comes last; two of those are equal, which the sort checks
  // first because Infinity minus Infinity is NaN.
  const countMeant = ({ names }: StepOfMany) =>
    names
      ? new Set(
          days.flatMap((day) =>
            day.entries.flatMap((entry) =>
              names.some((name) => isMeant(name, entry, day)) ? (entry.exerciseName ?? '') : [],
            ),
          ),
        ).size
      : Infinity;
  // "2.5 kg on the barbell lifts, 5 kg on deadlifts": who names fewer is meant more closely.
  const closestFirst = steps
    .map((step) => ({ step, count: countMeant(step) }))
    .toSorted((a, b) => (a.count === b.count ? 0 : a.count - b.count));
  for (const {
    step: { written, names, except = [], isEachTime, weeks = 1, until },
  } of closestFirst) {
    const [english, spanish] = isEachTime ? ['workout', 'entreno'] : ['week', 'semana'];
    // An interval of several weeks wins over isEachTime: "+2.5 kg" with weeks 2 becomes "+2.5 kg
    // every 2 weeks".
    const [inEnglish, inSpanish] =
      weeks > 1 ? [`every ${weeks} weeks`, `cada ${weeks} semanas`] : [`each ${english}`, `cada ${spanish}`];
    const end = until ? ` ${isSpanish ? 'hasta' : 'until'} ${until}` : '';
    const note = `${written} ${isSpanish ? inSpanish : inEnglish}${end}`;
    const unit = readStep(note, weightUnit)?.by.unit ?? weightUnit;
    // The unit must fit what the entry is measured in; a percentage also reaches one-way work, but
    // only in a plan without any weights in KG. The readStep check leaves alone what the exercise
    // says itself and what a closer step has just noted.
    const growing = days.flatMap((day) =>
      day.entries.filter(
        (entry) =>
          (isMeasuredIn(entry, unit) || (unit === '%' && !hasWeights && isOneWay(entry))) &&
          (!ROUNDS.test(written) || entry.exerciseGroupType === 'CIRCUIT') &&
          !readStep(entry.exerciseNotes ?? '', weightUnit) &&
          (!names || names.some((name) => isMeant(name, entry, day))) &&
          !except.some((name) => isMeant(name, entry, day)),
      ),
    );
    // "Add 1 km each week" doesn't say to which of several runs.
    const isOpen =
      !names &&
      /^(?:K?M|MI)$/.test(unit) &&
      new Set(growing.map(({ exerciseData }) => JSON.stringify(exerciseData))).size > 1;
    // Runs of 5 km and 8 km differ in their sets, so neither gets the note; the same 5 km run on
    // two days does.
    if (!isOpen) for (const entry of growing) entry.exerciseNotes = joinNotes(entry.exerciseNotes, note);
  }
}

const ROUNDS = /rounds?|rondas?|vueltas?/i;
const MANNERS = /\b(?:long|easy|slow|tempo|steady|fast|recovery|hard|larg[oa]|suave|lent[oa])\b/i;
/**
 * The noun is optional, so an empty text matches as well: "long" or a weekday alone is enough.
 */
const MOVED =
  /^(?:the\s+|your\s+|el\s+|la\s+)?(?:runs?|rides?|walks?|swims?|rows?|jogs?|one|sessions?|workouts?|days?|carreras?|rodajes?|tiradas?|salidas?)?$/i;
/** "Bike rides" */
const BEHIND_WAY = /(?<=\p{L})\s+(?:rides?|sessions?|workouts?)$/iu;
const OTHER_GEAR =
  /^(?:seated )?shoulder press$|dumbbell|\bdb\b|kettlebell|\bkb\b|goblet|machine|cable|smith|leg press|split|seated|pull|chin|dip|push-?\s?up|lunge/i;
const LEGS =
  /squat|deadlift|lunge|leg|hip|glute|calf|hamstring|quad|step-?up|good morning|thruster|clean|snatch/i;

/** "The long run", "Saturday's ride", "upper body lifts" and "squat" */
function isMeant(written: string, entry: Entry, { weekday, title }: Day): boolean {
  const name = written.replace(/['’]s\b/, '');
  // "Add 5 min to B"
  if (/^[A-F1-7]$/.test(name)) return title.endsWith(` ${name}`);
  const [place] = readDayHeader(name)?.weekdays ?? [];
  if (place && place !== weekday) return false;
  const [manner = ''] = MANNERS.exec(name) ?? [];
  const said = `${title} ${entry.exerciseNotes ?? ''}`.toLowerCase();
  // The last vowel is dropped so that "larga" also finds "largo" in the title or the notes.
  if (manner && !said.includes(manner.toLowerCase().replace(/[oa]$/, ''))) return false;
  const exercise = entry.exerciseName ?? '';
  const [, sets, reps] = /^(\d+)x(\d+)$/.exec(name) ?? [];
  // "3x5" means entries with exactly three sets, each of them with 5 repetitions.
  if (sets)
    return (
      entry.exerciseData?.length === Number(sets) &&
      entry.exerciseData.every(({ setMeasurements }) =>
        setMeasurements?.some(
          ({ measurementCode, measurementValue }) =>
            measurementCode === 'REPS' && measurementValue === Number(reps),
        ),
      )
    );
  const [, part] =
    /^(?:the\s+)?(upper|lower|legs?|tren\s+(?:superior|inferior)|torso|piernas?)(?:[\s-]+body)?(?:\s+(?:lifts?|exercises?|days?|ones))?$/i.exec(
      name,
    ) ?? [];
  if (/^barbell(?:\s+(?:lifts?|exercises?|movements?))?$/i.test(name))
    return COMPOUNDS.test(exercise) && !OTHER_GEAR.test(exercise);
  // Whatever LEGS doesn't match counts as upper body, so both sides have to agree: "upper" takes a
  // bench press and leaves a squat.
  if (part) return LEGS.test(exercise) === /lower|leg|inferior|pierna/i.test(part);
  const plain = (place ? (readDayHeader(name)?.rest ?? '') : name)
    .replace(MANNERS, '')
    .replace(BEHIND_WAY, '')
    .trim();
  // "The long run" is left with "The run" here, and since its manner was found above, MOVED is
  // enough. Without a weekday or manner the name itself must fit, and isCalled is asked only where
  // isMainLift gives no answer.
  return (
    ((place ?? manner) && MOVED.test(plain)) || (isMainLift(exercise, plain) ?? isCalled(exercise, plain))
  );
}
