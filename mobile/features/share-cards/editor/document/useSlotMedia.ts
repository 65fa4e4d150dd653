import { COLLAGE_MAX_PHOTOS } from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import type { SlotMedia } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import { type PreparedMedia, prepareMedia } from './prepareMedia';

/** Lets people pick photos and a clip for the card, and says what could not be taken. */
export function useSlotMedia() {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const { showAlert, alertProps } = useAlertDialog();

  /** Resolves to nothing while another pick is under way. A cancelled one gives no media. */
  const pick = (limit = 1): Promise<PreparedMedia[] | undefined> =>
    guard(async () => {
      const picked = await pickImages({ limit: Math.min(limit, COLLAGE_MAX_PHOTOS), withVideos: true });
      const media = await prepareMedia(picked);
      const missing = picked.length - media.length;
      if (missing > 0) {
        showAlert({
          title: t('Not every photo could be read'),
          description:
            missing === 1
              ? t('One photo was left out. Try another one.')
              : t('{count} photos were left out. Try others.', { count: missing }),
        });
      } else if (media.filter(({ isVideo }) => isVideo).length > 1) {
        showAlert({
          title: t('One clip per Vavi'),
          description: t('We kept the first video. Photos can fill the other slots.'),
        });
      }
      return media;
    });
  return { pick, alertProps };
}

/** The first of what was picked goes into the first slot. */
export const intoSlots = (media: readonly PreparedMedia[], slotIds: readonly string[]): SlotMedia[] =>
  media.flatMap((one, index) => {
    const slotId = slotIds[index];
    return slotId === undefined ? [] : [{ ...one, slotId }];
  });
