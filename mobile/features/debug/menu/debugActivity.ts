import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';

const SECONDS = 1980;

/** Around a park and along a river, as an encoded polyline. */
const ROUTE =
  'wtb`Hkacs@_De@}CVyCnAmC|B_C~CqBtDcBbEyAjEqAnEeAvE}@~Em@dF_@lFMpFFpFXhFj@`Fx@pEdAbEhAvDnAlDrAdDtA|C|AvCdBnClB|BtBhB~BnAdCp@fCThCGfC[fCo@fC{@hCgAjCwAjCgBjCcCdCaDtBeEzAgF|@eGVwGQ{Gw@mGwAuFmBqEwBmDwBoCiB{B{AuBiAaC}@uCy@qD}@gEiAsE{AqEsB}DgCuCuCaB';

/** A run that ends now, for the share-card studio. It is stored nowhere. */
export const createDebugActivity = (
  now: number,
): FitnessActivity & { totalEnergyKcal: number; steps: number } => ({
  fitnessActivityId: 'debug-activity',
  externalId: 'debug-activity',
  creatorProfileId: 'debug',
  activityType: 'RUN',
  source: 'MANUAL',
  title: 'Morning Run',
  startedAt: new Date(now - SECONDS * 1000).toISOString(),
  endedAt: new Date(now).toISOString(),
  durationSeconds: SECONDS,
  distanceMeters: 5230,
  activeEnergyKcal: 412,
  totalEnergyKcal: 498,
  averageHeartRate: 152,
  steps: 6120,
  elevationGainMeters: 84,
  routePolyline: ROUTE,
  showInFeed: true,
});
