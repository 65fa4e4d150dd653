import { randomUUID } from 'node:crypto';
import type { BookingRules } from '@corvanta/shared/src/gyms/classes/BookingRules';
import type { GymOrg } from '@corvanta/shared/src/gyms/GymOrg';
import type { GymTime } from '@corvanta/shared/src/gyms/gymClock';
import type { MemberGymClassOffer } from '@corvanta/shared/src/gyms/MemberGym';
import type { OrgDetail } from '@corvanta/shared/src/gyms/OrgDetail';
import type { ServerContext } from '../context.ts';
import { openCalendar } from '../account/openCalendar.ts';
import { Refusal } from '../api/refusal.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const gymsSchema = `
  CREATE TABLE IF NOT EXISTS gyms (
    org_id TEXT PRIMARY KEY,
    slug TEXT NOT NULL UNIQUE,
    squad_id TEXT NOT NULL UNIQUE,
    -- Name, brand, rules and the like as JSON.
    record TEXT NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS gym_staff (
    staff_id TEXT PRIMARY KEY,
    org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    role TEXT NOT NULL,
    can_promote INTEGER NOT NULL DEFAULT 0,
    can_sell INTEGER NOT NULL DEFAULT 0,
    title TEXT,
    joined_at INTEGER NOT NULL,
    UNIQUE (org_id, user_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_staff_by_user ON gym_staff (user_id);
  CREATE TABLE IF NOT EXISTS gym_plans (
    plan_id TEXT PRIMARY KEY,
    org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
    plan TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_plans_by_org ON gym_plans (org_id);`;

export interface StoredGym extends Omit<OrgDetail, 'setup'> {
  squadId: string;
  /** Its classes repeat on dates. Otherwise each week is written anew, or copied. */
  isDated: boolean;
  /** The Monday of the week to which an undated timetable was last brought. */
  week?: string;
}

/** A membership or a pass. What has no price is given out at the desk. */
export interface StoredPlan extends MemberGymClassOffer {
  /** It covers only these groups of classes. */
  categories?: readonly string[];
  forNewMembers?: boolean;
}

export const USUAL_RULES: BookingRules = {
  usePasses: true,
  bookingWindowDays: 7,
  bookingClosesMin: 0,
  maxPerDay: 0,
  lateCancelHr: 4,
  lateCancelFeeUsd: 0,
  noShowFeeUsd: 0,
  forfeitClass: false,
  autoPromote: true,
  promoteCutoffMin: 60,
  waitlistMax: 10,
};

export const unknownGym = () => new Refusal(404, 'This gym is not there.', 'unknown_gym');

/** Gyms, and what each sells. */
export const openGyms = oncePerServer(({ database, now }: ServerContext) => {
  const findOne = database.prepare('SELECT * FROM gyms WHERE org_id = ?');
  const findBySlug = database.prepare('SELECT * FROM gyms WHERE slug = ?');
  const findBySquad = database.prepare('SELECT * FROM gyms WHERE squad_id = ?');
  const insert = database.prepare('INSERT INTO gyms VALUES (?, ?, ?, ?)');
  const update = database.prepare('UPDATE gyms SET slug = ?, record = ? WHERE org_id = ?');
  const remove = database.prepare('DELETE FROM gyms WHERE org_id = ?');
  const listPlans = database.prepare('SELECT plan FROM gym_plans WHERE org_id = ? ORDER BY rowid');
  const writePlan = database.prepare('UPDATE gym_plans SET plan = ? WHERE plan_id = ? AND org_id = ?');
  const insertPlan = database.prepare('INSERT INTO gym_plans VALUES (?, ?, ?)');

  const toGym = (row: Record<string, unknown> | undefined): StoredGym | undefined =>
    row && {
      ...(JSON.parse(String(row.record)) as StoredGym),
      orgId: String(row.org_id),
      slug: String(row.slug),
      squadId: String(row.squad_id),
    };
  const toRecord = ({ orgId: _orgId, slug: _slug, squadId: _squadId, ...record }: StoredGym) =>
    JSON.stringify(record);
  const find = (orgId: string) => toGym(findOne.get(orgId));

  return {
    find,
    require(orgId: string): StoredGym {
      const gym = find(orgId);
      if (!gym) throw unknownGym();
      return gym;
    },
    findBySlug: (slug: string) => toGym(findBySlug.get(slug)),
    findBySquad: (squadId: string) => toGym(findBySquad.get(squadId)),

    add(
      gym: Omit<StoredGym, 'orgId'> & { orgId?: string },
      plans: readonly Omit<StoredPlan, 'planId'>[],
    ): StoredGym {
      const added = { orgId: randomUUID(), ...gym };
      insert.run(added.orgId, gym.slug, gym.squadId, toRecord(added));
      for (const plan of plans) {
        const planId = randomUUID();
        insertPlan.run(planId, added.orgId, JSON.stringify({ ...plan, planId }));
      }
      return added;
    },
    change(gym: StoredGym, changes: Partial<StoredGym>): StoredGym {
      const changed = { ...gym, ...changes };
      update.run(changed.slug, toRecord(changed), gym.orgId);
      return changed;
    },
    remove: (orgId: string) => void remove.run(orgId),

    plans: (orgId: string) => listPlans.all(orgId).map(({ plan }) => JSON.parse(String(plan)) as StoredPlan),

    changePlan: (orgId: string, plan: StoredPlan) =>
      void writePlan.run(JSON.stringify(plan), plan.planId, orgId),

    /** What the clock in the gym shows. */
    timeIn: ({ timeZone }: StoredGym): GymTime => openCalendar(timeZone).clockOf(now()),
    /** The day there of a moment in ISO 8601. */
    dateIn: ({ timeZone }: StoredGym, at: string): string =>
      openCalendar(timeZone).clockOf(Date.parse(at)).date,
  };
});

/** A gym as its members and guests see it. */
export const toGymOrg = (gym: StoredGym): GymOrg => ({
  orgId: gym.orgId,
  slug: gym.slug,
  name: gym.name,
  shortName: gym.shortName,
  city: gym.city ?? null,
  region: gym.region ?? null,
  niche: gym.niche,
  tagline: gym.tagline ?? null,
  brandAccent: gym.brandAccent,
  brandOnAccent: gym.brandOnAccent,
  monogram: gym.monogram,
  markUrl: gym.markUrl ?? null,
});
