import { bytesToBase64 } from '@corvanta/shared/src/utils/bytesToBase64';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { createTries } from '#/lib/client/createTries';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { captureAsPng } from '#/platform/capture/captureAsPng';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';
import { readUriAsBase64 } from './readUriAsBase64';
import {
  errorMessage,
  generateVaviMagicImages,
  isActivityStillSaving,
  isGarminAiConsentRequired,
  type MagicImage,
  type MagicSubject,
} from './vaviMagic';

export type MagicPhase = { at: 'setup' | 'generating' } | { at: 'choose'; images: readonly MagicImage[] };

/** The photo travels within the request, so it is no larger than the pictures that come back. */
const PHOTO = { longestEdge: 1440, quality: 0.85 };
const WAY_WIDTH = 800;

/** Asks the server for pictures. What comes back after the person has left is dropped. */
export function useMagicImages(subject: MagicSubject, showAlert: (alert: AlertInfo) => void) {
  const { t } = useLocalization();
  const [phase, setPhase] = useState<MagicPhase>({ at: 'setup' });
  const [needsConsent, setNeedsConsent] = useState(false);
  const [tries] = useState(createTries);
  const attempt = useRef(0);
  useEffect(
    () => () => {
      attempt.current += 1;
    },
    [],
  );

  const stop = () => {
    attempt.current += 1;
    setPhase({ at: 'setup' });
  };

  const generate = async (photoUri: string | null, way: RefObject<HostInstance | null>) => {
    if (!photoUri) return;
    attempt.current += 1;
    const own = attempt.current;
    setNeedsConsent(false);
    setPhase({ at: 'generating' });
    const routeImage = way.current && (await captureAsPng(way, { width: WAY_WIDTH }).catch(() => null));
    if (own !== attempt.current) return;
    try {
      const { uri } = await saveAsJpeg(photoUri, PHOTO);
      const request = {
        ...subject,
        photoBase64: await readUriAsBase64(uri),
        routeImageBase64: routeImage && bytesToBase64(routeImage),
      };
      const images = await tries.run((once) => generateVaviMagicImages(request, once));
      if (own !== attempt.current) return;
      if (images.length === 0) throw new Error(t('No images came back. Please try again.'));
      haptics.success();
      setPhase({ at: 'choose', images });
    } catch (failure) {
      if (own === attempt.current) fail(failure);
    }
  };

  const fail = (failure: unknown) => {
    setPhase({ at: 'setup' });
    if (isGarminAiConsentRequired(failure)) {
      haptics.warning();
      setNeedsConsent(true);
      return;
    }
    showAlert({
      title: t('Vidid Urud'),
      description: isActivityStillSaving(failure)
        ? t('This activity is still saving. Give it a moment to finish uploading, then try Vidid Urud again.')
        : errorMessage(failure, t('No images came back. Please try again.')),
    });
  };

  return { phase, needsConsent, generate, stop };
}
