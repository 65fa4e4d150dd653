import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { OrgViewer } from '@corvanta/shared/src/gyms/LiveOrg';
import { assignableRolesOf, permissionsOf, viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import { ORG_PERMISSION, type OrgPermission } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { textOrNull } from '../utils/textOrNull.ts';

export interface GymCaller {
  userId: string;
  orgId: string;
  /** Null for Corvanta's administrators without a seat. */
  staffId: string | null;
  viewer: OrgViewer;
}

const unknownGym = () => new Refusal(404, 'This gym is not there.', 'unknown_gym');

/** Who works in a gym, and what they may do there: the table of roles decides. */
export const openGymAccess = oncePerServer(({ database }: ServerContext) => {
  const findSeat = database.prepare('SELECT * FROM gym_staff WHERE org_id = ? AND user_id = ?');
  const findGym = database.prepare('SELECT 1 FROM gyms WHERE org_id = ?');

  const seatOf = (userId: string, orgId: string) => {
    const row = findSeat.get(orgId, userId);
    if (!row) return null;
    const seat = {
      role: row.role as OrgRoleEnum,
      canPromote: row.can_promote === 1,
      canSell: row.can_sell === 1,
    };
    const title = textOrNull(row.title);
    return { ...seat, staffId: String(row.staff_id), title, permissions: permissionsOf(seat) };
  };

  const viewerOf = (userId: string, orgId: string, isPlatformAdmin: boolean): OrgViewer | null => {
    const seat = seatOf(userId, orgId);
    if (!seat && !isPlatformAdmin) return null;
    return {
      role: seat?.role ?? null,
      staffId: seat?.staffId ?? null,
      title: seat?.title ?? null,
      isPlatformAdmin,
      permissions: isPlatformAdmin ? Object.values(ORG_PERMISSION) : (seat?.permissions ?? []),
      assignableRoles: assignableRolesOf(isPlatformAdmin ? { role: 'OWNER' } : (seat ?? { role: 'COACH' })),
    };
  };

  return {
    seatOf,
    viewerOf,

    /** The gym that the address names, for those who work there. Strangers learn nothing of it. */
    requireStaff(request: FastifyRequest, permission?: OrgPermission): GymCaller {
      const { userId, roles } = authenticate(request);
      const { orgId = '' } = request.params as { orgId?: string };
      const viewer = findGym.get(orgId) && viewerOf(userId, orgId, roles.includes('Admin'));
      if (!viewer) throw unknownGym();
      if (permission && !viewerCan(viewer, permission)) {
        throw new Refusal(403, 'This isn’t part of your role here.', 'not_your_role');
      }
      return { userId, orgId, staffId: seatOf(userId, orgId)?.staffId ?? null, viewer };
    },
  };
});
