/*
 * Declares the tables of run plans and serves the routes on them. Each route on somebody's plans
 * authenticates first and works with the user id from there, so a plan of another person ends in
 * the same 404 as an unknown one. A change must name the revision that it was made from. Creating
 * a plan is refused while one is active, whereas activating one archives the others.
 */
import { randomUUID } from 'node:crypto';
import { userRunningPlanStatusEnum } from '@corvanta/shared/src/api/valueSets/userRunningPlanStatusEnum.generated';
import { decodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readChoice, readCount, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { PLAN_CONTENT } from './planContent.table.ts';
import { openRunPlans } from './runPlanRows.ts';

const STATUSES = Object.values(userRunningPlanStatusEnum);

/** The plans that people run by. One of them is active at a time. */
export const runningPlans: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS running_plans (
      id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      revision INTEGER NOT NULL,
      token TEXT NOT NULL,
      title TEXT NOT NULL,
      status TEXT NOT NULL
    ) STRICT;
    CREATE INDEX IF NOT EXISTS running_plans_by_user ON running_plans (user_id);
    CREATE TABLE IF NOT EXISTS running_plan_changes (
      plan_id TEXT PRIMARY KEY REFERENCES running_plans ON DELETE CASCADE,
      changed_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE IF NOT EXISTS running_plan_sessions (
      plan_id TEXT NOT NULL REFERENCES running_plans ON DELETE CASCADE,
      session_id TEXT NOT NULL,
      result TEXT NOT NULL,
      PRIMARY KEY (plan_id, session_id)
    ) STRICT, WITHOUT ROWID;`,

  routes: (api, context) => {
    const plans = openRunPlans(context);

    serve(api, 'getRunningPlanContent', () => answer(PLAN_CONTENT));

    serve(api, 'getMyRunningPlans', (request) => answer(plans.all(authenticate(request).userId)));

    serve(api, 'getMyRunningPlan', (request) =>
      answer(plans.find(authenticate(request).userId, idIn(request.params, 'userRunningPlanId'))),
    );

    serve(api, 'createMyRunningPlan', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      if (plans.all(userId).some(({ status }) => status === 'Active')) {
        throw new Refusal(409, 'You already follow a run plan.', 'plan_active');
      }
      const id = randomUUID();
      plans.write(userId, {
        userRunningPlanId: id,
        revision: 1,
        recipeToken: readToken(body),
        title: readText(body, 'title'),
        status: 'Active',
      });
      // Read back, because the finished sessions and the time of the change come from other
      // tables.
      return answer(plans.find(userId, id));
    });

    serve(api, 'updateMyRunningPlan', (request) => {
      const { userId } = authenticate(request);
      const plan = plans.find(userId, idIn(request.params, 'userRunningPlanId'));
      const body = readRecord(request.body);
      // A device that read revision 1 is refused once another has raised it to 2, instead of
      // overwriting that change. Nothing is awaited between the lookup and the write, so no other
      // request of this process comes in between.
      if (readCount(body, 'expectedRevision') !== plan.revision) {
        throw new Refusal(409, 'This plan changed on another device.', 'plan_changed');
      }
      // A field that the body leaves out spreads false, which adds nothing, so the plan keeps its
      // value.
      const changed = {
        ...plan,
        revision: plan.revision + 1,
        ...('recipeToken' in body && { recipeToken: readToken(body) }),
        ...('title' in body && { title: readText(body, 'title') }),
        ...('status' in body && { status: readChoice(body, 'status', STATUSES) }),
      };
      // Archiving and writing belong together: with only the first done, the user could be left
      // without an active plan.
      return inTransaction(context, () => {
        if (changed.status === 'Active') plans.archiveOthers(userId, plan.userRunningPlanId);
        plans.write(userId, changed);
        return answer(changed);
      });
    });

    serve(api, 'upsertMyRunningPlanSession', (request) => {
      const { userId } = authenticate(request);
      // Makes sure that the plan is the user's, since writeSession asks for no user id.
      const { userRunningPlanId } = plans.find(userId, idIn(request.params, 'userRunningPlanId'));
      plans.writeSession(userRunningPlanId, idIn(request.params, 'sessionId'), readRecord(request.body));
      // Read back, as a shorter result leaves the stored one in place, and a run broken off early
      // isn't among the completed ids.
      return answer(plans.find(userId, userRunningPlanId));
    });
  },
};

const idIn = (params: unknown, name: string) => readText(readRecord(params), name);

/** Only what people's phones can read. */
function readToken(body: Record<string, unknown>): string {
  const token = readText(body, 'recipeToken');
  try {
    // Called only for its error: the decoded plan is dropped, and the token is stored as it came.
    decodeRunPlan(token);
  } catch {
    throw badInput('recipeToken', 'is no run plan');
  }
  return token;
}
