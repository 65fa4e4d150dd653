import { isRecord } from '../../utils/isRecord.ts';
import { toRecord } from '../../utils/toRecord.ts';
import type { ProgressionMode } from './ProgressionContext.ts';

/** What a person settled about progression. It stands in the private part of their record. */
export interface WorkoutProgressionAccount {
  /** Unset until the person chooses. Until then they see smart targets. */
  mode?: ProgressionMode;
  /** When the person first chose a mode. */
  introSeenAt?: string;
  effortScale?: 'RIR' | 'RPE';
  /** The step for exercises whose equipment has no fixed one. */
  incrementKg?: number;
  /** Load steps by exercise code. */
  incrementOverridesKg?: Record<string, number>;
  /** Training maxes by program, then by exercise code. */
  trainingMaxesKg?: Record<string, Record<string, number>>;
}

/** Other versions of the app write the record too, so each field is checked. */
export function readProgressionAccount(stored: unknown): WorkoutProgressionAccount {
  const { mode, introSeenAt, effortScale, incrementKg, incrementOverridesKg, trainingMaxesKg } =
    toRecord(stored);
  const isMode = mode === 'last-sets' || mode === 'auto-progression';
  return {
    ...(isMode && { mode }),
    ...(typeof introSeenAt === 'string' && { introSeenAt }),
    ...((effortScale === 'RIR' || effortScale === 'RPE') && { effortScale }),
    ...(isLoad(incrementKg) && { incrementKg }),
    ...(isRecord(incrementOverridesKg) && { incrementOverridesKg: readLoads(incrementOverridesKg) }),
    ...(isRecord(trainingMaxesKg) && {
      trainingMaxesKg: Object.fromEntries(
        Object.entries(trainingMaxesKg).map(([program, maxes]) => [program, readLoads(toRecord(maxes))]),
      ),
    }),
  };
}

const isLoad = (value: unknown): value is number => typeof value === 'number' && value > 0;

const readLoads = (record: Record<string, unknown>): Record<string, number> =>
  Object.fromEntries(Object.entries(record).filter((field): field is [string, number] => isLoad(field[1])));

/** Lays the patch over the account. Steps and training maxes that it doesn't name stay. */
export function mergeWorkoutProgressionAccount(
  account: WorkoutProgressionAccount | null,
  patch: WorkoutProgressionAccount,
): WorkoutProgressionAccount {
  const { incrementOverridesKg, trainingMaxesKg } = patch;
  const oldMaxes = account?.trainingMaxesKg ?? {};
  return {
    ...account,
    ...patch,
    ...(incrementOverridesKg && {
      incrementOverridesKg: { ...account?.incrementOverridesKg, ...incrementOverridesKg },
    }),
    ...(trainingMaxesKg && {
      trainingMaxesKg: {
        ...oldMaxes,
        ...Object.fromEntries(
          Object.entries(trainingMaxesKg).map(([program, maxes]) => [
            program,
            { ...oldMaxes[program], ...maxes },
          ]),
        ),
      },
    }),
  };
}
