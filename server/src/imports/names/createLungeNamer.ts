import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { findCalled, withoutGear } from './findCalled.ts';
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

const isFreeWeight = ({ exerciseName }: ImportedEntry): boolean => {
  const { exerciseEquipment, exerciseTypeCode } = findCalled(exerciseName ?? '') ?? {};
  const gear = (exerciseEquipment?.required ?? []).flat();
  return exerciseTypeCode === 'WEIGHT_AND_REPS' && gear.some((code) => /BELL/.test(code));
};

const isOnOneLeg = ({ exerciseName }: ImportedEntry): boolean =>
  ON_ONE_LEG.test(findCalled(exerciseName ?? '')?.exerciseName ?? exerciseName ?? '');

const listNames = (entries: readonly ImportedEntry[]) =>
  new Set(entries.map(({ exerciseName }) => exerciseName));

/** Where all other lifts have their weights, a lunge or a step-up without one is done without. */
export function createLungeNamer(entries: readonly ImportedEntry[]): (entry: ImportedEntry) => string {
  const lifts = entries.filter((entry) => isFreeWeight(entry) && !isOnOneLeg(entry));
  const weighed = listNames(lifts.filter(hasWeight));
  const areWeighed = weighed.size >= ENOUGH && weighed.size >= MOST * listNames(lifts).size;
  const bareName = ({ exerciseName }: ImportedEntry) =>
    withoutGear(findCalled(exerciseName ?? '')?.exerciseName ?? exerciseName ?? '');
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
