import type { OrgInvitationKindEnum } from '../../api/valueSets/orgInvitationKindEnum.generated.ts';
import type { OrgInvitationStatusEnum } from '../../api/valueSets/orgInvitationStatusEnum.generated.ts';
import type { OrgRoleEnum } from '../../api/valueSets/orgRoleEnum.generated.ts';

/** Somebody on a gym's team. */
export interface StaffPerson {
  staffId: string;
  displayName: string;
  photoUrl?: string | null;
  role: OrgRoleEnum;
  title?: string | null;
  /** A coach's right to give belts. */
  canPromote: boolean;
  /** A coach's right to sell memberships and passes. */
  canSell: boolean;
  /** The viewer may change this person's seat. */
  canManage: boolean;
  isYou: boolean;
}

/** An invitation onto the team, as the team sees it. */
export interface SentOrgInvitation {
  invitationId: string;
  kind: OrgInvitationKindEnum;
  role: OrgRoleEnum;
  title?: string | null;
  status: OrgInvitationStatusEnum;
  /** The invited person's name, or the address. */
  name: string;
  photoUrl?: string | null;
  /** To whom of the team the gym is offered. */
  staffId?: string | null;
  createdAt: string;
  lastSentAt?: string | null;
  expiresAt: string;
  invitedBy?: string | null;
}

export interface OrgTeam {
  staff: StaffPerson[];
  invitations: SentOrgInvitation[];
}

export interface StaffInvitationBody {
  emails: readonly string[];
  userIds: readonly string[];
  role: OrgRoleEnum;
  title?: string;
  message?: string;
}

/** Somebody who wasn't invited, named as in the request. */
export interface InvitationFailure {
  email?: string;
  userId?: string;
  reason: string;
}

export interface SentStaffInvitations {
  invitations: SentOrgInvitation[];
  failed: InvitationFailure[];
}
