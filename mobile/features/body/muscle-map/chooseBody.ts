import { encodePng } from '@corvanta/shared/src/media/png';
import { type BodySide, getMuscleDiagramReferenceAnatomy } from '@corvanta/shared/src/body/muscles/bodyFrame';
import { fitMuscleDiagramCutout } from '@corvanta/shared/src/body/muscles/fitting/fitMuscleDiagramCutout';
import { getDefaultMuscleDiagramViews } from '#/components/body-map/defaultBodyViews';
import { createPauses } from '#/lib/turns/createPauses';
import { deleteBodyPicture, keepBodyPicture, readBodyPixels } from './bodyFiles';
import { removeBackgroundViaApi } from './figureRequests';
import type { MuscleDiagramBodyChoice, MuscleDiagramPersonalization } from './personalization';
import {
  getMuscleDiagramPersonalizationSnapshot,
  markVisit,
  updateMuscleDiagramPersonalization,
} from './personalizationStore';
import { pushMuscleDiagramViewToServer } from './personalizationSync';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const SIDES: readonly BodySide[] = ['front', 'back'];

/** Cuts the chosen bodies out, fits the muscles onto them, and shows them on all maps. False when that failed. */
export async function chooseBody(
  chosen: Readonly<Record<BodySide, MuscleDiagramBodyChoice>>,
  isFeminine: boolean,
): Promise<boolean> {
  const isSameVisit = markVisit();
  const before = getMuscleDiagramPersonalizationSnapshot();
  const patch: Partial<MuscleDiagramPersonalization> = {};
  for (const side of SIDES) {
    const { id, uri, cutoutUri } = chosen[side];
    const cutout = cutoutUri ?? (await removeBackgroundViaApi(uri));
    const referenceOutline = getDefaultMuscleDiagramViews(isFeminine)[side]?.outline;
    if (!cutout || !referenceOutline) return forget(patch);
    const pause = createPauses();
    const fitted = await fitMuscleDiagramCutout({
      cutout: await readBodyPixels(cutout),
      referenceOutline,
      reference: getMuscleDiagramReferenceAnatomy(side, isFeminine),
      pause,
    });
    if (!fitted || !isSameVisit()) return forget(patch);
    const picture = await encodePng(fitted.picture, pause);
    if (!isSameVisit()) return forget(patch);
    const imageUri = await keepBodyPicture(side, picture);
    Object.assign(patch, {
      [`${side}ImageUri`]: imageUri,
      [`${side}Outline`]: fitted.outline,
      [`${side}MuscleWarp`]: { ...fitted.muscleWarp, isFeminine },
      [`${side}NeckYMap`]: fitted.neckYMap,
      [`${side}ChoiceId`]: id,
      [`${side}PushPending`]: true,
      ...(side === 'front' && { frontEyeLine: fitted.eyeLine }),
    });
    if (!isSameVisit()) return forget(patch);
  }
  updateMuscleDiagramPersonalization(patch);
  for (const side of SIDES) {
    const imageUri = patch[`${side}ImageUri`];
    if (imageUri) void pushMuscleDiagramViewToServer(side, imageUri);
    void deleteBodyPicture(before[`${side}ImageUri`]).catch(reportUnexpected);
  }
  return true;
}

/** Deletes pictures that nobody is going to see. */
async function forget(patch: Partial<MuscleDiagramPersonalization>): Promise<false> {
  for (const side of SIDES) await deleteBodyPicture(patch[`${side}ImageUri`]).catch(reportUnexpected);
  return false;
}
