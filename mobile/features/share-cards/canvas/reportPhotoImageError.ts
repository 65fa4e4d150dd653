import { DEFAULT_PHOTO_STYLE } from '@corvanta/shared/src/share-cards/photoStyle';
import type { VaviPhotoStyle } from '@corvanta/shared/src/share-cards/VaviDocument';
import { reporter } from '#/lib/reporting/reporter';

const QUIET_MS = 300_000;
let lastAt = -Infinity;

/** Tells of a photo that could not be drawn, at most once in five minutes: a card has several, and draws them often. */
export function reportPhotoImageError(
  presetId: string,
  slotId: string,
  uri: string,
  style: VaviPhotoStyle | undefined,
  error: unknown,
): void {
  const now = Date.now();
  if (now - lastAt < QUIET_MS) return;
  lastAt = now;
  reporter.captureMessage('Vavi photo failed to render', {
    level: 'warning',
    tags: { feature: 'create-vavi', presetId },
    extra: {
      slotId,
      uriScheme: uri.split(':')[0],
      error: String(error),
      effects: style ?? DEFAULT_PHOTO_STYLE,
    },
    fingerprint: ['aura-photo-image-error'],
  });
}
