import type { MyOrgInvitationKindEnum } from '../api/valueSets/myOrgInvitationKindEnum.generated.ts';
import type { MyOrgInvitationStatusEnum } from '../api/valueSets/myOrgInvitationStatusEnum.generated.ts';
import type { OrgRoleEnum } from '../api/valueSets/orgRoleEnum.generated.ts';
import type { GymOrg } from './GymOrg.ts';

/** What the signed-in person is in a gym that they run or work for. */
export interface OrgViewer {
  /** Corvanta's administrators have none. */
  role?: OrgRoleEnum | null;
  staffId?: string | null;
  title?: string | null;
  isPlatformAdmin: boolean;
  /** Keys such as "members.view": see `viewerCan`. */
  permissions: readonly string[];
  /** The roles that they may give to others. */
  assignableRoles: readonly OrgRoleEnum[];
}

/** A gym in which the signed-in person has a seat. */
export interface LiveOrg extends GymOrg {
  viewer: OrgViewer;
}

/** Asks the signed-in person onto a gym's team, or to take the gym over. */
export interface OrgInvitation {
  invitationId: string;
  /** Accepting and declining name it. */
  token: string;
  kind: MyOrgInvitationKindEnum;
  status?: MyOrgInvitationStatusEnum;
  role: OrgRoleEnum;
  title?: string | null;
  message?: string | null;
  invitedBy?: { displayName: string; photoUrl?: string | null } | null;
  expiresAt: string;
  /** Partly hidden. */
  maskedEmail?: string | null;
  org: GymOrg;
}

export interface MyOrgs {
  orgs: LiveOrg[];
  invitations: OrgInvitation[];
}

export interface JoinedOrg {
  orgId: string;
  shortName: string;
}
