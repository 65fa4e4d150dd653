import type { ImportedEntry } from '@corvanta/shared/src/training/program-import/CanonicalProgram';

/** What one set aims for, by measurement code, with a colon and the unit where it has one. */
export type Target = Readonly<Record<string, number | string | null>>;

export interface WrittenSet {
  target: Target;
  type?: 'failure' | 'warmup' | 'dropset';
  /** What is said of it alone, such as its pace. */
  said?: string;
}

/** An exercise of a plan, before its place among the others is known. */
export type WrittenEntry = Omit<ImportedEntry, 'exerciseOrder'>;
