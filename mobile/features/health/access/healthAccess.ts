import { phrase, phraseFromData, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { sessionState } from '#/lib/session/sessionState';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { healthPlatform } from '#/platform/health/health';
import type { HealthPermission } from '#/platform/health/healthPlatform';
import { resetBackfillCursor } from './backfillCursor';
import { getHealthOwner } from './healthOwner';
import { HEALTH_CONNECT_PERMISSIONS, isGranted } from './healthPermissions';
import { reportHealthSyncFailure } from './reportHealthSyncFailure';

const STATUSES = ['unasked', 'granted', 'partial', 'denied', 'unavailable', 'error'] as const;

/** What the phone's health platform allowed when it was last asked. */
export interface HealthPermissionSnapshot {
  status: (typeof STATUSES)[number];
  /** Explains the status to the person. */
  message: Phrase;
  grantedCount: number;
  /** How many permissions the app wanted then. A newer version may want more. */
  requestedCount: number;
  /** Whose profile has connected it. Older versions kept none: then it is that of whoever is signed in. */
  creatorProfileId?: string | undefined;
}

const KEY = 'cv-health-permissions';
const REQUESTED = HEALTH_CONNECT_PERMISSIONS.length;

const GRANTED = phrase('Health Connect access is enabled for your workout and health data.');
const PARTIAL = phrase(
  'Some Health Connect permissions were granted. You can update the rest later in Settings.',
);
const DENIED = phrase('Health Connect access was not granted. You can enable it later in Settings.');
const TURNED_OFF = phrase('Health Connect access was turned off. Re-enable it in Health Connect settings.');
const WANTS_MORE = phrase(
  'Health sync needs additional access. Re-check Permissions to allow workout routes, nutrition, and the other new data types.',
);

const UNASKED: HealthPermissionSnapshot = {
  status: 'unasked',
  message: phrase('Bring your steps, workouts and meals together with Health Connect.'),
  grantedCount: 0,
  requestedCount: REQUESTED,
};

export const isHealthConnected = ({ status }: HealthPermissionSnapshot) =>
  status === 'granted' || status === 'partial';

function readSnapshot(stored: unknown): HealthPermissionSnapshot {
  const { status, message, grantedCount, requestedCount, creatorProfileId } = toRecord(stored);
  const known = STATUSES.find((one) => one === status);
  const { source } = toRecord(message);
  if (!known || typeof source !== 'string') return UNASKED;
  const snapshot = {
    status: known,
    message: phraseFromData(source),
    grantedCount: Number(grantedCount) || 0,
    requestedCount: REQUESTED,
    ...(typeof creatorProfileId === 'string' && { creatorProfileId }),
  };
  const wantsMore = isHealthConnected(snapshot) && (Number(requestedCount) || 0) < REQUESTED;
  return wantsMore ? { ...snapshot, status: 'partial', message: WANTS_MORE } : snapshot;
}

const json = deviceJson(KEY);

function reported<Value>(read: () => Value): Value {
  try {
    return read();
  } catch (error) {
    reportHealthSyncFailure('permission-snapshot-load', error);
    throw error;
  }
}

const snapshots = createPersistedExternalStore<HealthPermissionSnapshot>({
  initialValue: UNASKED,
  sanitize: readSnapshot,
  ...json,
  read: () => reported(json.read),
  parse: (text) => reported(() => json.parse(text)),
});

/** The phone allows it for the app, whoever is signed in. What it holds is about the person who has connected it. */
const isSomebodyElses = ({ creatorProfileId }: HealthPermissionSnapshot) =>
  creatorProfileId !== undefined && creatorProfileId !== getHealthOwner();

/** What the signed-in person has allowed. */
export const healthAccess = {
  getSnapshot(): HealthPermissionSnapshot {
    const snapshot = snapshots.getSnapshot();
    return isSomebodyElses(snapshot) ? UNASKED : snapshot;
  },
  subscribe(listener: () => void) {
    const ends = [snapshots.subscribe(listener), sessionState.subscribe(listener)];
    return () => ends.forEach((end) => end());
  },
};

function keep(snapshot: Omit<HealthPermissionSnapshot, 'requestedCount'>): HealthPermissionSnapshot {
  const before = healthAccess.getSnapshot();
  const hasGained =
    isHealthConnected({ ...snapshot, requestedCount: REQUESTED }) &&
    (!isHealthConnected(before) || snapshot.grantedCount > before.grantedCount);
  if (hasGained) resetBackfillCursor();
  const creatorProfileId = getHealthOwner() ?? undefined;
  snapshots.set({ ...snapshot, requestedCount: REQUESTED, creatorProfileId });
  return healthAccess.getSnapshot();
}

const refused = (status: 'unavailable' | 'error', message: Phrase) =>
  keep({ status, message, grantedCount: 0 });

const countGranted = (granted: readonly HealthPermission[]) =>
  HEALTH_CONNECT_PERMISSIONS.filter((wanted) => isGranted(granted, wanted)).length;

function toSnapshot(grantedCount: number, none: Phrase) {
  if (grantedCount === 0) return { status: 'denied' as const, message: none, grantedCount };
  return grantedCount === REQUESTED
    ? { status: 'granted' as const, message: GRANTED, grantedCount }
    : { status: 'partial' as const, message: PARTIAL, grantedCount };
}

/** Has the health platform ask the person. Never rejects: the message says what went wrong. */
export async function requestPlatformHealthPermissions(): Promise<HealthPermissionSnapshot> {
  try {
    const sdk = await healthPlatform.getSdkStatus();
    if (sdk === 'SDK_UNAVAILABLE') {
      return refused('unavailable', phrase('Health Connect is not available on this device.'));
    }
    if (sdk === 'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED') {
      return refused('unavailable', phrase('Install or update Health Connect, then try again.'));
    }
    if (!(await healthPlatform.initialize())) {
      return refused('error', phrase('Health Connect could not be initialized.'));
    }
    const granted = await healthPlatform.requestPermissions(HEALTH_CONNECT_PERMISSIONS);
    return keep(toSnapshot(countGranted(granted), DENIED));
  } catch (error) {
    return refused(
      'error',
      error instanceof Error && error.message
        ? phraseFromData(error.message)
        : phrase('We could not request Health Connect access right now.'),
    );
  }
}

/** Looks what is allowed now, since people change that in the phone's settings. Asks nobody, and never rejects. */
export async function refreshHealthPermissionSnapshotFromPlatform(): Promise<HealthPermissionSnapshot> {
  try {
    if (!(await healthPlatform.initialize())) return healthAccess.getSnapshot();
    const grantedCount = countGranted(await healthPlatform.getGrantedPermissions());
    const before = healthAccess.getSnapshot();
    // The phone may still allow it from when somebody else used the app.
    if (before.status === 'unasked') return before;
    if (grantedCount === 0 && !isHealthConnected(before)) return before;
    const now = toSnapshot(grantedCount, TURNED_OFF);
    const isSame = now.status === before.status && now.grantedCount === before.grantedCount;
    if (!isSame) return keep(now);
    const creatorProfileId = getHealthOwner();
    if (before.creatorProfileId || !creatorProfileId) return before;
    snapshots.set({ ...before, creatorProfileId });
    return healthAccess.getSnapshot();
  } catch (error) {
    reportHealthSyncFailure('permission-platform-refresh', error);
    return healthAccess.getSnapshot();
  }
}
