import type { ImportedEntry } from '@corvanta/shared/src/program-import/CanonicalProgram';

export const listWeights = ({ exerciseData }: ImportedEntry) =>
  (exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? [])
    .filter(({ measurementCode }) => measurementCode === 'WEIGHT');
