import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { borderRadius, spacing } from '#/components/type/tokens';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { saveToPhotoLibrary } from '#/platform/images/photoLibrary';
import { shareFile } from '#/platform/share/share';
import { drawIcon } from '../chrome/drawIcon';
import { StudioToolButton } from '../chrome/StudioToolButton';
import { type CardFile, fetchCardFile, removeCardFile } from '../files/cardFiles';
import type { PictureSize } from './MagicPhoto';
import type { MagicImage } from './vaviMagic';

interface MagicPictureProps {
  image: MagicImage;
  size: PictureSize;
  /** Shows the picture with the workout or activity. */
  onAdd: (file: CardFile) => Promise<void>;
  /** Called when it was saved, shared or added. */
  onKept: () => void;
}

type Mark = 'saved' | 'added';

/** A finished picture, with what can be done with it. Its marks say what has been done. */
export function MagicPicture({ image: { imageUrl }, size, onAdd, onKept }: MagicPictureProps) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const [marks, setMarks] = useState<readonly Mark[]>([]);
  /** Fetched once, and gone when the page is left. */
  const file = useRef<CardFile | null>(null);
  useEffect(
    () => () => {
      if (file.current) removeCardFile(file.current);
    },
    [],
  );

  const run = (task: (fetched: CardFile) => Promise<Mark | null>) =>
    void guard(async () => {
      try {
        const mark = await task((file.current ??= await fetchCardFile(imageUrl)));
        onKept();
        if (!mark) return;
        haptics.success();
        setMarks((current) => [...current, mark]);
      } catch (failure) {
        haptics.error();
        toast.error(getErrorMessage(failure, t('That didn’t work. Please try again.')));
      }
    });
  const [isSaved, isAdded] = [marks.includes('saved'), marks.includes('added')];
  return (
    <View style={styles.page}>
      <Image
        source={{ uri: imageUrl }}
        accessibilityLabel={t('Finished picture')}
        contentFit="cover"
        style={[styles.picture, { width: size.width, height: size.width * size.shape }]}
      />
      <View style={styles.actions}>
        <StudioToolButton
          label={isSaved ? t('Saved') : t('Save')}
          marked={isSaved}
          disabled={isBusy}
          renderIcon={drawIcon('download-outline')}
          onPress={() =>
            run(async (fetched) => {
              if (await saveToPhotoLibrary(fetched)) return 'saved';
              throw new Error(t('Allow photo access in Settings to save your card.'));
            })
          }
        />
        <StudioToolButton
          label={t('Share')}
          disabled={isBusy}
          renderIcon={drawIcon('share-outline')}
          onPress={() =>
            run(async (fetched) => {
              await shareFile(fetched, t('Share your card'));
              return null;
            })
          }
        />
        <StudioToolButton
          label={isAdded ? t('Added') : t('Add')}
          marked={isAdded}
          disabled={isBusy || isAdded}
          renderIcon={drawIcon('add-circle-outline')}
          onPress={() =>
            run(async (fetched) => {
              await onAdd(fetched);
              return 'added';
            })
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.md, alignItems: 'center' },
  picture: { borderRadius: borderRadius['2xl'] },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: spacing.md },
});
