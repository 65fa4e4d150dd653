import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

/** An older invitation raises no alert. It can still be taken up from the inbox. */
export const INVITE_ALERT_MAX_AGE_MS = 600_000;

export function getChallengeInviteRoomId({ notificationType, metadata }: NotificationItem): string | null {
  if (notificationType !== 'ChallengeInvite' || !metadata) return null;
  try {
    const read: unknown = JSON.parse(metadata);
    return isRecord(read) && typeof read.roomId === 'string' && read.roomId ? read.roomId : null;
  } catch {
    return null;
  }
}

interface InviteScan {
  newWatermarkMs: number;
  alert: { roomId: string; notification: NotificationItem } | null;
}

/** Finds the newest invitation that nobody has seen yet, among those later than the watermark. */
export function scanChallengeInvites(
  notifications: readonly NotificationItem[],
  watermarkMs: number,
  nowMs: number,
): InviteScan {
  const scan: InviteScan = { newWatermarkMs: watermarkMs, alert: null };
  let bestAt = 0;
  for (const notification of notifications) {
    const roomId = getChallengeInviteRoomId(notification);
    const at = Date.parse(notification.createdAt ?? '');
    if (roomId === null || !(at > watermarkMs)) continue;
    scan.newWatermarkMs = Math.max(scan.newWatermarkMs, at);
    if (notification.isRead || nowMs - at > INVITE_ALERT_MAX_AGE_MS || at <= bestAt) continue;
    bestAt = at;
    scan.alert = { roomId, notification };
  }
  return scan;
}
