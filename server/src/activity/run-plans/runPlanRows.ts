/*
 * Keeps run plans in SQLite and turns rows into the plans that the routes answer with. One select
 * serves both the list and the single lookup, with a plan's sessions packed into one JSON text
 * that toPlan unpacks. Reads and the removal ask for the user's id, but a plan or session is
 * written by the plan's id alone, so a caller that changes one looks it up for its user first.
 */
import type { GuidedRunResult } from '@corvanta/shared/src/activity/run-plans/GuidedRun';
import { isSessionRun } from '@corvanta/shared/src/activity/run-plans/isSessionRun';
import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import type { ServerContext } from '../../context.ts';
import { Refusal } from '../../api/refusal.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

/** People's run plans, with the sessions that they have run. */
export const openRunPlans = oncePerServer(({ database, now }: ServerContext) => {
  const select = `
    SELECT id AS userRunningPlanId, revision, token AS recipeToken, title, status,
      (SELECT json_group_array(json_array(session_id, result)) FROM running_plan_sessions WHERE plan_id = id)
        AS sessions,
      (SELECT changed_at FROM running_plan_changes WHERE plan_id = id) AS changedAt
    FROM running_plans WHERE user_id = ?`;
  // An upsert keeps the rowid, so a changed plan keeps its place and the latest created comes
  // first.
  const ofUser = database.prepare(`${select} ORDER BY rowid DESC`);
  const one = database.prepare(`${select} AND id = ?`);
  // Updates the row in place. A REPLACE would delete it first, and with foreign keys enforced the
  // cascade would take the plan's sessions along.
  const write = database.prepare(`
    INSERT INTO running_plans (id, user_id, revision, token, title, status) VALUES (?, ?, ?, ?, ?, ?)
    ON CONFLICT (id) DO UPDATE SET
      revision = excluded.revision, token = excluded.token, title = excluded.title, status = excluded.status`);
  const writeChange = database.prepare('INSERT OR REPLACE INTO running_plan_changes VALUES (?, ?)');
  // The revision goes up here too, so a device that still holds the old one is refused when it
  // sends a change.
  const archive = database.prepare(`
    UPDATE running_plans SET status = 'Archived', revision = revision + 1
    WHERE user_id = ? AND id <> ? AND status = 'Active'`);
  const remove = database.prepare('DELETE FROM running_plans WHERE id = ? AND user_id = ?');
  // The bare result is the stored one. With 1200 seconds stored, 30 changes nothing and 1500
  // replaces it; a tie takes the newer one, and a missing number counts as 0.
  const writeSession = database.prepare(
    `INSERT INTO running_plan_sessions (plan_id, session_id, result) VALUES (?, ?, ?)
     ON CONFLICT (plan_id, session_id) DO UPDATE SET result = excluded.result
     WHERE ifnull(excluded.result ->> 'completedSeconds', 0) >= ifnull(result ->> 'completedSeconds', 0)`,
  );
  // Each result is JSON text inside the JSON list, hence parsed a second time. Without sessions
  // the list is [] and no id comes out.
  const toPlan = ({ sessions, changedAt, ...plan }: Record<string, unknown>) => {
    const results = JSON.parse(String(sessions)) as [sessionId: string, result: string][];
    const completedSessionIds = results.flatMap(([sessionId, result]) =>
      isSessionRun(JSON.parse(result) as GuidedRunResult) ? sessionId : [],
    );
    return {
      ...plan,
      completedSessionIds,
      updatedAt: changedAt === null ? null : new Date(Number(changedAt)).toISOString(),
    } as ServerRunPlan;
  };

  return {
    all: (userId: string) => ofUser.all(userId).map(toPlan),
    find: (userId: string, planId: string): ServerRunPlan => {
      const row = one.get(userId, planId);
      if (!row) throw new Refusal(404, 'There is no such run plan.', 'not_found');
      return toPlan(row);
    },
    write: (userId: string, plan: Omit<ServerRunPlan, 'completedSessionIds'>) => {
      write.run(plan.userRunningPlanId, userId, plan.revision, plan.recipeToken, plan.title, plan.status);
      writeChange.run(plan.userRunningPlanId, now());
    },
    remove: (userId: string, planId: string) => void remove.run(planId, userId),
    archiveOthers: (userId: string, planId: string) => archive.run(userId, planId),
    /** A session counts once, by its longest run. */
    writeSession: (planId: string, sessionId: string, result: Record<string, unknown>) =>
      writeSession.run(planId, sessionId, JSON.stringify(result)),
  };
});
