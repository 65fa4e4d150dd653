import { randomUUID } from 'node:crypto';
import type { FitnessActivity, RouteAttempt } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/geo/polyline';
import { measureAttempt } from '@corvanta/shared/src/routes/measureAttempt';
import type { PacingSample } from '@corvanta/shared/src/routes/ghostPacing';
import type { LatLng } from '@corvanta/shared/src/geo/routeGeometry';
import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import type { ServerContext } from '../context.ts';
import { withGroundHeights } from './groundHeights.ts';
import type { RoutePoint, RouteShape } from './routeShape.ts';

export const savedRoutesSchema = `
  CREATE TABLE IF NOT EXISTS saved_routes (
    route_id TEXT PRIMARY KEY,
    creator_profile_id TEXT NOT NULL REFERENCES accounts (creator_profile_id) ON DELETE CASCADE,
    is_public INTEGER NOT NULL,
    route TEXT NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS route_attempts (
    fitness_activity_id TEXT PRIMARY KEY,
    route_id TEXT NOT NULL REFERENCES saved_routes ON DELETE CASCADE,
    creator_profile_id TEXT NOT NULL REFERENCES accounts (creator_profile_id) ON DELETE CASCADE,
    attempt TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS route_attempts_by_route ON route_attempts (route_id, creator_profile_id);`;

export interface StoredRoute
  extends
    Pick<SavedRoute, 'routeId' | 'creatorProfileId' | 'name' | 'activityType' | 'surface'>,
    Pick<SavedRoute, 'sourceType' | 'isPublic' | 'createdAt'>,
    RouteShape {
  /** Whose recording it was made from: that person's privacy zones count as well. */
  recordedBy: string | null;
  /** That recording. */
  madeFrom?: string | undefined;
}

interface StoredAttempt extends Omit<RouteAttempt, 'routeName' | 'isPersonalBest'> {
  pacing: PacingSample[];
}

/** Routes that people keep, and who has taken them. */
export function openSavedRouteRows({ database, now }: ServerContext) {
  const find = database.prepare('SELECT route FROM saved_routes WHERE route_id = ?');
  const listOpen = database.prepare(
    `SELECT route, (SELECT COUNT(*) FROM route_attempts WHERE route_id = saved_routes.route_id) AS attempts
     FROM saved_routes WHERE is_public = 1 OR creator_profile_id = ?`,
  );
  const put = database.prepare('INSERT INTO saved_routes VALUES (?, ?, ?, ?)');
  const countAttempts = database.prepare('SELECT COUNT(*) AS count FROM route_attempts WHERE route_id = ?');
  const listAttempts = database.prepare(
    'SELECT attempt FROM route_attempts WHERE route_id = ? AND creator_profile_id = ?',
  );
  const findMadeFrom = database.prepare(
    "SELECT route FROM saved_routes WHERE creator_profile_id = ? AND route ->> 'madeFrom' = ?",
  );
  const putAttempt = database.prepare('INSERT OR REPLACE INTO route_attempts VALUES (?, ?, ?, ?)');
  const removeAttempt = database.prepare('DELETE FROM route_attempts WHERE fitness_activity_id = ?');

  const toRoute = (row: Record<string, unknown>) => JSON.parse(String(row.route)) as StoredRoute;

  /** Undefined for what is not there, and for another person's private route. */
  const findOpen = (creatorProfileId: string, routeId: string) => {
    const row = find.get(routeId);
    const route = row && toRoute(row);
    return route && (route.isPublic || route.creatorProfileId === creatorProfileId) ? route : undefined;
  };

  const attemptsOf = (creatorProfileId: string, { routeId, name }: Pick<StoredRoute, 'routeId' | 'name'>) => {
    const stored = listAttempts
      .all(routeId, creatorProfileId)
      .map(({ attempt }) => JSON.parse(String(attempt)) as StoredAttempt)
      .toSorted((a, b) => Date.parse(b.startedAt) - Date.parse(a.startedAt));
    const best = findBest(stored);
    const attempts = stored.map(({ pacing: _pacing, ...attempt }): RouteAttempt => ({
      ...attempt,
      routeName: name,
      isPersonalBest: attempt.fitnessActivityId === best?.fitnessActivityId,
    }));
    return { attempts, pacing: findBest(stored.filter(({ isReversed }) => !isReversed))?.pacing ?? [] };
  };

  return {
    findOpen,
    /** The person's own route of a recording, if they have made one. */
    findMadeFrom(creatorProfileId: string, fitnessActivityId: string): StoredRoute | undefined {
      const row = findMadeFrom.get(creatorProfileId, fitnessActivityId);
      return row && toRoute(row);
    },
    attemptsOf,
    countAttempts: (routeId: string) => Number(countAttempts.get(routeId)?.count),

    listOpen: (creatorProfileId: string) =>
      listOpen
        .all(creatorProfileId)
        .map((row) => ({ route: toRoute(row), attemptCount: Number(row.attempts) })),

    /** A recorded way with its heights, as far as routes that the caller may see lead there. */
    withHeights: (creatorProfileId: string, points: readonly LatLng[]): RoutePoint[] =>
      withGroundHeights(points, listOpen.all(creatorProfileId).map(toRoute)),

    add(route: Omit<StoredRoute, 'routeId' | 'createdAt'> & { routeId?: string }): StoredRoute {
      const added = { routeId: randomUUID(), createdAt: new Date(now()).toISOString(), ...route };
      put.run(added.routeId, added.creatorProfileId, Number(added.isPublic), JSON.stringify(added));
      return added;
    },

    removeAttempt: (fitnessActivityId: string) => void removeAttempt.run(fitnessActivityId),

    /** Notes how a recording did on the route that it followed. Null for one that followed none. */
    keepAttempt(activity: FitnessActivity): RouteAttempt[] | null {
      const { creatorProfileId, fitnessActivityId, startedAt, followedRouteId, routeTrack } = activity;
      const route = followedRouteId ? findOpen(creatorProfileId, followedRouteId) : undefined;
      const measured = route && measureAttempt(decodePolyline(route.polyline), routeTrack ?? []);
      if (!route || !measured) return null;
      const { routeId } = route;
      const attempt: StoredAttempt = {
        ...measured,
        routeAttemptId: fitnessActivityId,
        routeId,
        fitnessActivityId,
        startedAt,
      };
      putAttempt.run(fitnessActivityId, routeId, creatorProfileId, JSON.stringify(attempt));
      const { attempts } = attemptsOf(creatorProfileId, route);
      return attempts.filter((each) => each.fitnessActivityId === fitnessActivityId);
    },
  };
}

const findBest = (attempts: readonly StoredAttempt[]): StoredAttempt | undefined =>
  attempts
    .filter(({ elapsedSeconds }) => elapsedSeconds !== null)
    .toSorted((a, b) => Number(a.elapsedSeconds) - Number(b.elapsedSeconds))[0];
