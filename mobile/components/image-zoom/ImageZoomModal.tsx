import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useStatusBarText } from '../header/useStatusBarText';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { Icon, type IconName } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { PagerPane } from './PagerPane';
import { usePicturePager } from './usePicturePager';
import { ZoomableImage, type ZoomImage } from './ZoomableImage';

interface ImageZoomModalProps {
  image: ZoomImage | null;
  /** Further pictures to turn to; `image` is one of them. */
  images?: readonly ZoomImage[] | undefined;
  visible: boolean;
  onClose: () => void;
}

/** A picture over the whole screen, to look at closely. */
export function ImageZoomModal({ image, images, visible, onClose }: ImageZoomModalProps) {
  if (!visible || !image) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <GestureHandlerRootView style={styles.window}>
        <Pictures image={image} images={images ?? [image]} onClose={onClose} />
      </GestureHandlerRootView>
    </Modal>
  );
}

interface PicturesProps {
  image: ZoomImage;
  images: readonly ZoomImage[];
  onClose: () => void;
}

function Pictures({ image, images, onClose }: PicturesProps) {
  const { t } = useLocalization();
  useStatusBarText('light');
  const { top, bottom } = useSafeAreaInsets();
  const first = images.findIndex(({ uri }) => uri === image.uri);
  const pager = usePicturePager(images.length, Math.max(0, first));
  const { index, indexSV, pagerX, widthSV } = pager;
  return (
    <>
      {images.map((picture, paneIndex) => (
        <PagerPane key={picture.uri} {...{ paneIndex, indexSV, pagerX, widthSV }}>
          {Math.abs(paneIndex - index) <= 1 && <ZoomableImage image={picture} pager={pager} />}
        </PagerPane>
      ))}
      <View style={[styles.close, { top: top + 12 }]}>
        <RoundButton icon="close" label={t('Close')} onPress={onClose} />
      </View>
      {images.length > 1 && (
        <View style={[styles.turns, { bottom: bottom + 16 }]}>
          <RoundButton
            icon="chevron-back"
            label={t('Previous picture')}
            disabled={index === 0}
            onPress={() => pager.turn(-1)}
          />
          <Text variant="label" color="#fff">
            {index + 1} / {images.length}
          </Text>
          <RoundButton
            icon="chevron-forward"
            label={t('Next picture')}
            disabled={index === images.length - 1}
            onPress={() => pager.turn(1)}
          />
        </View>
      )}
    </>
  );
}

interface RoundButtonProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

const RoundButton = ({ icon, label, disabled = false, onPress }: RoundButtonProps) => (
  <IconHitboxButton
    accessibilityLabel={label}
    accessibilityState={{ disabled }}
    disabled={disabled}
    onPress={onPress}
    hitSlop={6}
    style={[styles.button, disabled && styles.disabled]}
  >
    <Icon name={icon} size={22} color="#fff" />
  </IconHitboxButton>
);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: 'rgba(0,0,0,0.94)' },
  close: { position: 'absolute', right: 16 },
  turns: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
  },
  button: { width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.16)' },
  disabled: { opacity: 0.35 },
});
