/*
 * Turns a photo into a set of bodies and keeps the state of that wish in the shared store, so that
 * it outlives the sheet. `generate` sends the app's own front and back figures with the photo and
 * stores what comes back. If the request breaks off, it follows the server's work through
 * `watchBackgroundMuscleMapGeneration` before it reports failure. `bodyRequests.areOut` keeps the
 * effect from following the same wish meanwhile.
 */
import { FRAME_HEIGHT } from '@corvanta/shared/src/body/muscles/bodyFrame';
import { useEffect, useState } from 'react';
import { getDefaultBodyPicture } from '#/components/body-map/defaultBodyViews';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { haptics } from '#/lib/haptics/haptics';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { findShippedFile } from '#/platform/files/readShippedFile';
import { readBase64 } from '#/platform/files/readFile';
import type { PickedImage } from '#/platform/images/pickedImage';
import { saveAsPng } from '#/platform/images/saveAsPng';
import { requestBodies, toPhotoDataUri } from './figureRequests';
import {
  getMuscleDiagramPersonalizationSnapshot,
  markVisit,
  personalizationStore,
  updateMuscleDiagramPersonalization,
} from './personalizationStore';
import {
  bodyRequests,
  followEarlierGeneration,
  watchBackgroundMuscleMapGeneration,
} from './personalizationSync';

type PhotoCheck = 'ok' | 'small' | 'wide';

const LEAST_EDGE = 320;
const USUAL_COUNT = 5;

/** Whether somebody could be seen on it from head to toe. */
function checkPhoto({ width, height }: PickedImage): PhotoCheck {
  // Width is judged first, so 800 × 300 is 'wide' and not 'small'. Upright, 300 × 600 is 'small'
  // and 320 × 640 passes.
  if (width > height) return 'wide';
  return Math.min(width, height) < LEAST_EDGE ? 'small' : 'ok';
}

interface BodyMaker {
  onMade: () => void;
  onFailed: () => void;
}

/** Has bodies made from a photo of the person. They arrive also when the sheet was closed or the request broke off. */
export function useBodyMaker({ onMade, onFailed }: BodyMaker) {
  const isFeminine = useIsFeminineDiagram();
  const [photo, setPhoto] = useState<PickedImage | null>(null);
  const [isSending, setSending] = useState(false);
  const { generationPendingSince } = useExternalStore(personalizationStore);
  const check = photo && checkPhoto(photo);

  const isWaiting = generationPendingSince !== null;
  useEffect(() => {
    // Picks up a wish left from before, when the sheet opens or one appears.
    if (isWaiting) followEarlierGeneration();
  }, [isWaiting]);

  const generate = async (count = USUAL_COUNT) => {
    if (!photo || check !== 'ok' || isSending || isWaiting) return;
    const isSameVisit = markVisit();
    setSending(true);
    const capture = async (side: 'front' | 'back') =>
      readBase64(
        await saveAsPng(await findShippedFile(getDefaultBodyPicture(isFeminine, side)), FRAME_HEIGHT),
      );
    try {
      const [front, back, personPhotoBase64] = await Promise.all([
        capture('front'),
        capture('back'),
        toPhotoDataUri(photo.uri),
      ]);
      // Must be set before the wish is stored, since storing it wakes the effect above.
      bodyRequests.areOut = true;
      updateMuscleDiagramPersonalization({ generationPendingSince: Date.now() });
      const made = await requestBodies({ diagrams: { front, back }, personPhotoBase64, count }).finally(
        () => {
          bodyRequests.areOut = false;
        },
      );
      if (!isSameVisit()) return;
      updateMuscleDiagramPersonalization({
        ...made,
        lastGeneratedAt: Date.now(),
        generationPendingSince: null,
      });
      haptics.success();
      onMade();
    } catch (error) {
      if (!isSameVisit()) return;
      console.warn('[muscle-diagram] body generation failed:', error);
      // If the failure came before the wish was stored, nothing is pending. The watch would then
      // answer 'completed', and `onMade` would run without any bodies.
      const isPending = getMuscleDiagramPersonalizationSnapshot().generationPendingSince !== null;
      const isMade = isPending && (await watchBackgroundMuscleMapGeneration()) === 'completed';
      if (!isSameVisit()) return;
      if (isMade) {
        haptics.success();
        onMade();
      } else onFailed();
    } finally {
      // Runs after the early returns as well, so the button is freed even when the person has
      // changed.
      setSending(false);
    }
  };
  return { photo, setPhoto, check, generate, isGenerating: isSending || isWaiting };
}
