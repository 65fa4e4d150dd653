import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { findCalled, mayNeed, withoutGear } from './findCalled.ts';
import { listWeights } from './listWeights.ts';

/** What people do with dumbbells as well as without, and call the same. */
const ON_ONE_LEG = /lunge|step-up|split squat/i;
const WITH_WEIGHT =
  /dumbbell|barbell|kettlebell|weight|holding|mancuerna|(?<!\p{L})(?:dbs?|kbs?|bb|bells?|barra|rusas?|pes[ao]s?|plates?|discos?|heavy|pesad[ao]s?)(?!\p{L})/iu;
/** Fewer exercises tell nothing of the others. */
const ENOUGH = 3;
/** "Farmer's carry" may stand without its weight, and all others have theirs. */
const MOST = 0.75;

const hasWeight = (entry: ImportedEntry): boolean =>
  listWeights(entry).some(({ measurementValue, preferredUnit }) => measurementValue && preferredUnit !== '%');

const isLifted = ({ exerciseName }: ImportedEntry): boolean =>
  findCalled(exerciseName)?.exerciseTypeCode === 'WEIGHT_AND_REPS';
const isFreeWeight = ({ exerciseName }: ImportedEntry): boolean => mayNeed(exerciseName, /BELL/);

const isOnOneLeg = ({ exerciseName }: ImportedEntry): boolean =>
  ON_ONE_LEG.test(findCalled(exerciseName)?.exerciseName ?? exerciseName ?? '');

const listNames = (entries: readonly ImportedEntry[]) =>
  new Set(entries.map(({ exerciseName }) => exerciseName));

function areMostWeighed(lifts: readonly ImportedEntry[], share: number): boolean {
  const weighed = listNames(lifts.filter(hasWeight)).size;
  return weighed >= ENOUGH && weighed >= share * listNames(lifts).size;
}

/** Where all other lifts have their weights, a lunge or a step-up without one is done without. */
export function createLungeNamer(entries: readonly ImportedEntry[]): (entry: ImportedEntry) => string {
  const lifts = entries.filter((entry) => isLifted(entry) && (hasWeight(entry) || !isOnOneLeg(entry)));
  const areWeighed = areMostWeighed(lifts, 1) || areMostWeighed(lifts.filter(isFreeWeight), MOST);
  const bareName = ({ exerciseName }: ImportedEntry) =>
    withoutGear(findCalled(exerciseName)?.exerciseName ?? exerciseName ?? '');
  const loaded = new Set(entries.filter((entry) => listWeights(entry).length > 0).map(bareName));
  return (entry) => {
    const name = entry.exerciseName ?? '';
    const isUnloaded =
      areWeighed &&
      isOnOneLeg(entry) &&
      !loaded.has(bareName(entry)) &&
      !WITH_WEIGHT.test(entry.writtenAs ?? '');
    const bare = `Bodyweight ${bareName(entry)}`;
    return isUnloaded && !entry.choiceOptions ? (findCalled(bare)?.exerciseName ?? name) : name;
  };
}
