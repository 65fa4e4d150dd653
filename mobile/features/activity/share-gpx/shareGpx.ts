import { getFitnessActivityGpx } from '@corvanta/shared/src/api/client/getFitnessActivityGpx.generated';
import { getRouteGpx } from '@corvanta/shared/src/api/client/getRouteGpx.generated';
import { gpxFileName } from '@corvanta/shared/src/activity/geo/gpxFileName';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { shareFile, type SharedFile } from '#/platform/share/share';

type GpxSource = { kind: 'route'; routeId: string } | { kind: 'activity'; fitnessActivityId: string };

const AS_TEXT = { responseType: 'text' } as const;

/** Hands a way to another app. An export of the same name replaces the last one. */
export async function shareGpx(source: GpxSource, name: string, dialogTitle: string): Promise<SharedFile> {
  const gpx: unknown = await (source.kind === 'route'
    ? getRouteGpx(source.routeId, AS_TEXT)
    : getFitnessActivityGpx(source.fitnessActivityId, AS_TEXT));
  if (typeof gpx !== 'string' || !gpx.includes('<gpx')) throw new Error('GPX export was empty');
  const fileName = gpxFileName(name, source.kind);
  const uri = await (await openDeviceFolder('exports')).write(fileName, gpx);
  return shareFile({ uri, name: fileName, type: 'application/gpx+xml' }, dialogTitle);
}
