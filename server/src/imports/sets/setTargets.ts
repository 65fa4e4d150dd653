import { type Aim, type Amount, isAmount } from './Part.ts';
import type { Unit } from './lineUnits.ts';
import type { Reading } from './Reading.ts';

/** What one set aims for, by measurement code, with a colon and the unit where it has one. */
export type Target = Readonly<Record<string, number | string | null>>;

export interface WrittenSet {
  target: Target;
  type?: 'failure' | 'warmup' | 'dropset';
  /** The line's rest is for other sets. */
  isWithoutRest?: boolean;
}

export const hasLoad = (target: Target) => Object.keys(target).some((key) => key.startsWith('WEIGHT'));

/** A share of the training maximum stays a text. */
export function toLoad(value: number, unit: Unit | null, { weightUnit }: Reading): Target {
  if (unit === '%') return { WEIGHT: `${value}%` };
  return { [`WEIGHT:${unit ? unit.toUpperCase() : weightUnit}`]: value };
}

export const repeat = (target: Target, sets: number, open?: 'all' | 'last' | false): WrittenSet[] => {
  const count = Math.max(1, sets);
  return Array.from({ length: count }, (_none, index) => ({
    target,
    ...((open === 'all' || (open === 'last' && index === count - 1)) && { type: 'failure' }),
  }));
};

export function toSets(aim: Aim, sets: number, { leastMetres }: { leastMetres: number }): WrittenSet[] {
  if (!isAmount(aim)) return repeat({ REPS: null }, sets, aim.is !== 'complex' && 'all');
  return repeat(toTarget(aim, sets > 1 ? LEAST_METRES_IN_SETS : leastMetres), sets, aim.isOpen && 'last');
}

/** Whoever writes "3x40m" means metres, and "40m" alone or "3x2m" are minutes. */
const LEAST_METRES_IN_SETS = 10;

const TARGETS: Partial<Record<Unit, (amount: number) => Target>> = {
  s: (seconds) => ({ DURATION: seconds }),
  min: (minutes) => ({ DURATION: minutes * 60 }),
  h: (hours) => ({ DURATION: hours * 3600 }),
  metres: (metres) => ({ 'DISTANCE:M': metres }),
  km: (kilometres) => ({ DISTANCE: kilometres }),
  mi: (miles) => ({ 'DISTANCE:MI': miles }),
  yd: (yards) => ({ 'DISTANCE:YD': yards }),
  ft: (feet) => ({ 'DISTANCE:FT': feet }),
  cal: (calories) => ({ CALORIES: calories }),
};

function toTarget({ low, high, unit }: Amount, leastMetres: number): Target {
  const measured = unit === 'm' ? (low >= leastMetres ? 'metres' : 'min') : unit;
  return (measured && TARGETS[measured]?.(low)) ?? { REPS: high ? `${low}-${high}` : low };
}
