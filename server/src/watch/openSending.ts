/*
 * Takes a person's request to send through the checks and keeps what was sent as a push; nothing
 * leaves the server. `run` lets in one request per person, checks connection, permission and
 * consent, waits a moment, and then lets the caller's `work` hand over items. Each item is held
 * against the step limit and the stored content, and against the hourly limit if it has to be
 * kept. Failures leave as refusals with this feature's codes.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { GarminFeatures } from '@corvanta/shared/src/health/GarminStatus';
import type { ServerContext } from '../context.ts';
import { openConnections } from '../health/wearables/connections.ts';
import { refuseSend, toGarminRefusal } from './garminRefusal.ts';
import { openPushes, type PushedItem } from './pushes.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** The service takes its time; people should see here what they will see there. */
const SENDING_MS = 250;
/**
 * Exactly 50 steps still pass.
 */
const MOST_STEPS = 50;
const MOST_AN_HOUR = 30;
const HOUR_MS = 3_600_000;

export interface SentItem extends PushedItem {
  /** What the watch gets: the same is not sent again. */
  content: unknown;
  /** How many steps it leads through. */
  steps?: number;
  exercises?: GarminSendResult['exercises'];
}

const MISSING = {
  workouts: { missingPermission: 'WORKOUT_IMPORT', garminConnectSetting: 'Workouts' },
  courses: { missingPermission: 'COURSE_IMPORT', garminConnectSetting: 'Courses' },
} as const;

/** Plays the watch's service, with all that it asks for before it takes anything. */
export const openSending = oncePerServer((context: ServerContext) => {
  const connections = openConnections(context);
  const pushes = openPushes(context);
  // Holds the people whose request is running, in memory only. `run` checks and adds without an
  // await in between, so two requests cannot both get in.
  const busy = new Set<string>();

  const requireConsent = (userId: string, feature: keyof GarminFeatures, hasAgreed: boolean) => {
    const { features, transferConsentAt } = connections.readChoices(userId);
    if (connections.findConnectedAt(userId) === null) throw refuseSend('garmin_not_connected');
    if (!features[feature]) throw refuseSend('garmin_permission_missing', MISSING[feature]);
    if (transferConsentAt) return;
    if (!hasAgreed) throw refuseSend('garmin_transfer_consent_required');
    // Stored once and not overwritten by later sends. It stays even if the item itself is refused
    // afterwards.
    connections.choose(userId, { transferConsentAt: new Date(context.now()).toISOString() });
  };

  const requireRoom = (userId: string) => {
    const times = pushes.timesSince(userId, context.now() - HOUR_MS);
    // The times come earliest first, so this push is the next to leave the hour. If it was made 50
    // minutes ago, there is room in 600 seconds; rounding up keeps a client from returning a
    // fraction too early.
    const [first] = times;
    if (first === undefined || times.length < MOST_AN_HOUR) return;
    const retryAfterSeconds = Math.ceil((first + HOUR_MS - context.now()) / 1000);
    throw refuseSend('garmin_rate_limited', { retryAfterSeconds });
  };

  const sendItem = (userId: string, item: SentItem, isForced: boolean): GarminSendResult => {
    const { steps = 1, exercises } = item;
    if (steps === 0) throw refuseSend('garmin_validation_error');
    if (steps > MOST_STEPS) throw refuseSend('garmin_too_many_steps');
    // The comparison is between texts, so the order of keys counts. Whoever builds the content
    // must keep that order, or unchanged items are sent again.
    const content = JSON.stringify(item.content);
    const unchanged = !isForced && pushes.isThere(userId, item, content);
    // An unchanged item needs no room in the hour, and its push keeps its id and time.
    if (!unchanged) {
      requireRoom(userId);
      pushes.keep(userId, item, content);
    }
    return { unchanged, ...(exercises && { exercises }) };
  };

  return {
    /** Hands on what `work` gives it, one request of a person at a time. */
    run: async <Result>(
      userId: string,
      feature: keyof GarminFeatures,
      { consentToTransfer, force }: Record<string, unknown>,
      work: (send: (item: SentItem) => GarminSendResult) => Result,
    ): Promise<Result> => {
      // This is thrown outside the `try`, because the `finally` below would otherwise release the
      // lock of the request that is still running.
      if (busy.has(userId)) throw refuseSend('garmin_send_in_progress');
      busy.add(userId);
      try {
        requireConsent(userId, feature, consentToTransfer === true);
        await sleep(SENDING_MS);
        // `work` has to be synchronous. Its result is not awaited, so a promise that rejects later
        // would miss the `catch`, and the lock would be gone before it settled.
        return work((item) => sendItem(userId, item, force === true));
      } catch (failure) {
        throw toGarminRefusal(failure);
      } finally {
        busy.delete(userId);
      }
    },
  };
});
