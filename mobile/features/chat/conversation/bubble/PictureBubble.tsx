import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { Image } from '#/components/image/Image';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChatMessage } from '../../store/ChatState';
import { BubbleTime } from './BubbleTime';
import { type BubbleContentProps, MEDIA_WIDTH } from './bubbleProps';

const SHAPES = { widest: 0.6, tallest: 1.35 };

/** The picture on this device while it is on its way, and afterwards: it doesn't flicker. */
export const pictureUriOf = ({ imageUri, imageMedia }: ChatMessage) =>
  imageUri ?? getMediaAssetImageUrl(imageMedia, MEDIA_WIDTH * 3);

export function PictureBubble(props: BubbleContentProps) {
  const { message } = props;
  const { surface, textOnImage, overlay } = useThemeColors();
  const veil = colorWithOpacity(overlay, 0.5);
  const { t } = useLocalization();
  const { imageMedia, imageWidth, imageHeight } = message;
  const width = imageMedia?.width ?? imageWidth;
  const height = imageMedia?.height ?? imageHeight;
  const shape = width && height ? height / width : 1;
  const ratio = Math.min(SHAPES.tallest, Math.max(SHAPES.widest, shape));
  return (
    <View style={{ width: MEDIA_WIDTH, height: Math.round(MEDIA_WIDTH * ratio), backgroundColor: surface }}>
      <Image
        source={pictureUriOf(message)}
        placeholder={imageMedia?.thumbHash ? { thumbhash: imageMedia.thumbHash } : null}
        accessibilityLabel={t('Photo')}
        contentFit="cover"
        transition={message.imageUri ? 0 : 150}
        style={StyleSheet.absoluteFill}
      />
      {message.status === 'sending' && (
        <View style={[styles.wait, { backgroundColor: veil }]}>
          <ActivityIndicator accessibilityLabel={t('Sending')} color={textOnImage} />
        </View>
      )}
      <View style={[styles.time, { backgroundColor: veil }]}>
        <BubbleTime {...props} accent={textOnImage} color={textOnImage} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wait: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 44,
    height: 44,
    margin: -22,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  time: {
    position: 'absolute',
    right: spacing.sm,
    bottom: spacing.sm,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 10,
  },
});
