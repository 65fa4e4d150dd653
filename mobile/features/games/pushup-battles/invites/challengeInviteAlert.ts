import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { getDeclinedChallengeRoomIds, getJoinedChallengeRoomIds } from './challengeRooms';

export interface ChallengeInviteAlert {
  roomId: string;
  message: string;
  /** Of whoever asks. A push message only tells it in its text. */
  name?: string;
  avatarUri: string | null;
  /** When nobody needs to see it any more. */
  expiresAtMs?: number;
}

export const INVITE_ALERT_TTL_MS = 600_000;

/** The one invitation that is shown over the app. */
export const challengeInviteAlert = createExternalStore<ChallengeInviteAlert | null>({ initialValue: null });

const handled = new Set<string>();

onUserChange(() => {
  handled.clear();
  challengeInviteAlert.set(null);
});

const isSettled = (roomId: string) =>
  !roomId || handled.has(roomId) || challengeInviteAlert.getSnapshot()?.roomId === roomId;

/** Shows it, unless the person has seen to this room already. */
export async function showChallengeInviteAlert(alert: ChallengeInviteAlert): Promise<void> {
  const { roomId, expiresAtMs = Date.now() + INVITE_ALERT_TTL_MS } = alert;
  if (isSettled(roomId) || expiresAtMs <= Date.now()) return;
  const rooms = await Promise.all([getDeclinedChallengeRoomIds(), getJoinedChallengeRoomIds()]).catch(
    () => [],
  );
  if (rooms.some((known) => known.has(roomId)) || isSettled(roomId)) return;
  challengeInviteAlert.set({ ...alert, expiresAtMs });
}

/** The room's invitation doesn't come again until the app is closed. */
export function markChallengeInviteHandled(roomId: string) {
  handled.add(roomId);
  clearChallengeInviteAlert(roomId);
}

export function dismissChallengeInviteAlert() {
  const alert = challengeInviteAlert.getSnapshot();
  if (alert) markChallengeInviteHandled(alert.roomId);
}

/** It may come again. */
export function clearChallengeInviteAlert(roomId?: string) {
  const alert = challengeInviteAlert.getSnapshot();
  if (alert && (roomId === undefined || alert.roomId === roomId)) challengeInviteAlert.set(null);
}
