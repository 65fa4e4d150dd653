import type { Once } from '@corvanta/shared/src/api/client';
import { createMyRunningPlan } from '@corvanta/shared/src/api/client/createMyRunningPlan.generated';
import { getMyRunningPlans } from '@corvanta/shared/src/api/client/getMyRunningPlans.generated';
import { updateMyRunningPlan } from '@corvanta/shared/src/api/client/updateMyRunningPlan.generated';
import { upsertMyRunningPlanSession } from '@corvanta/shared/src/api/client/upsertMyRunningPlanSession.generated';
import { userRunningPlanStatusEnum } from '@corvanta/shared/src/api/valueSets/userRunningPlanStatusEnum.generated';
import { inEnglish, type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { isSessionRun } from '@corvanta/shared/src/activity/run-plans/isSessionRun';
import { runPlanTitle } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import { decodeRunPlan, encodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { withChangedSettings } from '@corvanta/shared/src/activity/run-plans/weekReview';
import { runPlanProblem } from '@corvanta/shared/src/activity/run-plans/validateRunPlan';
import type { RunPlanDocument } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { getUserId } from '#/lib/session/sessionState';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createTurns } from '#/lib/turns/createTurns';
import { recordedRuns } from '#/features/activity/finished-recordings/recordedRuns';
import { localRunPlan, type LocalRunPlanRecord, toSyncRecord } from './localRunPlan';
import { settleRunPlan } from './settleRunPlan';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What the person has to know of their plan, such as that another device has changed it. */
export const runPlanNotice = createExternalStore<Phrase | null>({ initialValue: null });
registerSignOutCleanup(() => void runPlanNotice.set(null));

export const CHANGED_ELSEWHERE = phrase(
  'This plan changed on another device, so you are seeing the latest version. Check it before saving again.',
);

/** One at a time: a second save with the old revision would be in conflict with the first. */
const inTurn = createTurns();

/** Resolves when the device has the plan. The server gets it when there is a connection. */
export const saveRunPlan = (document: RunPlanDocument) =>
  store(document, ({ synced, sent }) => ({ synced, sent }));

/** Begins another plan. The one before is put away, since it may belong to a coach, who can take it back. */
export const startRunPlan = (document: RunPlanDocument) =>
  store(document, ({ synced, sent }) => ({
    sent,
    synced: synced && { ...synced, completedSessionIds: [], isReplaced: true },
  }));

/** Changes the settings of the plan as it is by now. */
export async function changeRunPlan(opened: RunPlanDocument, changed: RunPlanDocument): Promise<void> {
  const token = localRunPlan.getSnapshot()?.token;
  const now = token === undefined ? opened : decodeRunPlan(token);
  await saveRunPlan(withChangedSettings(now, opened.settings, changed.settings));
}

type Known = Omit<LocalRunPlanRecord, 'token'>;

async function store(document: RunPlanDocument, change: (known: Known) => Known): Promise<void> {
  const token = encodeRunPlan(document);
  const before = localRunPlan.getSnapshot();
  try {
    await localRunPlan.update((now) => ({ token, ...change(now ?? { synced: null }) }));
  } catch (failure) {
    localRunPlan.update(() => before).catch(reportUnexpected);
    throw failure;
  }
  runPlanNotice.set(null);
  syncRunPlan();
}

/** Makes a plan that the server keeps the person's own. Another one that they followed is put away. */
export const activateRunPlan = ({ userRunningPlanId, revision }: ServerRunPlan): Promise<void> =>
  inTurn(async () => {
    const personId = getUserId();
    const changes = { expectedRevision: revision, status: userRunningPlanStatusEnum.Active };
    const { data: plan } = await updateMyRunningPlan(userRunningPlanId, changes, { once: {} });
    if (getUserId() === personId) await take(plan);
  });

/** Changes a plan that the server keeps beside the person's own. */
export const changeSavedRunPlan = (
  { userRunningPlanId, revision }: ServerRunPlan,
  document: RunPlanDocument,
  once: Once,
): Promise<unknown> =>
  inTurn(() =>
    updateMyRunningPlan(userRunningPlanId, { ...toServer(document), expectedRevision: revision }, { once }),
  );

/** Brings the device's plan and the server's together. Without a connection the next call does. */
export const syncRunPlan = () => void inTurn(settle).catch(reportUnexpected);

async function settle() {
  await localRunPlan.whenRead();
  const personId = getUserId();
  if (!personId) return;
  const active = await fetchActivePlan();
  if (getUserId() !== personId) return;
  const local = localRunPlan.getSnapshot();
  switch (settleRunPlan(local, active)) {
    case 'same':
      return;
    case 'drop':
      return localRunPlan.update((now) => (now?.token === local?.token ? null : now));
    case 'take':
      if (active) await take(active);
      break;
    case 'conflict':
      if (active) await take(active, CHANGED_ELSEWHERE);
      break;
    case 'replace':
      if (active) await putAway(active);
      if (local) await send(local, null, personId);
      break;
    case 'send':
      if (local) await send(local, active, personId);
  }
  await sendResults(personId);
}

const putAway = ({ userRunningPlanId, revision }: ServerRunPlan) =>
  updateMyRunningPlan(
    userRunningPlanId,
    { expectedRevision: revision, status: userRunningPlanStatusEnum.Archived },
    { once: {} },
  );

async function send({ token }: LocalRunPlanRecord, base: ServerRunPlan | null, personId: string) {
  const data = toServer(decodeRunPlan(token));
  // Should this one get lost, the next try still knows which plan of the server's it changes.
  await localRunPlan.update(
    (now) => now && { ...now, sent: token, ...(base && { synced: toSyncRecord(base) }) },
  );
  try {
    const { data: saved } = base
      ? await updateMyRunningPlan(
          base.userRunningPlanId,
          { ...data, expectedRevision: base.revision },
          { once: {} },
        )
      : await createMyRunningPlan(data);
    // What was changed during the upload stays newer than the server's.
    if (getUserId() === personId) await remember(saved);
  } catch (failure) {
    if (getFailureStatus(failure) !== 409) throw failure;
    const latest = await fetchActivePlan();
    if (latest && getUserId() === personId) await take(latest, CHANGED_ELSEWHERE);
  }
}

const toServer = (document: RunPlanDocument) => ({
  recipeToken: encodeRunPlan(document),
  title: inEnglish(runPlanTitle(document.settings)),
});

async function fetchActivePlan(): Promise<ServerRunPlan | null> {
  const { data } = await getMyRunningPlans();
  return data.find(({ status }) => status === 'Active') ?? null;
}

const remember = (plan: ServerRunPlan) =>
  localRunPlan.update((now) => now && { token: now.token, synced: toSyncRecord(plan) });

/** Makes the server's plan the device's. One that this version can't read must not replace one that it can. */
async function take(plan: ServerRunPlan, notice?: Phrase) {
  try {
    decodeRunPlan(plan.recipeToken);
  } catch (failure) {
    runPlanNotice.set(runPlanProblem(failure));
    return;
  }
  const before = localRunPlan.getSnapshot()?.token;
  await localRunPlan.update((now) =>
    // The person has changed it in this very moment: the next round settles that.
    now?.token === before ? { token: plan.recipeToken, synced: toSyncRecord(plan) } : now,
  );
  if (notice) runPlanNotice.set(notice);
}

/** The server counts each session once, from whatever device. */
async function sendResults(personId: string) {
  const synced = localRunPlan.getSnapshot()?.synced;
  if (!synced || synced.isReplaced) return;
  const { startDate } = decodeRunPlan(synced.token).settings;
  for (const { guidedRun: result } of recordedRuns.getSnapshot()) {
    if (result?.ownerId !== personId || synced.completedSessionIds.includes(result.sessionId)) continue;
    if (result.scheduledDate < startDate || !isSessionRun(result)) continue; // of an earlier plan, or broken off
    const { data } = await upsertMyRunningPlanSession(synced.planId, result.sessionId, result);
    if (getUserId() !== personId) return;
    await remember(data);
  }
}
