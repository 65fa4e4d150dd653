import type { GymLocation } from './GymLocation.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';

/** A small group of people who see each other train. An answer may lack any of its fields. */
export interface CreatorSquad {
  creatorSquadId?: string;
  name?: string | null;
  description?: string | null;
  iconId?: string | null;
  icon?: MediaAsset | null;
  bannerId?: string | null;
  banner?: MediaAsset | null;
  /** Only its admins may invite. */
  isPrivate?: boolean;
  /** Whoever has it may join. Of a private squad only admins are told. */
  shareCode?: string | null;
  ShareCode?: string | null;
  /** Nobody can be invited to these two. */
  isHomeTeam?: boolean;
  isCoachSquad?: boolean;
  /** Whether the caller administers it. */
  isAdmin?: boolean;
  /** Whether the caller belongs to it. */
  isMember?: boolean;
  gymLocationId?: string | null;
  gymLocation?: GymLocation | null;
  orgId?: string | null;
  org?: SquadOrganisation | null;
  /** In the order in which they came. A list of squads has only the first of each. */
  creatorSquadItems?: CreatorSquadItem[];
  memberCount?: number;
}

/** Somebody who belongs to a squad. */
export interface CreatorSquadItem {
  creatorProfileId?: string;
  creatorProfile?: (CreatorProfile & { creatorProfileType?: string | null }) | null;
  /** Whether this member administers the squad. */
  isAdmin?: boolean;
}

export interface SquadOrganisation {
  brandAccent?: string | null;
  brandOnAccent?: string | null;
  monogram?: string | null;
  markUrl?: string | null;
}

/** What one member has chosen for a squad, and who may write in its chat. */
export interface SquadSettings {
  notifyLevel: 'ALL' | 'MENTIONS' | 'NONE';
  onlyCoachPosts: boolean;
}

/** What a squad has earned in a period. */
export interface SquadStanding {
  creatorSquadId?: string;
  totalGains?: number;
}

export interface SquadShareAnswer {
  shareUrl?: string | null;
  shareCode?: string | null;
}
