import type { Translate } from '../../localization/phrase.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';
import { canInviteToSquad } from './canInviteToSquad.ts';
import type { CreatorSquad } from './CreatorSquad.ts';
import type { TileSize } from './squadTiles.ts';

/** The picture of the day: the one that got the most cheers. */
export interface SquadTopPhoto {
  feedItemId?: string;
  media?: MediaAsset | null;
  /** It is shown until then. */
  expiresAt?: string | null;
  title?: string | null;
  displayName?: string | null;
  userName?: string | null;
  highFives?: number;
}

/** A member, and whether they have trained today. */
export interface RollCallMember extends Pick<CreatorProfile, 'displayName' | 'userName' | 'profilePhoto'> {
  creatorProfileId?: string;
  /** In days. */
  currentStreak?: number;
  trainedToday?: boolean;
}

/** What a squad's tile tells of the day. */
export interface SquadWidgetSnapshot {
  creatorSquadId?: string;
  topPhoto?: SquadTopPhoto | null;
  rollCall?: RollCallMember[];
  /** May be more than the roll call names. */
  memberCount?: number;
  trainedTodayCount?: number;
}

export interface SnapshotEntry {
  snapshot?: SquadWidgetSnapshot | undefined;
  failed: boolean;
}

type Snapshot = SquadWidgetSnapshot | null | undefined;

export function liveTopPhoto(snapshot: Snapshot, now: number): SquadTopPhoto | null {
  const photo = snapshot?.topPhoto;
  return photo?.media && Date.parse(photo.expiresAt ?? '') > now ? photo : null;
}

export interface RollCallSplit {
  faces: RollCallMember[];
  /** Empty seats, each of which invites somebody. */
  invites: number;
  more: number;
}

/** Seats the members in a row that has only so many places. */
export function rollCallSeats(snapshot: Snapshot, seats: number, canInvite: boolean): RollCallSplit {
  const members = snapshot?.rollCall ?? [];
  const total = Math.max(snapshot?.memberCount ?? 0, members.length);
  if (total > seats) {
    const faces = members.slice(0, seats - 1);
    return { faces, invites: 0, more: total - faces.length };
  }
  const faces = members.slice(0, seats);
  return { faces, invites: canInvite ? Math.min(2, seats - faces.length) : 0, more: 0 };
}

/** The heights of what lies above each other in a widget. Drawing and tapping both go by them. */
export const WIDGET_BANDS = {
  largeHeader: 60,
  mediumHeader: 52,
  board: 130,
  chat: 44,
  chatAlone: 84,
  rollCallTop: 64,
  rollCallBottom: 108,
} as const;

/** The photo of a large widget takes what the week's board and the chat leave it. */
export const largePhotoHeight = (height: number) => height - WIDGET_BANDS.chat - WIDGET_BANDS.board - 30;

export const ROLL_CALL = { seats: 7, inset: 14, seat: 42 } as const;

export type WidgetTapRegion = 'body' | 'photo' | 'board' | 'chat' | 'invite' | 'members';

interface WidgetTap {
  size: TileSize;
  /** Of the widget. */
  height: number;
  width: number;
  /** In the widget. */
  x: number;
  y: number;
  squad: CreatorSquad | undefined;
  entry: SnapshotEntry;
  now: number;
}

export const rollCallSeatCount = (width: number) =>
  Math.min(ROLL_CALL.seats, Math.floor((width - 2 * ROLL_CALL.inset) / ROLL_CALL.seat));

export const canInviteToOwnSquad = (squad: CreatorSquad | undefined) =>
  squad !== undefined && canInviteToSquad({ ...squad, isSquadAdmin: squad.isAdmin, isMember: true });

/** What of a widget was tapped. */
export function widgetTapRegion({
  size,
  height,
  width,
  x,
  y,
  squad,
  entry,
  now,
}: WidgetTap): WidgetTapRegion {
  const { snapshot } = entry;
  const hasPhoto = liveTopPhoto(snapshot, now) !== null;
  const isInChat = (band: number) => y >= height - band;
  switch (size) {
    case 'icon':
      return 'body';
    case 'small':
      return hasPhoto ? 'photo' : 'body';
    case 'large': {
      const top = hasPhoto ? largePhotoHeight(height) : WIDGET_BANDS.largeHeader;
      if (y < top) return hasPhoto ? 'photo' : 'body';
      if (y <= top + 10 + WIDGET_BANDS.board + 4 * (hasPhoto ? 5 : 6)) return 'board';
      return isInChat(hasPhoto ? WIDGET_BANDS.chat : WIDGET_BANDS.chatAlone) ? 'chat' : 'body';
    }
    case 'medium': {
      if (hasPhoto) return y < WIDGET_BANDS.mediumHeader ? 'body' : 'photo';
      if (!snapshot) return isInChat(WIDGET_BANDS.chatAlone) ? 'chat' : 'body';
      if (y < WIDGET_BANDS.rollCallTop || y >= WIDGET_BANDS.rollCallBottom) {
        return isInChat(WIDGET_BANDS.chat) ? 'chat' : 'body';
      }
      const { faces, invites } = rollCallSeats(
        snapshot,
        rollCallSeatCount(width),
        canInviteToOwnSquad(squad),
      );
      const seat = Math.floor((x - ROLL_CALL.inset) / ROLL_CALL.seat);
      return seat >= faces.length && seat < faces.length + invites ? 'invite' : 'members';
    }
  }
}

export const firstNameOfPerson = ({
  displayName,
  userName,
}: Pick<CreatorProfile, 'displayName' | 'userName'>) =>
  (displayName?.trim() || userName?.trim() || '').split(/\s+/)[0] ?? '';

/** What a widget shows, in words. */
export function describeWidgetSnapshot(
  photo: SquadTopPhoto | null,
  snapshot: Snapshot,
  t: Translate,
): string | null {
  if (photo) {
    const { title, highFives = 0 } = photo;
    const cheers = highFives === 1 ? t('high five') : t('high fives');
    return [
      t("Today's top photo, by {name}", { name: firstNameOfPerson(photo) }),
      title,
      highFives > 0 && `${highFives} ${cheers}`,
    ]
      .filter(Boolean)
      .join(', ');
  }
  if (!snapshot) return null;
  const { trainedTodayCount: count = 0, memberCount: total = 0 } = snapshot;
  return t('{count} of {total} trained today', { count, total });
}
