import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled, mayNeed, needs } from './findCalled.ts';
import { listMeasured, listWeights } from './listWeights.ts';
import { needsGym } from './nameUnloaded.ts';

type Day = readonly ImportedEntry[];

const ROW = /^rows?$/i;
const BENT_OVER = /^(?:dumbbell\s+)?bent[\s-]over\s+rows?$/i;
const SUPPORTED = /^chest-supported dumbbell row$/i;
/** "Remo" is known by an English name, which tells more than was written. */
const REMO = /(?<!\p{L})remos?(?!\p{L})(?!\s+(?:con|en|a|de)\s)/iu;
const OF_ARM = /mancuerna|(?<!\p{L})(?:una\s+mano|un\s+brazo)(?!\p{L})/iu;
const OF_DUMBBELL = /dumbbell|mancuerna|(?<!\p{L})dbs?(?!\p{L})/iu;
/** "10 each arm" tells how a row is done. */
const ONE_SIDED = /(?<!\p{L})(?:each|per|cada|por)\s+(?:side|arm|hand|lado|brazo|mano)(?!\p{L})/iu;
/** Few hold more in one hand. */
const LEAST_OF_BAR = { KG: 35, LB: 75 };
/** Nobody has more in each. */
export const HEAVIEST_DUMBBELLS = { KG: 50, LB: 110 };
/** Nobody rows two dumbbells that are twice as heavy as those for the chest. */
const MOST_TO_ROW = 2;
/** Whoever squats 100 kg doesn't row a barbell of 20. */
const LEAST_SHARE = 0.4;
/** Whoever does fewer repetitions lifts something heavy. */
const LEAST_REPS_AT_MACHINE = 10;

const isOneSided = ({ exerciseNotes }: ImportedEntry) => ONE_SIDED.test(exerciseNotes ?? '');

const isBareRow = (entry: ImportedEntry): boolean => {
  const { exerciseName, writtenAs } = entry;
  const isRemo =
    exerciseName === 'Dumbbell Row' && REMO.test(writtenAs ?? '') && !OF_ARM.test(writtenAs ?? '');
  return !isOneSided(entry) && (isRemo || ROW.test(exerciseName ?? ''));
};

const isHeavy = (entry: ImportedEntry, least = LEAST_OF_BAR): boolean =>
  listWeights(entry).some(
    ({ measurementValue, preferredUnit }) =>
      Number(measurementValue) >= least[preferredUnit === 'LB' ? 'LB' : 'KG'],
  );

const hasManyReps = (entry: ImportedEntry): boolean =>
  listMeasured(entry, 'REPS').some(
    ({ measurementValue }) => Number.parseInt(String(measurementValue), 10) >= LEAST_REPS_AT_MACHINE,
  );

const listWith = (entries: Day, gear: RegExp): Day =>
  entries.filter(({ exerciseName }) => mayNeed(exerciseName, gear));

const heaviestOf = (entries: Day): number =>
  Math.max(
    0,
    ...entries
      .flatMap(listWeights)
      .flatMap(({ measurementValue, preferredUnit }) =>
        /^(?:KG|LB)$/.test(preferredUnit ?? '') ? Number(measurementValue) || 0 : [],
      ),
  );

/** A "row" beside squats and bench presses is done with their barbell, and among machines with a cable. */
function nameBareRow(days: readonly Day[]): string | undefined {
  const rows = days.flatMap((entries) => entries.filter(isBareRow));
  const beside = days.flatMap((entries) => (entries.some(isBareRow) ? entries : []));
  const lifts = listWith(beside, /^BARBELL$/);
  const barbells = lifts.length;
  const machines = listWith(beside, /^(?!.*(?:CABLE|PULL_UP)).*MACHINE$/).length;
  const weight = heaviestOf(rows);
  if (weight > 0 && weight < LEAST_SHARE * heaviestOf(lifts)) return undefined;
  const areHeavy = rows.some((row) => isHeavy(row));
  const isAmongMachines = machines > barbells || (machines === barbells && !areHeavy);
  if (machines > 0 && isAmongMachines && rows.every(hasManyReps)) return 'Seated Cable Row';
  return areHeavy || barbells > 0 ? 'Barbell Row' : undefined;
}

const isRow = ({ exerciseName, writtenAs }: ImportedEntry): boolean =>
  BENT_OVER.test(exerciseName ?? '') ||
  (findCalled(exerciseName)?.exerciseName === 'Dumbbell Row' && !OF_DUMBBELL.test(writtenAs ?? ''));

/** "Bent-over rows, 10 each arm" are done with one arm at a time. */
export const nameSided = (entry: ImportedEntry): string =>
  BENT_OVER.test(entry.exerciseName ?? '') && isOneSided(entry) ? 'Dumbbell Row' : (entry.exerciseName ?? '');

/** All "rows" of a plan are the same ones, also where only the last weeks are heavy. */
export function createRowNamer(days: readonly Day[]): (entry: ImportedEntry) => string {
  const bareName = nameBareRow(days);
  const dumbbells = heaviestOf(
    listWith(days.flat(), /^DUMBBELLS$/).filter(({ exerciseName }) => !SUPPORTED.test(exerciseName ?? '')),
  );
  const isOnMachine = (entry: ImportedEntry) =>
    isHeavy(entry, HEAVIEST_DUMBBELLS) ||
    (isHeavy(entry) && dumbbells > 0 && heaviestOf([entry]) >= MOST_TO_ROW * dumbbells);
  const all = days.flat();
  // "10 rows each arm" beside swings are done with the same kettlebell.
  const isElsewhere = (entry: ImportedEntry) =>
    !isOneSided(entry) &&
    (needs(entry.exerciseName, 'DUMBBELLS') ||
      needsGym(entry) ||
      (needs(entry.exerciseName, 'BARBELL') && listWeights(entry).length > 0));
  const isOfKettlebell =
    all.some(({ exerciseName }) => needs(exerciseName, 'KETTLEBELLS')) && !all.some(isElsewhere);
  return (entry) => {
    if (isOfKettlebell && isOneSided(entry) && isRow(entry)) return 'Kettlebell Row';
    const name = (isBareRow(entry) && bareName) || nameSided(entry);
    return SUPPORTED.test(name) && isOnMachine(entry) ? 'Machine Row' : name;
  };
}
