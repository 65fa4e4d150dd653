import type { ImportedSet } from '@corvanta/shared/src/training/program-import/CanonicalProgram';

const holds = (whole: string, piece: string): boolean => {
  const at = whole.indexOf(piece);
  return (
    at >= 0 && !/[\p{L}\d]$/u.test(whole.slice(0, at)) && !/^[\p{L}\d]/u.test(whole.slice(at + piece.length))
  );
};

/** A piece of what stands there whole says nothing more. */
export const withoutPieces = (remarks: readonly string[]): string[] =>
  [...new Set(remarks)].filter(
    (one, _place, all) => !all.some((other) => other !== one && holds(other, one)),
  );

export const joinNotes = (...notes: readonly (string | null | undefined)[]) =>
  notes
    .filter((note, at) => note && !notes.slice(0, at).some((before) => before && holds(before, note)))
    .join('. ') || null;

export const numbered = <Kept extends ImportedSet>(sets: readonly Kept[]): Kept[] =>
  sets.map((set, index) => ({ ...set, setNumber: index + 1 }));
export const isEmpty = ({ setMeasurements }: ImportedSet) => !setMeasurements?.length;
