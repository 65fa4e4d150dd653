import { getFitnessActivityGpx } from '@corvanta/shared/src/api/client/getFitnessActivityGpx.generated';
import { gpxFileName } from '@corvanta/shared/src/geo/gpxFileName';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { shareFile, type SharedFile } from '#/platform/share/share';

/** Hands an activity's way to another app. An export of the same name replaces the last one. */
export async function shareActivityGpx(
  fitnessActivityId: string,
  name: string,
  dialogTitle: string,
): Promise<SharedFile> {
  const gpx = await getFitnessActivityGpx(fitnessActivityId, { responseType: 'text' });
  if (typeof gpx !== 'string' || !gpx.includes('<gpx')) throw new Error('GPX export was empty');
  const fileName = gpxFileName(name, 'activity');
  const uri = await (await openDeviceFolder('exports')).write(fileName, gpx);
  return shareFile({ uri, name: fileName, type: 'application/gpx+xml' }, dialogTitle);
}
