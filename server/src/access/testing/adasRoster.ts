import type { OperationName } from '@corvanta/shared/src/api/operations/operations';
import type { ServerContext } from '../../context.ts';
import { openFiles } from '../../gyms/staff/openFiles.ts';
import { openBookings } from '../../gyms/openBookings.ts';
import { openHoldings } from '../../gyms/openHoldings.ts';
import { openMembers } from '../../gyms/openMembers.ts';
import { openTestGym } from '../../gyms/testing/openTestGym.ts';
import { openTimetable } from '../../gyms/openTimetable.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import type { SampleRequest } from './SampleRequest.ts';

type Gym = ReturnType<typeof openTestGym>;

/** Ada has a file in her own gym and a place in its class. Another gym of hers has an undated timetable. */
export function addAdasRoster(
  context: ServerContext,
  { ada, secret }: { ada: string; secret: string },
  { gym, pass, today }: Gym,
): Record<string, string> {
  const files = openFiles(context);
  const member = openMembers(context).findOfUser(gym.orgId, ada);
  const one = openTimetable(context).findOccurrence(gym, 'adas-lift', today);
  if (!member || !one) throw new Error('Ada’s gym is empty.');
  const { memberId } = member;
  inTransaction(context, () => {
    openHoldings(context).givePass(gym, memberId, pass, 'adas-pass');
    openBookings(context).putIn(gym, member, one, { bookingId: 'adas-place' });
  });
  files.addNote(memberId, 'Bea', { noteId: 'adas-note', body: secret, pinned: false });
  const photo = {
    photoId: 'adas-photo',
    kind: 'DESK_ID',
    label: secret,
    setAsPrimaryDeskPhoto: true,
  } as const;
  files.addPhoto(memberId, photo, () => 'content://gym-pictures/adas');
  const undated = openTestGym(context, ada, [], { slug: 'weeks', name: secret, isDated: false });
  return {
    'undated-gym': undated.gym.orgId,
    'gym-member': memberId,
    slots: 'adas-lift',
    bookings: 'adas-place',
    sessions: today,
    notes: 'adas-note',
    passes: 'adas-pass',
    photos: 'adas-photo',
    'gym-pass-plan': pass.planId,
  };
}

const SLOT = {
  requestId: 'new',
  daysOfWeek: [1],
  startMinutes: 600,
  durationMin: 60,
  title: 'Mine',
  kind: 'CLASS',
  room: 'Mine',
  level: 'All',
  capacity: 5,
};
const JPEG = `data:image/jpeg;base64,${Buffer.from('ffd8ffd9', 'hex').toString('base64')}`;

export function rosterRequests(ids: Record<string, string>): Partial<Record<OperationName, SampleRequest>> {
  const member = { members: ids['gym-member'] };
  return {
    getOrgMember: { ids: member },
    updateOrgMember: { ids: member, body: { phone: '1' } },
    deleteOrgMember: { ids: member },
    checkInOrgMember: { ids: member, body: { source: 'DESK' } },
    restartOrgMember: { ids: member, body: {} },
    addOrgMembers: { body: { requestId: 'new', people: [{ name: 'Mine', membershipStatus: 'TRIAL' }] } },
    addOrgMemberNote: { ids: member, body: { noteId: 'new', body: 'Mine' } },
    deleteOrgMemberNote: { ids: member },
    addOrgMemberPass: { ids: member, body: { passId: 'new', planId: ids['gym-pass-plan'] } },
    updateOrgMemberPass: { ids: member, body: { void: true } },
    addOrgMemberPhoto: { ids: member, body: { photoId: 'new', kind: 'PROGRESS', imageUrl: JPEG } },
    updateOrgMemberPhoto: { ids: member, body: { setAsPrimaryDeskPhoto: true } },
    deleteOrgMemberPhoto: { ids: member },

    createOrgScheduleSlots: { body: SLOT },
    updateOrgScheduleSlot: { body: { title: 'Mine' } },
    copyOrgScheduleWeek: { ids: { orgs: ids['undated-gym'] }, body: { requestId: 'new' } },
    bookOrgScheduleSlot: { body: { bookingId: 'new', name: 'Mine', date: ids.sessions } },
    updateOrgScheduleBooking: { body: { checkedIn: true } },
    updateOrgClassSession: { body: { cancelled: true } },
  };
}
