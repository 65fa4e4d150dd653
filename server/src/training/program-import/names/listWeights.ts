import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';

/** What all sets of an exercise aim for of one kind. */
export const listMeasured = ({ exerciseData }: Pick<ImportedEntry, 'exerciseData'>, code: string) =>
  (exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? [])
    .filter(({ measurementCode }) => measurementCode === code);

export const listWeights = (entry: ImportedEntry) => listMeasured(entry, 'WEIGHT');
