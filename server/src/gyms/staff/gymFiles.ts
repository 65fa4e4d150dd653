import { gymMemberPhotoKindEnum } from '@corvanta/shared/src/api/valueSets/gymMemberPhotoKindEnum.generated';
import { ORG_PERMISSION, type OrgPermission } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import type { FastifyRequest } from 'fastify';
import { openGymAccess } from '../../access/openGymAccess.ts';
import { answer } from '../../api/answer.ts';
import { forgetAnswers, newId } from '../../sync/answerOnce.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { openBookings } from '../openBookings.ts';
import { openGymPictures } from '../gymPictures.ts';
import { openGyms, type StoredGym } from '../openGyms.ts';
import { openHoldings } from '../openHoldings.ts';
import { openMembers, type StoredMember } from '../openMembers.ts';
import { badInput, readChoice, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { paramsOf } from '../../api/paramsOf.ts';
import { serve } from '../../api/route.ts';
import { filesSchema, openFiles } from './openFiles.ts';
import { readPerson } from './readPerson.ts';

const LONGEST_NOTE = 2000;
/** In bytes. The app sends less. */
const LARGEST_PHOTO = 1_000_000;

/** Notes, photos and passes in the files of a gym's members. */
export const gymFiles: ServerModule = {
  schema: filesSchema,

  farewell: (context) => {
    const members = openMembers(context);
    const files = openFiles(context);
    const pictures = openGymPictures(context);
    return ({ userId }) => {
      for (const { orgId, memberId } of members.everOfUser(userId)) {
        for (const address of files.forget(memberId)) pictures.remove(orgId, address);
        forgetAnswers(context, memberId);
      }
    };
  },

  routes: (api, context) => {
    const access = openGymAccess(context);
    const gyms = openGyms(context);
    const members = openMembers(context);
    const holdings = openHoldings(context);
    const bookings = openBookings(context);
    const files = openFiles(context);
    const pictures = openGymPictures(context);

    const requireMember = (request: FastifyRequest, permission: OrgPermission) => {
      const caller = access.requireStaff(request, permission);
      const member = members.find(paramsOf(request).memberId ?? '');
      if (member?.orgId !== caller.orgId) {
        throw new Refusal(404, 'This person is not on the roster.', 'unknown_member');
      }
      return { caller, member, gym: gyms.require(caller.orgId) };
    };

    serve(api, 'addOrgMemberNote', (request) => {
      const { caller, member } = requireMember(request, ORG_PERMISSION.memberNotes);
      const body = readRecord(request.body);
      const note = {
        noteId: readOptionalText(body, 'noteId') ?? newId(request),
        body: readText(body, 'body').trim(),
        pinned: body.pinned === true,
      };
      if (note.body.length > LONGEST_NOTE) throw badInput('body', 'is too long');
      const author = readPerson(context, caller.userId)?.displayName ?? 'Somebody';
      return answer(files.addNote(member.memberId, author, note));
    });
    serve(api, 'deleteOrgMemberNote', (request) => {
      const { member } = requireMember(request, ORG_PERMISSION.memberNotes);
      files.removeNote(member.memberId, paramsOf(request).noteId ?? '');
      return answer();
    });

    /** What is gone already is what was wanted. */
    const removePhoto = ({ orgId }: StoredGym, { memberId }: StoredMember, photoId: string) => {
      const photo = files.photos(memberId).find((one) => one.photoId === photoId);
      if (!photo) return;
      files.removePhoto(memberId, photoId);
      pictures.remove(orgId, photo.imageUrl);
    };
    serve(api, 'addOrgMemberPhoto', (request) => {
      const { gym, member } = requireMember(request, ORG_PERMISSION.membersEditProfile);
      const body = readRecord(request.body);
      const photo = {
        photoId: readOptionalText(body, 'photoId') ?? newId(request),
        kind: readChoice(body, 'kind', Object.values(gymMemberPhotoKindEnum)),
        label: readOptionalText(body, 'label')?.slice(0, 60) ?? '',
        setAsPrimaryDeskPhoto: body.setAsPrimaryDeskPhoto === true,
      };
      const keepPicture = () => {
        const address = pictures.keep(gym.orgId, readText(body, 'imageUrl'), LARGEST_PHOTO);
        if (!address) throw badInput('imageUrl', 'must be a small JPEG as a data address');
        return address;
      };
      const added = inTransaction(context, () => {
        removePhoto(gym, member, photo.photoId);
        return files.addPhoto(member.memberId, photo, keepPicture);
      });
      return answer(withAddresses(added, request));
    });
    serve(api, 'updateOrgMemberPhoto', (request) => {
      const { member } = requireMember(request, ORG_PERMISSION.membersEditProfile);
      const photoId = paramsOf(request).photoId ?? '';
      if (!files.photos(member.memberId).some((photo) => photo.photoId === photoId)) {
        throw new Refusal(404, 'This photo is not there.', 'unknown_photo');
      }
      if (readRecord(request.body).setAsPrimaryDeskPhoto === true) {
        files.chooseDeskPhoto(member.memberId, photoId);
      }
      return answer();
    });
    serve(api, 'deleteOrgMemberPhoto', (request) => {
      const { gym, member } = requireMember(request, ORG_PERMISSION.membersEditProfile);
      removePhoto(gym, member, paramsOf(request).photoId ?? '');
      return answer();
    });
    serve(api, 'addOrgMemberPass', (request) => {
      const { gym, member } = requireMember(request, ORG_PERMISSION.passesGive);
      const body = readRecord(request.body);
      const planId = readText(body, 'planId');
      const plan = gyms.plans(gym.orgId).find((one) => one.planId === planId && one.kind !== 'MEMBERSHIP');
      if (!plan) throw new Refusal(404, 'This pass is not there.', 'unknown_plan');
      inTransaction(context, () => {
        holdings.givePass(gym, member.memberId, plan, readOptionalText(body, 'passId') ?? newId(request));
        bookings.claimPlaces(gym, member.memberId);
      });
      bookings.tellMember(member.memberId, gym);
      return answer();
    });
    serve(api, 'updateOrgMemberPass', (request) => {
      const { gym, member } = requireMember(request, ORG_PERMISSION.passesGive);
      const isVoid = readRecord(request.body).void === true;
      if (!holdings.setVoid(member.memberId, paramsOf(request).passId ?? '', isVoid)) {
        throw new Refusal(404, 'This pass is not there.', 'unknown_pass');
      }
      bookings.tellMember(member.memberId, gym);
      return answer();
    });
  },
};
