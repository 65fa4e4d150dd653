import { clearMuscleDiagramPersonalization } from '@corvanta/shared/src/api/client/clearMuscleDiagramPersonalization.generated';
import { getMuscleDiagramBodyImageGenerationStatus } from '@corvanta/shared/src/api/client/getMuscleDiagramBodyImageGenerationStatus.generated';
import { getMyMuscleDiagramPersonalization } from '@corvanta/shared/src/api/client/getMyMuscleDiagramPersonalization.generated';
import { saveMuscleDiagramPersonalizationView } from '@corvanta/shared/src/api/client/saveMuscleDiagramPersonalizationView.generated';
import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type { SavedBodyMap, SavedBodyView } from '@corvanta/shared/src/body/muscles/BodyPicture';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { createTurns } from '#/lib/turns/createTurns';
import { deleteBodyPicture, emptyBodyCopies, isKept, readBodyBase64 } from './bodyFiles';
import {
  buildMuscleDiagramViewDataJson,
  type MuscleDiagramBodyChoice,
  type MuscleDiagramPersonalization,
  normalizeMuscleDiagramPersonalization,
  parseMuscleDiagramChoicesJson,
} from './personalization';
import {
  getMuscleDiagramPersonalizationSnapshot,
  markVisit,
  updateMuscleDiagramPersonalization,
  whenMuscleDiagramPersonalizationHydrated,
  wipeMuscleDiagramPersonalization,
} from './personalizationStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** A set of pictures may be so much older than the wish for it: clocks differ. */
const GENERATION_MATCH_SLACK_MS = 600_000;
const GENERATION_POLL_INTERVAL_MS = 5000;
const GENERATION_WATCH_TIMEOUT_MS = 1_200_000;
const PUSH_TIMEOUT_MS = 120_000;
const SIDES: readonly BodySide[] = ['front', 'back'];

/** Removals and new pictures reach the server one after another, or one could undo the other. */
const inTurn = createTurns();
const snapshot = getMuscleDiagramPersonalizationSnapshot;

/** Has the server remove what is owed. True when nothing is owed any more. */
async function settleClear(isSameVisit: () => boolean): Promise<boolean> {
  if (!snapshot().pendingClear) return true;
  await clearMuscleDiagramPersonalization();
  if (!isSameVisit()) return false;
  updateMuscleDiagramPersonalization({ pendingClear: false });
  return true;
}

async function push(view: BodySide, imageUri: string, isSameVisit: () => boolean) {
  if (!isSameVisit() || !(await settleClear(isSameVisit))) return;
  const record = snapshot();
  const dataJson = buildMuscleDiagramViewDataJson(record, view);
  if (!dataJson) return;
  const imagePngBase64 = await readBodyBase64(imageUri);
  if (!isSameVisit()) return;
  const { hideHead } = record;
  await saveMuscleDiagramPersonalizationView(
    view,
    { imagePngBase64, dataJson, hideHead },
    { timeoutMs: PUSH_TIMEOUT_MS },
  );
  const now = snapshot();
  const isCurrent =
    now[`${view}ImageUri`] === imageUri &&
    now.hideHead === hideHead &&
    buildMuscleDiagramViewDataJson(now, view) === dataJson;
  if (!isSameVisit() || !isCurrent) return;
  updateMuscleDiagramPersonalization({ [`${view}PushPending`]: false });
  // The server has given the picture another address, and the old one is gone.
  if (!isKept(imageUri)) await adoptFromServer([view], isSameVisit);
}

/** Sends one side. It never fails: what isn't sent stays owed. */
export function pushMuscleDiagramViewToServer(view: BodySide, imageUri: string): Promise<void> {
  const isSameVisit = markVisit();
  return inTurn(() => push(view, imageUri, isSameVisit)).catch(reportUnexpected);
}

/** Sends whether the face is covered, with the body that the person has by now: another device may have changed it. */
async function pushFace(isSameVisit: () => boolean) {
  if (!(await adoptFromServer(SIDES, isSameVisit))) return;
  const record = snapshot();
  for (const view of SIDES) {
    const imageUri = record[`${view}ImageUri`];
    if (imageUri) await push(view, imageUri, isSameVisit);
  }
  const isCurrent = isSameVisit() && snapshot().hideHead === record.hideHead;
  if (isCurrent) updateMuscleDiagramPersonalization({ facePushPending: false });
}

/** Sends whatever is owed, a removal first. */
async function retryPendingSync() {
  const isSameVisit = markVisit();
  if (snapshot().pendingClear) await inTurn(() => settleClear(isSameVisit));
  if (snapshot().facePushPending) await inTurn(() => pushFace(isSameVisit)).catch(reportUnexpected);
  for (const view of SIDES) {
    const record = snapshot();
    const imageUri = record[`${view}ImageUri`];
    if (record[`${view}PushPending`] && imageUri) await pushMuscleDiagramViewToServer(view, imageUri);
  }
}

export const retryPendingMuscleDiagramSync = () =>
  void whenMuscleDiagramPersonalizationHydrated().then(retryPendingSync).catch(reportUnexpected);

const clearMuscleDiagramPersonalizationOnServer = () => {
  const isSameVisit = markVisit();
  void inTurn(() => settleClear(isSameVisit)).catch(reportUnexpected);
};

/** Deletes the person's pictures from this device, with all copies. Some may be gone already. */
async function deletePicturesOf(record: MuscleDiagramPersonalization) {
  const deletions = SIDES.map((view) => deleteBodyPicture(record[`${view}ImageUri`]));
  await Promise.all([...deletions, emptyBodyCopies()].map((done) => done.catch(reportUnexpected)));
}

/** Goes back to the body that the app brings along, on all devices. */
export async function removeOwnBody() {
  const before = await wipeMuscleDiagramPersonalization();
  updateMuscleDiagramPersonalization({ pendingClear: true });
  clearMuscleDiagramPersonalizationOnServer();
  await deletePicturesOf(before);
}

/** Draws a head over the one on the pictures, or takes it away. */
export function coverFace(isCovered: boolean) {
  updateMuscleDiagramPersonalization({ hideHead: !isCovered, facePushPending: true });
  retryPendingMuscleDiagramSync();
}

const toTime = (text: string | null | undefined) => {
  const time = Date.parse(text ?? '');
  return Number.isNaN(time) ? null : time;
};

const isKnown = (choices: readonly MuscleDiagramBodyChoice[], known: readonly MuscleDiagramBodyChoice[]) =>
  choices.every(({ id }) => known.some((one) => one.id === id));

/** Whether the server's pictures are others than those that the record has. */
function hasNewChoices(server: SavedBodyMap, record: MuscleDiagramPersonalization): boolean {
  const choices = parseMuscleDiagramChoicesJson(server.generatedChoicesJson);
  return Boolean(
    choices &&
    !(isKnown(choices.front, record.generatedFront) && isKnown(choices.back, record.generatedBack)),
  );
}

/** Takes the server's pictures over, as far as they are newer or there are none. */
function applyServerChoices(server: SavedBodyMap, record: MuscleDiagramPersonalization) {
  const madeAt = toTime(server.generatedChoicesAt);
  const isNewer = madeAt !== null && madeAt > (record.lastGeneratedAt ?? 0);
  const choices = parseMuscleDiagramChoicesJson(server.generatedChoicesJson);
  const isWanted = (offered: readonly unknown[] | undefined, known: readonly unknown[]) =>
    Boolean(offered?.length && (isNewer || known.length === 0));
  const isAnswer =
    record.generationPendingSince !== null &&
    madeAt !== null &&
    madeAt >= record.generationPendingSince - GENERATION_MATCH_SLACK_MS &&
    hasNewChoices(server, record);
  // They were removed on another device.
  const areGone =
    !choices?.front.length &&
    !choices?.back.length &&
    record.generationPendingSince === null &&
    record.generatedFront.length + record.generatedBack.length > 0;
  const patch: Partial<MuscleDiagramPersonalization> = {
    ...(isNewer && { lastGeneratedAt: madeAt }),
    ...(choices && isWanted(choices.front, record.generatedFront) && { generatedFront: choices.front }),
    ...(choices && isWanted(choices.back, record.generatedBack) && { generatedBack: choices.back }),
    ...(isAnswer && { generationPendingSince: null }),
    ...(areGone && { generatedFront: [], generatedBack: [] }),
  };
  if (Object.keys(patch).length > 0) updateMuscleDiagramPersonalization(patch);
}

/** While the requests for pictures are out, they tell themselves how it ends. The server may not know of them yet. */
export const bodyRequests = { areOut: false };

/** Follows what was asked for before the app was closed. */
export function followEarlierGeneration() {
  const isPending = snapshot().generationPendingSince !== null;
  if (isPending && !bodyRequests.areOut) void watchBackgroundMuscleMapGeneration();
}

type Outcome = 'completed' | 'failed';
let watching: Promise<Outcome> | null = null;

/** Follows pictures that the server makes, also after the request for them broke off. */
export function watchBackgroundMuscleMapGeneration(): Promise<Outcome> {
  watching ??= watch(Date.now(), markVisit()).finally(() => {
    watching = null;
  });
  return watching;
}

async function watch(startedAt: number, isSameVisit: () => boolean): Promise<Outcome> {
  for (;;) {
    if (!isSameVisit()) return 'failed';
    const record = snapshot();
    const since = record.generationPendingSince;
    if (since === null) return 'completed';
    const status = await getMuscleDiagramBodyImageGenerationStatus().then(
      ({ data }) => data,
      () => null,
    );
    if (!isSameVisit()) return 'failed';
    if (!status || (status.runningViews?.length ?? 0) > 0) {
      if (Date.now() - startedAt > GENERATION_WATCH_TIMEOUT_MS) {
        updateMuscleDiagramPersonalization({ generationPendingSince: null });
        return 'failed';
      }
      await new Promise((done) => setTimeout(done, GENERATION_POLL_INTERVAL_MS));
      continue;
    }
    const madeAt = toTime(status.generatedChoicesAt);
    const isRecent = madeAt !== null && madeAt >= since - GENERATION_MATCH_SLACK_MS;
    const isCompleted = isRecent && (await takeOver(isSameVisit));
    if (!isSameVisit()) return 'failed';
    updateMuscleDiagramPersonalization({ generationPendingSince: null });
    return isCompleted ? 'completed' : 'failed';
  }
}

/** Fetches the pictures. Those of an earlier wish are no answer; where they can't be fetched, they come later. */
async function takeOver(isSameVisit: () => boolean): Promise<boolean> {
  try {
    const { data } = await getMyMuscleDiagramPersonalization();
    if (!isSameVisit()) return false;
    const isNew = hasNewChoices(data, snapshot());
    if (isNew) applyServerChoices(data, snapshot());
    return isNew;
  } catch {
    return true;
  }
}

let hasSynced = false;

/** Brings the body of this device in line with the one that the person's other devices have. */
export async function syncMuscleDiagramPersonalizationFromServer() {
  if (hasSynced) return;
  hasSynced = true;
  const isSameVisit = markVisit();
  try {
    await whenMuscleDiagramPersonalizationHydrated();
    await retryPendingSync();
    const data = await adoptFromServer(SIDES, isSameVisit);
    if (!data) return;
    applyServerChoices(data, snapshot());
    followEarlierGeneration();
  } catch {
    hasSynced = false; // the next start of the app, or the next sign-in, tries again
  }
}

async function adoptFromServer(views: readonly BodySide[], isSameVisit: () => boolean) {
  const { data } = await getMyMuscleDiagramPersonalization();
  if (!isSameVisit()) return null;
  if (!snapshot().pendingClear) for (const view of views) adopt(view, data[view] ?? null, snapshot());
  return data;
}

function adopt(view: BodySide, saved: SavedBodyView | null, record: MuscleDiagramPersonalization) {
  const imageUri = record[`${view}ImageUri`];
  // Only what was made here can be owed. Another picture is the server's, and may have been replaced there.
  const isOwed = record[`${view}PushPending`] && imageUri !== undefined && isKept(imageUri);
  if (isOwed || (!saved && !imageUri)) return;
  const hasPicture = imageUri !== undefined && (isKept(imageUri) || imageUri === saved?.imageUrl);
  if (saved && hasPicture && saved.dataJson === buildMuscleDiagramViewDataJson(record, view)) {
    if (saved.hideHead !== record.hideHead && !record.facePushPending) {
      updateMuscleDiagramPersonalization({ hideHead: saved.hideHead });
    }
    return;
  }
  const data = readData(saved?.dataJson);
  const read = normalizeMuscleDiagramPersonalization({
    ...data,
    [`${view}Outline`]: data['outline'],
    [`${view}MuscleWarp`]: data['muscleWarp'],
    [`${view}NeckYMap`]: data['neckYMap'],
    [`${view}ChoiceId`]: data['choiceId'],
    frontEyeLine: data['eyeLine'],
  });
  updateMuscleDiagramPersonalization({
    [`${view}ImageUri`]: saved?.imageUrl,
    [`${view}Outline`]: read[`${view}Outline`],
    [`${view}MuscleWarp`]: read[`${view}MuscleWarp`],
    [`${view}NeckYMap`]: read[`${view}NeckYMap`],
    [`${view}ChoiceId`]: read[`${view}ChoiceId`],
    ...(view === 'front' && { frontEyeLine: read.frontEyeLine }),
    [`${view}PushPending`]: false,
    ...(saved && !record.facePushPending && { hideHead: saved.hideHead }),
  });
  void deleteBodyPicture(imageUri).catch(reportUnexpected);
}

function readData(text: string | undefined): Record<string, unknown> {
  try {
    const data: unknown = JSON.parse(text ?? '');
    return isRecord(data) ? data : {};
  } catch {
    return {};
  }
}

/** Whoever uses this device next finds nobody's body. */
async function resetMuscleDiagramPersonalizationForLogout() {
  hasSynced = false;
  const before = await wipeMuscleDiagramPersonalization();
  await deletePicturesOf(before);
}
registerSignOutCleanup(resetMuscleDiagramPersonalizationForLogout);
