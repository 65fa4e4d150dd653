import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Where the microphone rests: in a seat, or on the edge to which the person has dragged it. */
export type VoicePlacement = { kind: 'seat' } | EdgePlacement;

export interface EdgePlacement {
  kind: 'edge';
  edge: Edge;
  /** From 0 at the left or top end of the edge to 1 at the other. */
  along: number;
}

const EDGES = ['left', 'right', 'top', 'bottom'] as const;
export type Edge = (typeof EDGES)[number];

export const SEATED: VoicePlacement = { kind: 'seat' };

const STORED = 'voice.micPlacement.v2';
/** Only edges, of the time when workouts alone had a microphone. */
const STORED_BEFORE = 'workout.voiceMicPlacement.v1';

const isOnEdge = (value: unknown): value is Omit<EdgePlacement, 'kind'> =>
  isRecord(value) && EDGES.some((edge) => edge === value.edge) && Number.isFinite(value.along);

export const isVoicePlacement = (value: unknown): value is VoicePlacement =>
  isRecord(value) && (value.kind === 'seat' || (value.kind === 'edge' && isOnEdge(value)));

export const migrateWorkoutPlacement = (value: unknown): VoicePlacement =>
  isOnEdge(value) ? { kind: 'edge', edge: value.edge, along: value.along } : SEATED;

function read(key: string): unknown {
  try {
    return JSON.parse(peekDeviceItem(key) ?? 'null');
  } catch {
    return null;
  }
}

function readPlacement(): VoicePlacement {
  const stored = read(STORED);
  if (isVoicePlacement(stored)) return stored;
  const migrated = migrateWorkoutPlacement(read(STORED_BEFORE));
  if (migrated !== SEATED) void keepDeviceItem(STORED, JSON.stringify(migrated));
  return migrated;
}

const placement = createExternalStore<VoicePlacement>({ initialValue: readPlacement() });

export const getVoicePlacement = placement.getSnapshot;
export const useVoicePlacement = () => useExternalStore(placement);

export function setVoicePlacement(next: VoicePlacement) {
  placement.set(next);
  void keepDeviceItem(STORED, JSON.stringify(next));
}
