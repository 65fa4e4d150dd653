import type { GymCrowdLevelEnum } from '@corvanta/shared/src/api/valueSets/gymCrowdLevelEnum.generated';
import type { GymCrowdTrendEnum } from '@corvanta/shared/src/api/valueSets/gymCrowdTrendEnum.generated';
import type { OrgFloorPersonSourceEnum } from '@corvanta/shared/src/api/valueSets/orgFloorPersonSourceEnum.generated';
import type { GymCrowd } from '@corvanta/shared/src/gyms/MemberGym';
import type { ServerContext } from '../context.ts';
import { openGyms, type StoredGym } from './openGyms.ts';
import type { StoredMember } from './openMembers.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const visitsSchema = `
  CREATE TABLE IF NOT EXISTS gym_visits (
    visit_id INTEGER PRIMARY KEY,
    org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
    member_id TEXT NOT NULL REFERENCES gym_members ON DELETE CASCADE,
    came_at INTEGER NOT NULL,
    left_at INTEGER,
    source TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_visits_by_org ON gym_visits (org_id, came_at);
  CREATE INDEX IF NOT EXISTS gym_visits_by_member ON gym_visits (member_id, came_at);`;

/** Whoever forgets to check out has left by then, or every gym would fill up for ever. */
export const LONGEST_VISIT_MS = 3 * 3_600_000;
const WEEK_MS = 7 * 86_400_000;
const WEEKS_COMPARED = 4;

/** Who is in a gym. */
export const openVisits = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const gyms = openGyms(context);
  const last = database.prepare('SELECT * FROM gym_visits WHERE member_id = ? ORDER BY came_at DESC LIMIT 1');
  const begin = database.prepare(
    'INSERT INTO gym_visits (org_id, member_id, came_at, source) VALUES (?, ?, ?, ?)',
  );
  const end = database.prepare('UPDATE gym_visits SET left_at = ? WHERE visit_id = ?');
  const count = database.prepare(
    `SELECT count(*) AS count FROM gym_visits
     WHERE org_id = ?1 AND came_at > ?2 - ${LONGEST_VISIT_MS} AND came_at <= ?2 AND (left_at IS NULL OR left_at > ?2)`,
  );
  const countAt = (orgId: string, ms: number) => Number(count.get(orgId, ms)?.count);

  const read = (memberId: string) => {
    const row = last.get(memberId);
    const cameAt = row ? Number(row.came_at) : null;
    const isIn = row !== undefined && row.left_at === null && Number(row.came_at) > now() - LONGEST_VISIT_MS;
    return { cameAt, isIn, visitId: Number(row?.visit_id) };
  };

  /** Against the same hour of the last weeks. Null while there is nothing to compare with. */
  const trendOf = (orgId: string, current: number): GymCrowdTrendEnum | null => {
    const weeks = Array.from({ length: WEEKS_COMPARED }, (_, week) =>
      countAt(orgId, now() - (week + 1) * WEEK_MS),
    );
    const usual = weeks.reduce((sum, one) => sum + one, 0) / WEEKS_COMPARED;
    if (usual < 1) return null;
    return current > usual * 1.3 ? 'BUSIER' : current < usual * 0.7 ? 'QUIETER' : 'USUAL';
  };

  return {
    read: (memberId: string) => {
      const { cameAt, isIn } = read(memberId);
      const at = cameAt === null ? null : new Date(cameAt).toISOString();
      return { checkedInAt: isIn ? at : null, lastCheckInAt: at };
    },
    /** Says whether somebody has just come. Once more changes nothing. */
    checkIn({ orgId, memberId }: StoredMember, source: OrgFloorPersonSourceEnum): boolean {
      if (read(memberId).isIn) return false;
      begin.run(orgId, memberId, now(), source);
      return true;
    },
    checkOut({ memberId }: Pick<StoredMember, 'memberId'>) {
      const { isIn, visitId } = read(memberId);
      if (isIn) end.run(now(), visitId);
    },

    crowdOf(gym: StoredGym): GymCrowd {
      const current = countAt(gym.orgId, now());
      return {
        ...clockOf(gym, now()),
        ...levelOf(current, gym.floorCapacity),
        trend: trendOf(gym.orgId, current),
      };
    },
    /** What a gym shows where everything is made up. */
    inventedCrowdOf(gym: StoredGym): GymCrowd {
      const { minute } = gyms.timeIn(gym);
      const capacity = gym.floorCapacity || 80;
      // Two waves a day, before work and after it.
      const wave = (peak: number, width: number) => Math.exp(-(((minute - peak) / width) ** 2));
      const share = 0.08 + 0.5 * wave(7.5 * 60, 90) + 0.75 * wave(18.25 * 60, 110);
      return {
        ...clockOf(gym, now()),
        ...levelOf(Math.round(capacity * Math.min(share, 1)), capacity),
        trend: 'USUAL',
      };
    },
  };

  function clockOf(gym: StoredGym, ms: number) {
    const { date, minute } = gyms.timeIn(gym);
    return {
      localDate: date,
      localHour: Math.floor(minute / 60),
      localMinute: minute % 60,
      asOf: new Date(ms).toISOString(),
    };
  }
});

/** Most gyms haven't told how many people they hold: there is a number then, and no level. */
function levelOf(current: number, capacity: number | null | undefined) {
  if (!capacity) return { current, capacity: null, level: null };
  const share = current / capacity;
  const level: GymCrowdLevelEnum =
    share < 0.1 ? 'EMPTY' : share < 0.5 ? 'ROOMY' : share < 0.85 ? 'BUSY' : 'PACKED';
  return { current, capacity, level };
}
