import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { readMetadata } from '@corvanta/shared/src/notifications/readMetadata';

const DAY_MS = 24 * 60 * 60 * 1000;

const SECTIONS = {
  New: phrase('New', 'inbox'),
  Today: phrase('Today'),
  'This Week': phrase('This Week'),
  'This Month': phrase('This Month'),
  Earlier: phrase('Earlier'),
} satisfies Record<string, Phrase>;

type SectionName = keyof typeof SECTIONS;

export type NotificationRow =
  | { kind: 'header'; key: string; label: Phrase }
  | { kind: 'item'; key: string; notification: NotificationItem; isNew: boolean };

export const notificationKey = ({ notificationId }: NotificationItem) => notificationId;

/** The list with its headings: what is new first, then by how long ago it was. */
export function buildRows(
  notifications: readonly NotificationItem[],
  newKeys: ReadonlySet<string>,
  nowMs: number,
): NotificationRow[] {
  const midnight = new Date(nowMs).setHours(0, 0, 0, 0);
  const sectionOf = (notification: NotificationItem): SectionName => {
    if (newKeys.has(notificationKey(notification))) return 'New';
    const at = notification.createdAt ? Date.parse(notification.createdAt) : 0;
    if (at >= midnight) return 'Today';
    if (at >= nowMs - 7 * DAY_MS) return 'This Week';
    return at >= nowMs - 30 * DAY_MS ? 'This Month' : 'Earlier';
  };
  const sections = Map.groupBy(notifications, sectionOf);
  return (Object.keys(SECTIONS) as SectionName[]).flatMap((name) => {
    const listed = sections.get(name) ?? [];
    if (listed.length === 0) return [];
    return [
      { kind: 'header' as const, key: `header-${name}`, label: SECTIONS[name] },
      ...listed.map((notification) => ({
        kind: 'item' as const,
        key: notificationKey(notification),
        notification,
        isNew: name === 'New',
      })),
    ];
  });
}

export interface SquadInvite {
  squadId: string;
  squadName?: string;
}

export function getSquadInvite(notification: NotificationItem): SquadInvite | null {
  const { notificationType, relatedEntityId: squadId } = notification;
  if (notificationType !== 'SquadInvite' || !squadId) return null;
  const { squadName } = readMetadata(notification.metadata);
  return { squadId, ...(typeof squadName === 'string' && squadName !== '' && { squadName }) };
}
