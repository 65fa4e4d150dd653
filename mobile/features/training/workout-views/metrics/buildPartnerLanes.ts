import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { parseCellKey } from '@corvanta/shared/src/training/partner-session/cellKey';
import type { PartnerContributionEntry, SessionPartner } from '../partnerPresence';

/** One partner of a live workout beside the person's own volume. */
export interface PartnerLane {
  partnerId: string;
  name: string;
  color: string;
  avatarUri: string | null;
  volumeKg: number;
}

interface LaneOptions {
  contributions: readonly PartnerContributionEntry[];
  /** The person's own workout: only what it holds counts. */
  exercises: readonly WorkoutDataEntry[];
  partners: readonly SessionPartner[];
  sinceMs: number;
  /** The partners' volumes by partner id, or null until the session knows them. */
  volumes: Readonly<Record<string, number>> | null;
}

/** One lane for each partner who is still in the session. */
export function buildPartnerLanes({ partners, volumes, ...logged }: LaneOptions): PartnerLane[] {
  const present = partners.filter((partner) => partner.status !== 'left');
  if (present.length === 0) return [];
  const totals = volumes ?? sumContributions(new Set(present.map((partner) => partner.id)), logged);
  return present.map(({ id, name, color, avatarUri }) => ({
    partnerId: id,
    name,
    color,
    avatarUri,
    volumeKg: totals[id] ?? 0,
  }));
}

interface LoggedSet {
  partnerId: string;
  sides: number;
  WEIGHT?: number;
  REPS?: number;
}

function sumContributions(
  present: ReadonlySet<string>,
  { contributions, exercises, sinceMs }: Pick<LaneOptions, 'contributions' | 'exercises' | 'sinceMs'>,
): Record<string, number> {
  const sides = sidesBySet(exercises);
  const sets = new Map<string, LoggedSet>();
  for (const { cellKey, contribution } of contributions) {
    const { partnerId, loggedAt } = contribution;
    const cell = parseCellKey(cellKey);
    const value = contribution.value === null ? Number.NaN : Number(contribution.value);
    const setKey = cell && `${cell.exerciseCode}:${cell.setNumber}`;
    const ownSides = setKey ? sides.get(setKey) : undefined;
    const isCounted = present.has(partnerId) && Number.isFinite(value) && (loggedAt ?? -Infinity) >= sinceMs;
    if (!cell || !ownSides || !isCounted) continue;
    if (cell.measurementCode !== 'WEIGHT' && cell.measurementCode !== 'REPS') continue;
    const key = JSON.stringify([partnerId, setKey]);
    sets.set(key, { ...sets.get(key), partnerId, sides: ownSides, [cell.measurementCode]: value });
  }
  const totals: Record<string, number> = {};
  for (const { partnerId, sides: count, WEIGHT = 0, REPS = 0 } of sets.values()) {
    totals[partnerId] = (totals[partnerId] ?? 0) + WEIGHT * REPS * count;
  }
  return totals;
}

/** How often a logged weight counts, by exercise code and set number. */
function sidesBySet(exercises: readonly WorkoutDataEntry[]): ReadonlyMap<string, number> {
  const sidesOf = new Map(exercises.map((entry) => [entry.exerciseCode, entry.isWeightPerSide ? 2 : 1]));
  return new Map(
    exercises.flatMap(({ exerciseCode, exerciseData = [] }) =>
      exerciseCode
        ? exerciseData.map(
            (set) => [`${exerciseCode}:${set.setNumber}`, sidesOf.get(exerciseCode) ?? 1] as const,
          )
        : [],
    ),
  );
}
