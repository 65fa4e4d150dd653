import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { findCalled, withoutGear } from './findCalled.ts';
import { listWeights } from './listWeights.ts';

interface Gear {
  code: string;
  /** How plans call it. */
  called: RegExp;
  /** How the names of its exercises begin. */
  begins: readonly string[];
}

/** What people have without a gym. */
const GEAR: readonly Gear[] = [
  {
    code: 'KETTLEBELLS',
    called: /(?<!\p{L})(?:kettlebells?|kbs?|pesas?\s+rusas?)(?!\p{L})/iu,
    begins: ['Kettlebell'],
  },
  {
    code: 'DUMBBELLS',
    called: /(?<!\p{L})(?:dumbbells?|dbs?|mancuernas?)(?!\p{L})/iu,
    begins: ['Dumbbell'],
  },
  {
    code: 'RESISTANCE_BANDS',
    called: /(?<!\p{L})(?:bands?|gomas?|bandas?)(?!\p{L})/iu,
    begins: ['Resistance Band', 'Band'],
  },
];

/** "No equipment needed", "you don't need any weights" and "no necesitas material" */
const WITHOUT_GEAR =
  /\b(?:no|without|(?:don['’]?t|not)\s+need)\s*(?:any\s+)?(?:weights?|equipment|gear|kit)\b|\bbodyweight\s+(?:workout|circuit|session|only)\b|\b(?:sin|no\s+(?:necesitas|hacen?\s+falta))\s*(?:pesas|material|equipo|equipamiento)\b/i;
const AT_HOME =
  /\bat[\s-]+home\b|\bhome\s+(?:workouts?|circuits?)\b|\b(?:living|hotel)\s+room\b|\ben\s+(?:casa|el\s+sal[oó]n)\b/i;

/** What stands in many places, and tells nothing of weights. */
const ANYWHERE =
  /^(?:FLAT|ADJUSTABLE|INCLINE)_BENCH$|BOX|CHAIR|TOWEL|UP_BAR|DIP_BARS|ROPE$|ROLLER|ROWING|BIKE|TREADMILL|ELLIPTICAL|MINI/;
const NAMED =
  /(?<!\p{L})(?:barbell|bb|barra|dumbbells?|dbs?|mancuernas?|kettlebells?|kbs?|cable|polea|machine|m[aá]quina|smith|bands?|gomas?|bodyweight)(?!\p{L})/iu;
/** Whoever lifts more has a barbell. */
const HEAVIEST = { KG: 32, LB: 70 };
/** Fewer exercises tell nothing of the others. */
const ENOUGH = 3;

const listLifted = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).filter((alike) => !alike.some((code) => ANYWHERE.test(code)));

const isDoneWith = (exercise: Exercise, there: readonly Gear[]) =>
  listLifted(exercise).every((alike) => there.some(({ code }) => alike.includes(code)));

/** A share of one's best is lifted with a barbell, too. */
const isHeavy = (entry: ImportedEntry) =>
  listWeights(entry).some(
    ({ measurementValue, preferredUnit }) =>
      !(Number(measurementValue) <= HEAVIEST[preferredUnit === 'LB' ? 'LB' : 'KG']),
  );

/** What an exercise is called if it's done with what is there. Undefined where it can't be. */
export function nameWith(entry: ImportedEntry, there: readonly Gear[]): string | undefined {
  const name = entry.exerciseName ?? '';
  const found = findCalled(name);
  if (!found || entry.choiceOptions) return name;
  if (isHeavy(entry)) return undefined;
  if (isDoneWith(found, there)) return name;
  if (NAMED.test(name) && NAMED.test(entry.writtenAs ?? '')) return undefined;
  const begins = [
    ...there.flatMap((gear) => gear.begins),
    ...(listWeights(entry).length > 0 ? [] : ['Bodyweight']),
  ];
  return begins
    .map((begin) => `${begin} ${withoutGear(name)}`)
    .find((other) => {
      const exercise = findCalled(other);
      return exercise && isDoneWith(exercise, there);
    });
}

/** What the title and remarks of a plan say is there: "no equipment", "two dumbbells", "at home". */
export function findSaidGear(entries: readonly ImportedEntry[], said: string): readonly Gear[] | undefined {
  const hasNone = WITHOUT_GEAR.test(said);
  const there = hasNone ? [] : GEAR.filter(({ called }) => called.test(said));
  const isSaid = hasNone || there.length > 0 || AT_HOME.test(said);
  return isSaid && entries.every((entry) => nameWith(entry, there) !== undefined) ? there : undefined;
}

/** What most exercises of a plan are done with, if all others can be done with it as well. */
export function findUsedGear(entries: readonly ImportedEntry[]): readonly Gear[] | undefined {
  const different = [...new Map(entries.map((entry) => [entry.exerciseName, entry])).values()];
  return [[], ...GEAR.map((gear) => [gear])].find((there) => {
    const names = different.map((entry) => nameWith(entry, there));
    const own = different.filter(({ exerciseName }, index) => {
      const found = exerciseName === names[index] && findCalled(exerciseName ?? '');
      return found && listLifted(found).length === there.length;
    });
    const others = different.filter(({ exerciseName }, index) => exerciseName !== names[index]);
    return !names.includes(undefined) && own.length >= ENOUGH && own.length > others.length;
  });
}
