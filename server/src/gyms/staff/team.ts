import { isEmailAddress } from '@corvanta/shared/src/account/contact';
import { orgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { JoinedOrg, OrgViewer } from '@corvanta/shared/src/gyms/LiveOrg';
import { ORG_PERMISSION } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { viewerCan } from '@corvanta/shared/src/gyms/team/orgRights';
import type {
  InvitationFailure,
  OrgTeam,
  SentStaffInvitations,
  StaffPerson,
} from '@corvanta/shared/src/gyms/team/OrgTeam';
import type { FastifyRequest } from 'fastify';
import { openAccess } from '../../access/access.ts';
import { openGymAccess } from '../../access/openGymAccess.ts';
import { findAccount, requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { openGyms, type StoredGym } from '../openGyms.ts';
import { openStaff, type StoredStaff } from '../openStaff.ts';
import { badInput, readChoice, readList, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { sendInvitation } from '../../notifications/sendInvitation.ts';
import { Refusal } from '../../api/refusal.ts';
import { paramsOf } from '../../api/paramsOf.ts';
import { serve } from '../../api/route.ts';
import { siteOrigin } from '../../utils/toLink.ts';
import { openOrgInvitations, orgInvitationsSchema, type StoredOrgInvitation } from './openOrgInvitations.ts';

const LONGEST_TITLE = 60;
const LONGEST_MESSAGE = 500;
const MOST_INVITED = 50;

const unknownInvitation = () => new Refusal(404, 'This invitation is not there.', 'unknown_invitation');
const unknownStaff = () => new Refusal(404, 'This person is not on the team.', 'unknown_staff');

/** Who works in a gym: inviting people, their roles, and handing the gym over. */
export const team: ServerModule = {
  schema: [orgInvitationsSchema, 'DROP TABLE IF EXISTS gym_requests;'].join('\n'),

  routes: (api, context) => {
    const gyms = openGyms(context);
    const staff = openStaff(context);
    const invitations = openOrgInvitations(context);
    const access = openGymAccess(context);

    /** Nobody changes the owner's seat, their own, or one above their own. */
    const canManage = (viewer: OrgViewer, callerId: string, person: StoredStaff) =>
      viewerCan(viewer, ORG_PERMISSION.staffEdit) &&
      person.userId !== callerId &&
      viewer.assignableRoles.includes(person.role);

    const requirePerson = (request: FastifyRequest, orgId: string, staffId = paramsOf(request).staffId) => {
      const person = staff.find(orgId, staffId ?? '');
      if (!person) throw unknownStaff();
      return person;
    };
    const requireManaged = (request: FastifyRequest) => {
      const { orgId, userId, viewer } = access.requireStaff(request, ORG_PERMISSION.staffEdit);
      const person = requirePerson(request, orgId);
      if (!canManage(viewer, userId, person)) {
        throw new Refusal(403, 'You can’t change this person’s seat.', 'not_your_role');
      }
      return { gym: gyms.require(orgId), person, viewer };
    };

    const openOnes = (orgId: string) => invitations.list(orgId).filter(({ status }) => status === 'SENT');
    const cancelOpen = ({ orgId }: StoredGym, isMeant: (one: StoredOrgInvitation) => boolean) => {
      for (const one of openOnes(orgId).filter(isMeant)) invitations.settle(one, 'CANCELLED');
    };
    /** What they were offered falls, or they could let themselves in again. */
    const takeOff = (gym: StoredGym, person: StoredStaff) => {
      const { userId, email } = requireAccount(context, person.userId);
      cancelOpen(gym, (one) => one.userId === userId || (email !== null && one.email === email));
      staff.remove(gym, person);
    };

    serve(api, 'getOrgTeam', (request) => {
      const { orgId, userId, viewer } = access.requireStaff(request, ORG_PERMISSION.staffView);
      const people = staff.list(orgId);
      const found: OrgTeam = {
        staff: people.map((person): StaffPerson => {
          const { displayName, profilePhoto } = toCreatorProfile(requireAccount(context, person.userId));
          return {
            staffId: person.staffId,
            displayName: displayName ?? '',
            photoUrl: profilePhoto?.fileUrl ?? null,
            role: person.role,
            title: person.title,
            canPromote: person.canPromote,
            canSell: person.canSell,
            canManage: canManage(viewer, userId, person),
            isYou: person.userId === userId,
          };
        }),
        invitations: invitations
          .list(orgId)
          .filter(({ status }) => status !== 'ACCEPTED' && status !== 'CANCELLED')
          .map((one) =>
            invitations.toSent(one, people.find((person) => person.userId === one.userId)?.staffId),
          ),
      };
      return answer(withAddresses(found, request));
    });

    const mail = (request: FastifyRequest, gym: StoredGym, sent: StoredOrgInvitation) => {
      if (!sent.email) return;
      const link = `${siteOrigin(request)}/gym-invitation/${sent.token}`;
      sendInvitation(context, sent.email, {
        senderId: sent.invitedBy,
        from: gym.name,
        wish: 'would like you on the team',
        link,
        message: sent.message ?? undefined,
      });
    };

    serve(api, 'inviteOrgStaff', (request) => {
      const { orgId, userId, viewer } = access.requireStaff(request, ORG_PERMISSION.staffEdit);
      const gym = gyms.require(orgId);
      const body = readRecord(request.body);
      const role = readChoice(body, 'role', Object.values(orgRoleEnum));
      if (!viewer.assignableRoles.includes(role)) {
        throw new Refusal(403, 'You can’t give this role.', 'not_your_role');
      }
      const [userIds, emails] = [readList(body, 'userIds').map(String), readList(body, 'emails').map(String)];
      if (userIds.length + emails.length > MOST_INVITED) throw badInput('userIds', 'are too many at once');
      const title = readOptionalText(body, 'title')?.slice(0, LONGEST_TITLE) ?? null;
      const message = readOptionalText(body, 'message')?.slice(0, LONGEST_MESSAGE) ?? null;
      const terms = { orgId, kind: 'STAFF', role, title, message, invitedBy: userId } as const;

      const sent = inTransaction(context, () => {
        const failed: InvitationFailure[] = [];
        const open = openOnes(orgId).filter(({ kind }) => kind === 'STAFF');
        const invite = (whom: { userId: string } | { email: string }) => {
          // Who is asked again has one invitation, the new one.
          const isSame = (one: StoredOrgInvitation) =>
            'userId' in whom ? one.userId === whom.userId : one.email === whom.email;
          for (const one of open.filter(isSame)) invitations.settle(one, 'CANCELLED');
          return invitations.add({ ...terms, ...whom });
        };
        const added: StoredOrgInvitation[] = [];
        for (const id of new Set(userIds)) {
          const isKnown =
            findAccount(context, { column: 'user_id', value: id })?.isConfirmed &&
            !openAccess(context).is('apart', userId, id);
          const reason = !isKnown
            ? 'This person is not there any more'
            : staff.findOfUser(orgId, id)
              ? 'Already on the team'
              : null;
          if (reason) failed.push({ userId: id, reason });
          else added.push(invite({ userId: id }));
        }
        for (const typed of new Set(emails)) {
          const email = typed.trim().toLowerCase();
          if (isEmailAddress(email)) added.push(invite({ email }));
          else failed.push({ email: typed, reason: 'This is no email address' });
        }
        for (const one of added) mail(request, gym, one);
        return {
          invitations: added.map((one) => invitations.toSent(one)),
          failed,
        } satisfies SentStaffInvitations;
      });
      return answer(withAddresses(sent, request));
    });

    const requireSent = (request: FastifyRequest) => {
      const { orgId, viewer } = access.requireStaff(request, ORG_PERMISSION.staffEdit);
      const one = invitations.find(orgId, paramsOf(request).invitationId ?? '');
      if (!one) throw unknownInvitation();
      if (one.kind === 'OWNERSHIP' && !viewerCan(viewer, ORG_PERMISSION.transfer)) {
        throw new Refusal(403, 'Only the owner decides on this.', 'not_your_role');
      }
      return { gym: gyms.require(orgId), one };
    };
    serve(api, 'resendOrgInvitation', (request) => {
      const { gym, one } = requireSent(request);
      if (one.status === 'ACCEPTED' || one.status === 'CANCELLED') throw unknownInvitation();
      invitations.sendAgain(one);
      mail(request, gym, one);
      return answer();
    });
    serve(api, 'cancelOrgInvitation', (request) => {
      const { one } = requireSent(request);
      if (one.status !== 'ACCEPTED') invitations.settle(one, 'CANCELLED');
      return answer();
    });

    serve(api, 'updateOrgStaff', (request) => {
      const body = readRecord(request.body);
      const { orgId, userId, viewer } = access.requireStaff(request);
      const person = requirePerson(request, orgId);
      if (body.title !== undefined) {
        if (person.userId !== userId && !canManage(viewer, userId, person)) requireManaged(request);
        const title = readOptionalText(body, 'title')?.slice(0, LONGEST_TITLE) ?? null;
        staff.change(gyms.require(orgId), person, { title });
        return answer();
      }
      const { gym } = requireManaged(request);
      if (body.role !== undefined) {
        const role = readChoice(body, 'role', Object.values(orgRoleEnum));
        if (!viewer.assignableRoles.includes(role))
          throw new Refusal(403, 'You can’t give this role.', 'not_your_role');
        inTransaction(context, () => {
          staff.change(gym, person, { role });
          if (role === person.role) return;
          // Another account of theirs may be invited to the seat that they have lost.
          cancelOpen(gym, (one) => one.invitedBy === person.userId && one.role === person.role);
        });
      } else {
        staff.change(gym, person, {
          canPromote: typeof body.canPromote === 'boolean' ? body.canPromote : person.canPromote,
          canSell: typeof body.canSell === 'boolean' ? body.canSell : person.canSell,
        });
      }
      return answer();
    });

    serve(api, 'removeOrgStaff', (request) => {
      const { gym, person } = requireManaged(request);
      inTransaction(context, () => {
        takeOff(gym, person);
        // An address that they have invited may be another one of their own.
        cancelOpen(gym, ({ invitedBy }) => invitedBy === person.userId);
      });
      return answer();
    });
    serve(api, 'leaveOrg', (request) => {
      const { orgId, userId } = access.requireStaff(request);
      const own = staff.findOfUser(orgId, userId);
      if (own?.role === 'OWNER') throw new Refusal(409, 'Hand the gym over first.', 'owner_stays');
      if (own) inTransaction(context, () => takeOff(gyms.require(orgId), own));
      return answer();
    });

    serve(api, 'transferOrg', (request) => {
      const { orgId } = access.requireStaff(request, ORG_PERMISSION.transfer);
      const heir = requirePerson(request, orgId, readText(readRecord(request.body), 'staffId'));
      const owner = staff.list(orgId).find(({ role }) => role === 'OWNER');
      if (heir.role === 'OWNER') throw new Refusal(409, 'The gym is theirs already.', 'owner_already');
      inTransaction(context, () => {
        const open = openOnes(orgId).find(({ kind }) => kind === 'OWNERSHIP');
        if (open?.userId === heir.userId) return;
        if (open)
          throw new Refusal(409, 'The gym is offered to somebody else. Take that back first.', 'offer_open');
        const invitedBy = owner?.userId ?? null;
        const terms = { kind: 'OWNERSHIP', role: 'OWNER', title: null, message: null } as const;
        invitations.add({ ...terms, orgId, invitedBy, userId: heir.userId });
      });
      return answer();
    });

    /** The invitation that the address names, if it is the caller's to answer. */
    const requireOwn = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      const one = invitations.findByToken(paramsOf(request).token ?? '');
      if (!one) throw unknownInvitation();
      if (one.userId && one.userId !== userId) {
        throw new Refusal(403, 'This invitation is for somebody else.', 'not_for_you');
      }
      return { userId, one };
    };
    serve(api, 'getOrgInvitation', (request) => {
      const { one } = requireOwn(request);
      return answer(withAddresses(invitations.toInvitation(one), request));
    });
    serve(api, 'declineOrgInvitation', (request) => {
      const { userId, one } = requireOwn(request);
      // The answer to their yes may have got lost.
      if (one.status === 'ACCEPTED' && one.answeredBy === userId) {
        throw new Refusal(409, 'You have accepted this invitation already.', 'joined_already');
      }
      if (one.status === 'SENT') invitations.settle(one, 'DECLINED', userId);
      return answer();
    });
    serve(api, 'acceptOrgInvitation', (request) => {
      const { userId, one } = requireOwn(request);
      const gym = gyms.require(one.orgId);
      const joined: JoinedOrg = { orgId: gym.orgId, shortName: gym.shortName || gym.name };
      // After a lost answer.
      if (one.status === 'ACCEPTED' && one.answeredBy === userId) return answer(joined);
      refuseOver(one);
      inTransaction(context, () => {
        const own = staff.findOfUser(gym.orgId, userId);
        if (one.kind === 'OWNERSHIP') {
          const owner = staff.list(gym.orgId).find(({ role }) => role === 'OWNER');
          // It was the owner's to give, and for somebody of the team.
          if (!own || !owner || owner.userId !== one.invitedBy) throw withdrawn();
          staff.change(gym, owner, { role: 'ADMIN' });
          staff.change(gym, own, { role: 'OWNER' });
        } else if (!own) staff.add(gym, userId, one.role, one.title);
        invitations.settle(one, 'ACCEPTED', userId);
      });
      return answer(joined);
    });
  },
};

const withdrawn = () => new Refusal(409, 'The gym has taken this invitation back.', 'invitation_withdrawn');

function refuseOver({ status }: StoredOrgInvitation) {
  switch (status) {
    case 'SENT':
      return;
    case 'ACCEPTED':
      throw new Refusal(409, 'Somebody else has used this invitation.', 'invitation_used');
    case 'CANCELLED':
      throw withdrawn();
    case 'DECLINED':
    case 'EXPIRED':
      throw new Refusal(
        409,
        'This invitation has run out. Ask the gym to send it again.',
        'invitation_expired',
      );
  }
}
