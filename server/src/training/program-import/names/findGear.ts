import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled, listGear, withoutGear } from './findCalled.ts';
import { listMeasured, listWeights } from './listWeights.ts';
import { toUsualName } from './usualNames.ts';

interface Gear {
  code: string;
  /** How plans call it. */
  called: RegExp;
  /** How the names of its exercises begin. */
  begins: readonly string[];
}

/** What people have without a gym. */
const OWN_GEAR: readonly Gear[] = [
  {
    code: 'KETTLEBELLS',
    called: /(?<!\p{L})(?:(?:kettle)?bells?|kbs?|pesas?\s+rusas?)(?!\p{L})/iu,
    begins: ['Kettlebell'],
  },
  {
    code: 'DUMBBELLS',
    called: /(?<!\p{L})(?:dumbbells?|dbs?|mancuernas?)(?!\p{L})/iu,
    begins: ['Dumbbell'],
  },
  {
    code: 'RESISTANCE_BANDS',
    called: /(?<!\p{L})(?:bands?|gomas?|bandas?|ligas?)(?!\p{L})/iu,
    begins: ['Resistance Band', 'Band'],
  },
];
const GEAR: readonly Gear[] = [
  ...OWN_GEAR,
  {
    code: 'BARBELL',
    called: /(?<!\p{L})(?:barbells?|racks?|barra(?!\s+(?:fija|(?:de|para)\s+dominadas)))(?!\p{L})/iu,
    begins: ['Barbell'],
  },
  { code: 'MACHINE', called: /(?<!\p{L})(?:machines?|m[aá]quinas?)(?!\p{L})/iu, begins: ['Machine'] },
];
/** "KB only", "all you need is a pair of dumbbells" and "solo tengo dos mancuernas" */
const ONLY =
  /(?<!\p{L})(?:(?:bands?|kettlebells?|kbs?|dumbbells?|dbs?)\s+(?:workout|session|circuit|class)|only|just|nothing\s+but|all\s+you(?:['’]ll)?\s+need|s[oó]lo|solamente|[uú]nicamente)(?!\p{L})/iu;
const HAND_WEIGHTS = new Set(['DUMBBELLS', 'KETTLEBELLS']);

/** "No equipment needed", "you don't need any weights" and "no necesitas material" */
const WITHOUT_GEAR =
  /\b(?:no|without|(?:don['’]?t|not)\s+need)\s*(?:any\s+)?(?:weights?|equipment|gear|kit)\b|\bbodyweight\s+(?:workout|circuit|session|only)\b|\b(?:sin|no\s+(?:necesitas|hacen?\s+falta))\s*(?:pesas|material|equipo|equipamiento)\b/i;
const AT_HOME =
  /\bat[\s-]+home\b|\b(?:para|desde)\s+casa\b|\bhome\s+(?:workouts?|circuits?)\b|\b(?:living|hotel)\s+room\b|\ben\s+(?:casa|el\s+sal[oó]n)\b|\bde\s+la\s+casa\b/i;

/** "No barbell? No problem." */
const MISSING = /(?<!\p{L})(?:no|without|sin)\s+(?:(?:an?|una?)\s+)?\p{L}+/giu;

const PERHAPS = /^\W*(?:if|si)\s.*$/gimu;

/** What stands in many places, and tells nothing of weights. */
const ANYWHERE =
  /^(?:FLAT|ADJUSTABLE|INCLINE)_BENCH$|BOX|CHAIR|TOWEL|UP_BAR|DIP_BARS|ROPE$|RINGS|ROLLER|ROWING|BIKE|TREADMILL|ELLIPTICAL|MINI/;
/** The gear of a name counts if the plan says it. In "squats" nobody says that there is a barbell. */
const SAID_AS: readonly (readonly [inName: RegExp, inPlan: RegExp])[] = [
  [/barbell|\bbb\b/i, /barbell|(?<!\p{L})(?:bb|barra)(?!\p{L})/iu],
  [/dumbbell|\bdbs?\b/i, /dumbbell|mancuerna|(?<!\p{L})dbs?(?!\p{L})/iu],
  [/kettlebell|\bkbs?\b/i, /kettlebell|rusa|(?<!\p{L})kbs?(?!\p{L})/iu],
  [/cable/i, /cable|polea/i],
  [/machine/i, /machine|m[aá]quina/i],
  [/band/i, /band|goma|(?<!\p{L})ligas?(?!\p{L})/iu],
  [/bodyweight/i, /(?<!%\s*(?:(?:of|your)\s+)*)body\s?weight|sin\s+peso/i],
];
/** Thrusters are called after the barbell, and lunges after none, and both are done with dumbbells as well. */
const IN_OTHER_WAYS = /^barbell|^cable|^bodyweight.*lunge/i;
/** Whoever lifts more has a barbell. */
const HEAVIEST = { KG: 32, LB: 70 };
/** Fewer exercises tell nothing of the others. */
const ENOUGH = 3;

const listLifted = (name: string | null | undefined) =>
  listGear(name).filter((alike) => !alike.some((code) => ANYWHERE.test(code)));

const hasBarbell = (there: readonly Gear[]) => there.some(({ code }) => code === 'BARBELL');
const isThere = (code: string, there: readonly Gear[]) =>
  there.some((gear) => code.includes(gear.code)) || (code === 'SQUAT_RACK' && hasBarbell(there));
const isDoneWith = (name: string, there: readonly Gear[]) =>
  listLifted(name).every((alike) => alike.some((code) => isThere(code, there)));

/** A lunge with dumbbells is also one with kettlebells. */
const isAlmostDoneWith = (name: string, there: readonly Gear[]) =>
  there.some(({ code }) => HAND_WEIGHTS.has(code)) &&
  listLifted(name).every((alike) => alike.some((code) => HAND_WEIGHTS.has(code)));

/** A share of one's best is lifted with a barbell, too. */
const isHeavy = (entry: ImportedEntry) =>
  listWeights(entry).some(
    ({ measurementValue, preferredUnit }) =>
      !(Number(measurementValue) <= HEAVIEST[preferredUnit === 'LB' ? 'LB' : 'KG']),
  );

/** Whether the plan names the gear that stands in the exercise's name. */
export const saysGear = ({ exerciseName, writtenAs }: ImportedEntry) =>
  SAID_AS.some(([inName, inPlan]) => inName.test(exerciseName ?? '') && inPlan.test(writtenAs ?? ''));

/** Who has nothing but bands squats without them, unless it is said. */
const ON_LEGS = /squat|lunge|step[\s-]?up|calf/i;

/** What an exercise is called if it's done with what is there. Undefined where it can't be. */
export function nameWith(entry: ImportedEntry, ofPlan: readonly Gear[]): string | undefined {
  // "Rows with dumbbells" are done with them, also where nothing else needs any.
  const ofNote = OWN_GEAR.filter(
    (gear) => !ofPlan.includes(gear) && gear.called.test(entry.exerciseNotes ?? ''),
  );
  const there = ofPlan.length > 0 ? ofPlan : ofNote;
  const name = entry.exerciseName ?? '';
  const found = findCalled(name);
  if (!found || entry.choiceOptions) return name;
  if (isHeavy(entry) && !hasBarbell(there)) return undefined;
  // "Front raises with 1 kg" need no band.
  const areBands = there.length > 0 && there.every(({ code }) => code === 'RESISTANCE_BANDS');
  if (areBands && listWeights(entry).length > 0) return name;
  // "Shoulder press with the 5s" is done with a pair of dumbbells, whatever machines there are.
  const isOfPair = entry.isWeightPerSide && there.every(({ code }) => code === 'MACHINE');
  if (isOfPair) return findCalled(`Dumbbell ${withoutGear(name)}`)?.exerciseName ?? name;
  const isDone = isDoneWith(name, there);
  const isFree = there.length === 0 || hasBarbell(there);
  if (isDone && (isFree || !IN_OTHER_WAYS.test(found.exerciseName))) return name;
  if (saysGear(entry)) return isDone ? name : undefined;
  const isAlmost = isAlmostDoneWith(name, there);
  const isLoaded = isAlmost || listWeights(entry).length > 0 || there.some(({ code }) => code === 'MACHINE');
  const own = there.flatMap((gear) => gear.begins);
  // Beside bands and dumbbells, nobody knows which are meant.
  const isOfBands = there.every(({ code }) => code === 'RESISTANCE_BANDS') && ON_LEGS.test(name);
  const begins = isLoaded
    ? own
    : there.length > 1 || isOfBands
      ? ['Bodyweight', ...own]
      : [...own, 'Bodyweight'];
  // "RDLs" are called in full as well.
  const bare = [name, found.exerciseName].map(withoutGear);
  const other = bare
    .flatMap((one) => begins.map((begin) => `${begin} ${one}`))
    .map((one) => toUsualName(one) ?? one)
    .find((one) => findCalled(one) && isDoneWith(one, there));
  return other ?? (isDone || isAlmost ? name : undefined);
}

/** "If there's no gym do press-ups and squats" and "reverse lunge, bodyweight" */
export const isWithoutGear = (line: string): boolean =>
  WITHOUT_GEAR.test(line) ||
  /(?<!\p{L})body\s?weight(?!\p{L})|(?<!\p{L})sin\s+peso(?!\p{L})/iu.test(line) ||
  /\b(?:no|without\s+an?|sin)\s+(?:gym|gimnasio)\b/i.test(line);

/**
 * What the title and remarks of a plan say is there: "no equipment", "two dumbbells", "at home".
 * Where they say nothing, it's what is used.
 */
export function findGear(
  entries: readonly ImportedEntry[],
  said: string,
  used: readonly Gear[] | undefined,
): readonly Gear[] | undefined {
  if (WITHOUT_GEAR.test(said)) return [];
  // "If you have dumbbells" leaves open whether there are any.
  const told = said.replaceAll(PERHAPS, '').replaceAll(MISSING, '');
  const there = GEAR.filter(({ called }) => called.test(told));
  const isAtHome = AT_HOME.test(said);
  if (there.length === 0 && !isAtHome) return used;
  // Beside band pull-ups a pulldown is done at a machine.
  const areBands = there.every(({ code }) => code === 'RESISTANCE_BANDS');
  if (areBands && !isAtHome && !ONLY.test(said) && entries.some(isAtPulley)) return used;
  const isSure = said
    .split('\n')
    .some((line) => ONLY.test(line) && there.some(({ called }) => called.test(line)));
  // Who tells of a rack among other things is at the gym.
  if (!isSure && hasBarbell(there)) return undefined;
  // At home a "band row" and raises with 2 kg bring their own, and squats are done without.
  const isDone = (entry: ImportedEntry) =>
    nameWith(entry, there) !== undefined ||
    (there.length === 0 && (saysGear(entry) || listWeights(entry).length > 0));
  if (isSure || entries.every(isDone)) return there;
  return there.length === 0 ? used : undefined;
}

/** "Lat pulldown", and not "band pulldown" */
const isAtPulley = (entry: ImportedEntry): boolean =>
  !saysGear(entry) &&
  // Whoever has a band turns the arms out with it.
  !/rotation/i.test(entry.exerciseName ?? '') &&
  listLifted(entry.exerciseName).some((alike) => alike.every((code) => /CABLE|PULLDOWN/.test(code)));

/** Whoever curls the legs without dumbbells is at a gym, and squats with a barbell. */
const isAtMachine = (entry: ImportedEntry): boolean =>
  !saysGear(entry) &&
  listLifted(entry.exerciseName).some((alike) => alike.every((code) => /^LEG_.*MACHINE$/.test(code)));

const RUN = /^run(?:ning)?$/i;
/** Nobody squats three sets of five without a weight. */
const isHeavySet = (entry: ImportedEntry): boolean =>
  listLifted(entry.exerciseName).length > 0 &&
  listMeasured(entry, 'REPS').some(({ measurementValue }) => Number(measurementValue) <= FEW_REPS);
const FEW_REPS = 6;
/** Between band rows, press-ups and squats are done without anything. */
const areBandsNamed = (there: readonly Gear[], entries: readonly ImportedEntry[]): boolean =>
  there.some(
    ({ code, called }) =>
      code === 'RESISTANCE_BANDS' && entries.some(({ writtenAs }) => called.test(writtenAs ?? '')),
  );

/** What most exercises of a plan are done with, if all others can be done with it as well. */
export function findUsedGear(entries: readonly ImportedEntry[]): readonly Gear[] | undefined {
  const different = [...new Map(entries.map((entry) => [entry.exerciseName, entry])).values()];
  if (different.some(isAtMachine)) return undefined;
  return [[], ...OWN_GEAR.map((gear) => [gear])].find((there) => {
    const names = different.map((entry) => nameWith(entry, there));
    const own = different.filter(({ exerciseName }, index) => {
      const isSame = exerciseName === names[index] && findCalled(exerciseName);
      const lifted = listLifted(exerciseName).length;
      return isSame && (lifted === there.length || (areBandsNamed(there, different) && lifted === 0));
    });
    const others = different.filter(({ exerciseName }, index) => exerciseName !== names[index]);
    // What runners do beside their runs needs no weights unless some are told.
    const isBesideRuns =
      there.length === 0 &&
      different.some(({ exerciseName }) => RUN.test(exerciseName ?? '')) &&
      !different.some(isHeavySet);
    return (
      !names.includes(undefined) && (isBesideRuns || (own.length >= ENOUGH && own.length > others.length))
    );
  });
}
