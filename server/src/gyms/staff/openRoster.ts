import type { RosterFilter, RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { plain } from '@corvanta/shared/src/text/plain';
import type { ServerContext } from '../../context.ts';
import { openBookingRows } from '../bookingRows.ts';
import { openGyms, type StoredGym } from '../openGyms.ts';
import { openHoldings } from '../openHoldings.ts';
import { CURRENT_NAME, openMembers, type StoredMember } from '../openMembers.ts';
import { openStaff } from '../openStaff.ts';
import { openVisits } from '../openVisits.ts';
import { openFiles } from './openFiles.ts';
import { readPerson } from './readPerson.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { textOrNull } from '../../utils/textOrNull.ts';

export interface RosterWish {
  filter: RosterFilter;
  search: string;
  coachStaffId: string | undefined;
}

type Listed = Pick<StoredMember, 'memberId' | 'name' | 'status' | 'membershipStatus' | 'coachStaffId'>;

const MONTH_MS = 30 * 86_400_000;

const isFormer = ({ status, membershipStatus }: Listed) =>
  status === 'LEFT' || status === 'DECLINED' || membershipStatus === 'CANCELLED';

const FILTERS: Readonly<Record<RosterFilter, (member: Listed) => boolean>> = {
  ALL: () => true,
  INVITED: ({ status }) => status === 'INVITED',
  FORMER: isFormer,
  ACTIVE: (member) => member.status === 'ACTIVE' && member.membershipStatus === 'ACTIVE',
  TRIAL: (member) => member.status === 'ACTIVE' && member.membershipStatus === 'TRIAL',
  PAST_DUE: (member) => member.status === 'ACTIVE' && member.membershipStatus === 'PAST_DUE',
  FROZEN: (member) => member.status === 'ACTIVE' && member.membershipStatus === 'FROZEN',
};
export const ROSTER_FILTERS = Object.keys(FILTERS) as RosterFilter[];

/** A gym's people as its staff list them. */
export const openRoster = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const members = openMembers(context);
  const visits = openVisits(context);
  const files = openFiles(context);
  const gyms = openGyms(context);
  const holdings = openHoldings(context);
  const bookings = openBookingRows(context);
  const staff = openStaff(context);
  const ofGym = database.prepare(
    `SELECT member_id, ${CURRENT_NAME} AS current_name, status, membership_status, coach_staff_id FROM gym_members
     WHERE org_id = ? AND NOT is_removed`,
  );
  const ofTag = database.prepare(
    `SELECT member_id FROM gym_members WHERE org_id = ? AND lower(file ->> '$.keytag.data') IN (?, ?) AND NOT is_removed`,
  );
  const countVisits = database.prepare(
    'SELECT count(*) AS count FROM gym_visits WHERE member_id = ? AND came_at > ?',
  );

  const needsPass = (member: StoredMember): boolean => {
    if (member.file.tierName) return false;
    const gym = gyms.require(member.orgId);
    if (!gym.rules.usePasses || member.status !== 'ACTIVE') return false;
    const own = bookings.ofMember(member.memberId);
    const { membership, passes } = holdings.read(gym, member, own, gyms.timeIn(gym).date);
    return !membership && !passes.some(({ status }) => status === 'ACTIVE' || status === 'UPCOMING');
  };

  const toRow = (member: StoredMember): RosterMember => {
    const photos = files.photos(member.memberId);
    const userId = member.file.invitedEmail ? null : member.userId;
    const coach = member.coachStaffId ? staff.find(member.orgId, member.coachStaffId) : undefined;
    return {
      memberId: member.memberId,
      userId,
      name: member.name,
      status: member.status,
      membershipStatus: member.membershipStatus,
      needsPass: needsPass(member),
      tierName: member.file.tierName ?? null,
      assignedCoachName: coach ? (readPerson(context, coach.userId)?.displayName ?? null) : null,
      referencePhotoCount: photos.length,
      // Others' invitations say nothing of the account behind them.
      profilePhotoUrl: readPerson(context, userId)?.photoUrl ?? null,
      deskPhotoUrl: photos.find(({ isPrimaryDeskPhoto }) => isPrimaryDeskPhoto)?.imageUrl ?? null,
      checkedInNow: visits.read(member.memberId).checkedInAt !== null,
      visits30d: Number(countVisits.get(member.memberId, now() - MONTH_MS)?.count),
    };
  };

  return {
    toRow,
    /** All who fit: those who begin like it first, and who has left last. The number of a tag finds its owner. */
    find(gym: StoredGym, { filter, search, coachStaffId }: RosterWish): Listed[] {
      members.bringUpToDate(gym);
      const wanted = plain(search);
      const tag = wanted.replaceAll(' ', '');
      const tagged = /\d{6}/.test(tag) ? ofTag.all(gym.orgId, tag, `gym-${tag}`) : [];
      const owners = new Set(tagged.map((row) => String(row.member_id)));
      return ofGym
        .all(gym.orgId)
        .map(toListed)
        .filter(FILTERS[filter])
        .filter((member) => !coachStaffId || member.coachStaffId === coachStaffId)
        .map((member) => ({ member, name: ` ${plain(member.name)}` }))
        .filter(({ member, name }) => name.includes(` ${wanted}`) || owners.has(member.memberId))
        .map(({ member, name }) => ({ member, name, rank: rankOf(member, name, wanted) }))
        .toSorted((a, b) => a.rank - b.rank || (a.name < b.name ? -1 : a.name > b.name ? 1 : 0))
        .map(({ member }) => member);
    },
    read: (listed: readonly Listed[]): RosterMember[] =>
      listed.flatMap(({ memberId }) => {
        const member = members.find(memberId);
        return member ? [toRow(member)] : [];
      }),
  };
});

const rankOf = (member: Listed, name: string, wanted: string) =>
  (isFormer(member) ? 2 : 0) + (wanted && !name.startsWith(` ${wanted}`) ? 1 : 0);

const toListed = (row: Record<string, unknown>): Listed => ({
  memberId: String(row.member_id),
  name: String(row.current_name),
  status: row.status as Listed['status'],
  membershipStatus: row.membership_status as Listed['membershipStatus'],
  coachStaffId: textOrNull(row.coach_staff_id),
});
