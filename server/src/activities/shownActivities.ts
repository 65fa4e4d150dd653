import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { openAccess } from '../access/access.ts';
import type { ServerContext } from '../context.ts';
import { hideZones } from '@corvanta/shared/src/routes/outsideZones';
import { openZoneRows } from '../privacy-zones/zoneRows.ts';
import { oncePerServer } from '../oncePerServer.ts';

/** What others get of an activity, without what only its owner knows and without their privacy zones. */
export const openShownActivities = oncePerServer((context: ServerContext) => {
  const access = openAccess(context);
  const zones = openZoneRows(context);

  return (callerId: string, activity: FitnessActivity): FitnessActivity => {
    const { creatorProfileId } = activity;
    if (access.may(callerId, 'read', { subject: 'activities', creatorProfileId })) return activity;
    const { privateRpe: _rpe, privateMoments: _moments, ...open } = activity;
    // A route that was followed may be private, its name included.
    const { followedRouteId: _route, routeAttempts: _attempts, ...shown } = open;
    return hideZones(shown, zones.listAgainst(callerId, creatorProfileId));
  };
});
