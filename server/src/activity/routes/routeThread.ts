import { readGpx } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { hasCalmHeights, steadyGround } from '@corvanta/shared/src/activity/geo/steadyGround';
import { GPX_CREATOR } from '@corvanta/shared/src/activity/geo/writeGpx';
import { answerThread } from '../../utils/threads/answerThread.ts';
import { thinWay } from '../ways/thinWay.ts';
import { typeOfTrack } from './typeOfTrack.ts';

await answerThread((file: string) => {
  const { type, points, distanceMeters, climbMeters } = readGpx(file);
  const way = file.includes(GPX_CREATOR) ? points : steadyGround(points, hasCalmHeights(points));
  return {
    activityType: typeOfTrack(type, points),
    distanceMeters,
    climbMeters,
    points: thinWay(
      way.map(({ latitude, longitude, altitude }) => ({ lat: latitude, lng: longitude, altitude })),
    ),
  };
});
