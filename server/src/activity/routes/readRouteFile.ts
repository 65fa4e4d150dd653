import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import { isGpx, MOST_GPX_BYTES } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { Refusal } from '../../api/refusal.ts';
import { readInThread } from '../../utils/threads/inThread.ts';
import type { RoutePoint } from '../ways/routeShape.ts';

const ROUTES = new URL('./routeThread.ts', import.meta.url);

interface RouteFile {
  activityType: FitnessActivityTypeEnum;
  points: RoutePoint[];
  /** These two are null where the file doesn't tell them. */
  distanceMeters: number | null;
  climbMeters: number | null;
}

const refuse = (message: string) => new Refusal(400, message, 'bad_gpx');

/** Files come from strangers: what no GPX file needs is not even looked at. */
export async function readRouteFile(userId: string, gpx: unknown): Promise<RouteFile> {
  if (typeof gpx !== 'string' || !isGpx(gpx)) throw refuse('This is not a GPX file.');
  if (gpx.length > MOST_GPX_BYTES) throw refuse('This file is too large. A GPX file may have 5 MB.');
  if (/<!(doctype|entity)/i.test(gpx)) {
    throw refuse('This file has a document type, which GPX files do not need. Export it again without one.');
  }
  return readInThread<RouteFile>(userId, ROUTES, gpx);
}
