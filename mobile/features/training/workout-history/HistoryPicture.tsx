/*
 * Shows a small square photo from a list of media, or nothing if the list holds no photo. With
 * onOpen the picture becomes a button; without it, it is plain content.
 */
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo } from '@corvanta/shared/src/media/storyMedia';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';

/**
 * The side of the square in layout points. The image is requested with twice that, 112, to stay
 * sharp on dense screens.
 */
const SIZE = 56;

interface HistoryPictureProps {
  media: readonly MediaAsset[];
  /** Shows all photos and videos. */
  onOpen?: (() => void) | undefined;
}

/** The first photo of something in the history. */
export function HistoryPicture({ media, onOpen }: HistoryPictureProps) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  // Videos are passed over wherever they stand: [video, photo] gives the photo, and a list of
  // videos alone gives null.
  const photo = media.find((asset) => !isStoryVideo(asset));
  if (!photo) return null;
  const picture = (
    <Image
      source={getMediaAssetImageUrl(photo, SIZE * 2)}
      contentFit="cover"
      contentPosition={PEOPLE_FIRST}
      style={[styles.picture, { borderRadius: radii.md }]}
    />
  );
  // No press handler and no button role here, so screen readers do not offer an action that does
  // not exist.
  if (!onOpen) return <View>{picture}</View>;
  return (
    <PressableScale accessibilityRole="button" accessibilityLabel={t('View photos')} onPress={onOpen}>
      {picture}
    </PressableScale>
  );
}

const styles = StyleSheet.create({ picture: { width: SIZE, height: SIZE } });
