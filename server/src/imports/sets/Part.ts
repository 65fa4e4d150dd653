import type { Unit } from './lineUnits.ts';

export type Meaning =
  | {
      is: 'amount';
      low: number;
      high: number | null;
      isOpen: boolean;
      unit: Unit | null;
      /** "10/10" are ten for each side. */
      isEachSide?: boolean;
    }
  /** "12-10-8" */
  | { is: 'list'; reps: number[] }
  /** A share below the top set. */
  | { is: 'less'; percent: number }
  /** Who jogs or walks meanwhile is moving. */
  | { is: 'rest'; seconds: number; isMoving?: boolean }
  /** "RPE 7, 8, 9" are one for each set. */
  | { is: 'effort'; rpe: number; each?: readonly number[] }
  | { is: 'tempo'; tempo: string }
  /** What the line's percentages are of. */
  | { is: 'trainingMax'; value: number; unit: Unit | null }
  | { is: 'kind'; type: 'warmup' | 'dropset' }
  | { is: 'lastSet'; type: 'failure' | 'dropset' }
  /** "Heavy double" */
  | { is: 'heavy'; reps: number; sets?: number }
  | { is: 'mark'; sign: string }
  /** All that stands before is done so often. */
  | { is: 'again'; times: number }
  /** Says how it is done, and stays as it was written. */
  | { is: 'remark' }
  /** Behind "weight:" the number is no effort. */
  | { is: 'at'; isWeight?: boolean }
  | {
      is: 'x' | 'of' | 'max' | 'bodyweight' | 'side' | 'hand' | 'gear' | 'label' | 'word';
    }
  /** "1+1": what makes one repetition of several lifts. */
  | { is: 'complex' };

/** A piece of a line, and what it means. */
export type Part = Meaning & { start: number; end: number };
export type Amount = Extract<Part, { is: 'amount' }>;
/** What is done in a set. */
export type Aim = Extract<Part, { is: 'amount' | 'max' | 'bodyweight' | 'complex' | 'list' }>;

export const isAmount = (part: Part | undefined): part is Amount => part?.is === 'amount';
export const isMark = (part: Part | undefined, signs: string) =>
  part?.is === 'mark' && signs.includes(part.sign);
export const isWeight = (unit: Unit | null) => unit === 'kg' || unit === 'lb' || unit === '%';
export const isBare = (part: Part | undefined): part is Amount => isAmount(part) && part.unit === null;
