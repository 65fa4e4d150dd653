import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import type { Maker, Written } from './Maker.ts';

const LIFTS: readonly (readonly [names: string, exerciseCode: string])[] = [
  ['dead ?lift(?:ed|s)?|pulled(?= \\d{3})', 'BARBELL.DEADLIFT'],
  ['(?:back )?squat(?:ted|s)?', 'BARBELL.SQUAT'],
  ['bench(?:ed| press(?:ed)?)?|press (?:de )?banca', 'BARBELL.BENCH.PRESS'],
  ['(?:barbell )?hip ?thrusts?', 'BARBELL.HIP.THRUST'],
  ['(?:overhead|military) press|ohp', 'BARBELL.OVERHEAD.PRESS'],
];
const KG = '(?:kg|kilos?|lbs?|pounds?)';
/** "My best is 180 kg", "1RM: 140", "I bench 100 kg", "I can do 100 kg for 5" */
const BEST = new RegExp(
  String.raw`\b${anyOf`
    (?:my )?best(?= is \d)|my best|my (?:squat|bench|dead ?lift)(?: press)?(?= (?:is )?\d)|personal best
    stuck at|plateau(?:ed)? at|currently(?: at)?(?= \d)|opener|estoy en(?= \d)|i(?:['’]?m| am) at(?= \d)
    (?<!training )max(?:es)?|maximum|1 ?rms?|one[- ]rep max(?:es)?|prs?|pbs?
    (?:i (?:(?:can|still) )?|still |usually )(?:bench|squat|dead ?lift)(?= \d)
    i can (?:do|lift|press)(?= \d{2,3} ?${KG} (?:x|for) \d)
    (?:hit|benched|squatted|dead ?lifted|pulled)(?= \d{2,3} ?(?:kg|kilos?|lbs?|pounds?|(?:x|for) \d|yesterday|last|on \w+day|\w+day|this|today|$|[.,;]))
  `}\b`,
  'i',
);
/** "Squat 110, deadlift 140, lower body today" */
const LIFT = '(?:squat|bench(?: press)?|dead ?lift|ohp)';
const BESTS = new RegExp(
  String.raw`\b${LIFT} \d{2,3}(?: ?(?:kg|lbs?))?(?:,| and| /)+ ?${LIFT} \d{2,3}(?: ?(?:kg|lbs?))?(?= *[.,;])(?=.*\b(?:body|legs?|push|pull|day|workout|session)\b)`,
  'i',
);
/** It tells how strong they are, and what they have done already. */
export const WAS_LIFTED = /\b(?:benched|squatted|dead ?lifted|pulled)\b/i;
const STUCK = /\b(?:stuck|plateau(?:ed)?) at\b/i;
const LOAD = String.raw`(\d{2,3}(?:[.,]\d)?)(?: ?(kg|kilos?|lbs?|pounds?))?\b(?! ?(?:min|h\b|hours?|reps|sets|x|%|dumbbell|kettlebell))(?: (?:x|for) (\d{1,2})\b(?! ?min))?`;
/** What is usual is done several times. */
const IS_USUAL = /\busually\b/i;
const USUAL_REPS = 5;
const FEW_WORDS = String.raw`[^.;,\d]{0,24}?\b`;

interface Lifted {
  exerciseCode: string;
  loadKg: number;
  reps: number;
}

interface Told {
  lifted: WorkoutDataEntry[];
  /** What was said besides: a best is nothing to do today. */
  rest: string;
}

/** "Squat day, 100 kg is my best" */
const BEST_BEHIND =
  /\b(\d{2,3}(?:[.,]\d)?(?: ?(?:kg|kilos?|lbs?|pounds?))?) is my (?:best|max(?:imum)?|1 ?rm|pr|pb)\b/gi;

/** "300 lb deadlift back in college" */
const LONG_AGO =
  /[^.;,]*\b(?:back in (?:college|high school|school|uni\w*|the day)|years ago|in my (?:twenties|20s|youth))\b[^.;,]*/i;

/** "Get my deadlift to 400, currently 365" */
const GOAL =
  /(?<!(?:bells?|weights|dbs|plates|mancuernas|pesas)(?: \w+){0,2} up) to \d{2,3}(?: ?(?:kg|kilos?|lbs?|pounds?))?(?=\W+(?:i['’]?m )?(?:currently|now|from|at) )/i;

/** What somebody says that they can lift. A best without a name is that of the one lift that they ask for. */
export function readToldStrength(said: string, system: MeasurementSystem): Told {
  const whole = said.replace(BEST_BEHIND, 'my best is $1');
  const [past = ''] = LONG_AGO.exec(whole) ?? [];
  const lately = LIFTS.some(([names]) => new RegExp(names, 'i').test(past))
    ? whole.replace(past, ' ')
    : whole;
  const text = lately.replace(GOAL, '');
  if (!BEST.test(text) && !BESTS.test(text)) return { lifted: [], rest: text };
  const toLifted = (exerciseCode: string, [, load = '', unit, reps]: RegExpExecArray): Lifted => {
    const isInPounds = unit ? /^(?:lb|pound)/i.test(unit) : system === 'imperial';
    const told = Number(load.replace(',', '.'));
    return {
      exerciseCode,
      loadKg: isInPounds ? convertGymLbsToKg(told) : told,
      reps: Number(reps ?? (IS_USUAL.test(text) ? USUAL_REPS : 1)),
    };
  };
  let rest = text;
  const lifted = LIFTS.flatMap(([names, code]) => {
    const found = new RegExp(String.raw`\b(?:${names})\b${FEW_WORDS}${LOAD}`, 'i').exec(rest);
    if (!found) return [];
    // Whoever is stuck there wants to lift more, and not only to say what they can.
    const [name = ''] =
      STUCK.test(text) || WAS_LIFTED.test(found[0]) ? (new RegExp(names, 'i').exec(found[0]) ?? []) : [];
    // "My bench" is furniture.
    rest = rest.replace(found[0], name.replace(/^bench$/i, 'bench press') || ' ');
    return toLifted(code, found);
  });
  if (lifted.length > 0) return { lifted: toEntries(lifted), rest: rest.replace(BEST, ' ') };
  const named = LIFTS.filter(([names]) => new RegExp(String.raw`\b(?:${names})\b`, 'i').test(text));
  const found = new RegExp(`${BEST.source}${FEW_WORDS}${LOAD}`, 'i').exec(text);
  const [lift, ...others] = named;
  if (!found || !lift || others.length > 0) return { lifted: [], rest: text };
  return { lifted: toEntries([toLifted(lift[1], found)]), rest: text.replace(found[0], ' ') };
}

const toEntries = (lifted: readonly Lifted[]): WorkoutDataEntry[] =>
  lifted.map(({ exerciseCode, loadKg, reps }) => ({
    exerciseCode,
    exerciseData: [
      {
        setCompleted: true,
        setMeasurements: [
          { measurementCode: 'WEIGHT', measurementValue: loadKg },
          { measurementCode: 'REPS', measurementValue: reps },
        ],
      },
    ],
  }));

/** Who plans a weight for so many repetitions can lift it. */
const asDone = (entry: WorkoutDataEntry): WorkoutDataEntry[] => {
  const exerciseData = (entry.exerciseData ?? []).flatMap((set) => {
    const isWeighted = Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder) > 0;
    return isWeighted && set.setMeasurements ? { setMeasurements: set.setMeasurements } : [];
  });
  return exerciseData.length > 0 ? [{ ...entry, exerciseData }] : [];
};

const DAY_MS = 86_400_000;

/** What somebody says they lift tells as much of their strength as a log. */
export function withToldLifts(
  maker: Maker,
  lifted: readonly WorkoutDataEntry[],
  told: Written | null,
): Maker {
  const { sources, now } = maker;
  const workoutData = [...(told?.workoutData ?? []).flatMap(asDone), ...lifted];
  if (workoutData.length === 0) return maker;
  // Beside other logs it is no sign that nobody has rested.
  const times = sources.completedWorkouts.map(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? ''));
  const lately = Math.max(...times.filter(Number.isFinite), 0) || now.getTime() - 7 * DAY_MS;
  const log = { workoutLogEndedAt: new Date(lately).toISOString(), workoutData };
  return { ...maker, sources: { ...sources, completedWorkouts: [...sources.completedWorkouts, log] } };
}
