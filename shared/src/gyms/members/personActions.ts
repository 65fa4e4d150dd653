import type { OrgNicheEnum } from '../../api/valueSets/orgNicheEnum.generated.ts';
import type { OrgRoleEnum } from '../../api/valueSets/orgRoleEnum.generated.ts';
import { isCombatNiche, nicheFromCode } from '../gymNiches.ts';
import type { OrgViewer } from '../LiveOrg.ts';
import { viewerCan } from '../team/orgRights.ts';
import { ORG_PERMISSION } from '../team/orgRoles.table.ts';
import type { StaffPerson } from '../team/OrgTeam.ts';

export interface PersonActions {
  /** Empty where there is nothing to choose. */
  roles: OrgRoleEnum[];
  editTitle: boolean;
  promoteSwitch: boolean;
  sellSwitch: boolean;
  handOver: boolean;
  remove: boolean;
  leave: boolean;
}

/** What the viewer may do about somebody on the team. */
export function personActions(
  { role, canManage, isYou }: Pick<StaffPerson, 'role' | 'canManage' | 'isYou'>,
  viewer: OrgViewer,
  niche: OrgNicheEnum,
): PersonActions {
  const assignable = viewer.assignableRoles;
  const offered = assignable.includes(role) ? assignable : [role, ...assignable];
  const isManagedCoach = canManage && role === 'COACH';
  return {
    roles: canManage && offered.length > 1 ? [...offered] : [],
    editTitle: isYou || canManage,
    promoteSwitch: isManagedCoach && isCombatNiche(nicheFromCode(niche)),
    sellSwitch: isManagedCoach,
    handOver: !isYou && role !== 'OWNER' && viewerCan(viewer, ORG_PERMISSION.transfer),
    remove: canManage && !isYou,
    leave: isYou && role !== 'OWNER',
  };
}
