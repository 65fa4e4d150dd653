import type { OrgRoleEnum } from '../../api/valueSets/orgRoleEnum.generated.ts';
import type { OrgViewer } from '../LiveOrg.ts';
import { ORG_PERMISSION, ORG_ROLES, type OrgPermission } from './orgRoles.table.ts';

export interface Seat {
  role: OrgRoleEnum;
  canPromote?: boolean;
  canSell?: boolean;
}

export function permissionsOf({ role, canPromote, canSell }: Seat): OrgPermission[] {
  const { permissions, ...switches } = ORG_ROLES[role];
  return [
    ...permissions,
    ...((canPromote && switches.canPromote) || []),
    ...((canSell && switches.canSell) || []),
  ];
}

const ROLES = Object.keys(ORG_ROLES) as OrgRoleEnum[];

/** The roles that somebody may give: none above their own, and ownership is only handed over. */
export const assignableRolesOf = (seat: Seat): OrgRoleEnum[] =>
  permissionsOf(seat).includes(ORG_PERMISSION.staffEdit)
    ? ROLES.filter((role) => role !== 'OWNER' && ROLES.indexOf(role) >= ROLES.indexOf(seat.role))
    : [];

/** Whether the viewer may do this in the gym. Keys of a newer server are fine. */
export const viewerCan = (
  viewer: Pick<OrgViewer, 'isPlatformAdmin' | 'permissions'> | null | undefined,
  permission: string,
): boolean => viewer?.isPlatformAdmin === true || viewer?.permissions.includes(permission) === true;
