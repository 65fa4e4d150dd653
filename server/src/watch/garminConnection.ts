/*
 * Serves the routes by which a signed-in person connects a watch's service, reads its status, sets
 * the AI consent, disconnects, or has the data deleted. Each handler takes the user id from the
 * request and then reads or changes what the connection and push stores hold. Connecting happens
 * in two stages: the route only hands out the address of a consent page, and the connection is
 * written later, in the callback given to that page. The watch's activities are fetched right
 * after.
 */
import type { IncomingHttpHeaders } from 'node:http';
import type { GarminAiConsent, GarminDeletion, GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import { authenticate } from '../account/authenticate.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readChoice, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openConnections } from '../health/wearables/connections.ts';
import { openConsentPage } from './consentPage.ts';
import { openPushes } from './pushes.ts';
import { openWatchActivities } from './watchActivities.ts';

/** Connecting a watch's service, leaving it, and having everything deleted that came from it. */
export const garminConnection: ServerModule = {
  routes: (api, context) => {
    const connections = openConnections(context);
    const activities = openActivityRows(context);
    const pushes = openPushes(context);
    const watch = openWatchActivities(context);
    // The order matters: `fetch` looks up when the person was connected and returns at once if it
    // finds nothing, so `connect` has to come first.
    const consent = openConsentPage(api, (userId, features) => {
      connections.connect(userId, features);
      watch.fetch(userId);
    });

    serve(api, 'getGarminStatus', (request) => {
      const { userId } = authenticate(request);
      const choices = connections.readChoices(userId);
      const connected = connections.findConnectedAt(userId) !== null;
      // `connectionStatus` is null both for someone connected and for someone who never was;
      // `connected` tells the two apart. Pushes are listed only while the connection stands.
      return answer({
        connected,
        connectionStatus: !connected && connections.wasConnected(userId) ? 'DISCONNECTED' : null,
        features: choices.features,
        transferConsentAt: choices.transferConsentAt,
        aiConsent: { granted: choices.hasAiConsent },
        pushes: connected ? pushes.list(userId) : [],
        attempt: consent.findState(userId),
        deletionPending: connections.isDeleting(userId),
      } satisfies GarminStatus);
    });

    serve(api, 'connectWearable', (request) => {
      const { userId } = authenticate(request);
      readChoice(readRecord(request.body), 'providerId', [GARMIN_PROVIDER_ID]);
      // The app version and a pending deletion are both checked before `consent.ask`, so a refused
      // call starts no new attempt. A request without the version header passes; one with it must
      // list the provider id among its comma-separated capabilities. A missing capabilities header
      // turns into the text "undefined" and is refused.
      if (isTooOld(request.headers)) {
        throw new Refusal(426, 'This version of the app is too old for this.', 'app_too_old');
      }
      if (connections.isDeleting(userId)) {
        throw new Refusal(409, 'Your data is still being deleted.', 'deletion_pending');
      }
      const origin = `${request.protocol}://${request.host}`;
      return answer({ url: `${origin}${api.prefix}${consent.ask(userId)}` });
    });

    serve(api, 'disconnectWearable', (request) => {
      const { userId } = authenticate(request);
      readChoice(readRecord(request.params), 'providerId', [GARMIN_PROVIDER_ID]);
      connections.disconnect(userId);
      return answer();
    });

    serve(api, 'getGarminAiConsent', (request) => {
      const { userId } = authenticate(request);
      return answer({ granted: connections.readChoices(userId).hasAiConsent } satisfies GarminAiConsent);
    });

    serve(api, 'setGarminAiConsent', (request) => {
      const { userId } = authenticate(request);
      // Just the literal `true` grants it. A missing value or the text "true" is stored as a
      // refusal.
      const granted = readRecord(request.body).granted === true;
      connections.choose(userId, { hasAiConsent: granted });
      return answer({ granted } satisfies GarminAiConsent);
    });

    serve(api, 'deleteGarminData', (request) => {
      const { userId } = authenticate(request);
      // One transaction holds all the steps, so that a failure halfway does not leave someone
      // disconnected with half of the data gone. The activities are removed while the answer is
      // being built, which is still inside it.
      return inTransaction(context, () => {
        connections.disconnect(userId);
        pushes.removeAll(userId);
        connections.beginDeletion(userId);
        return answer({
          deletedActivities: activities.removeFrom(userId, 'GARMIN'),
          platformDataDeleted: false,
          disconnected: true,
          platformPurgePending: true,
        } satisfies GarminDeletion);
      });
    });
  },
};

/** Versions of the app that can deal with a watch say so. */
const isTooOld = (headers: IncomingHttpHeaders) =>
  headers['x-app-version'] !== undefined &&
  !String(headers['x-client-capabilities']).split(',').includes(GARMIN_PROVIDER_ID);
