import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '#/components/image/Image';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { useLinkPicture } from './useLinkPicture';

interface LinkPictureFieldProps {
  picture: ReturnType<typeof useLinkPicture>;
  style: StyleProp<ViewStyle>;
}

/** Shows a link's picture, and changes or removes it. */
export function LinkPictureField({ picture, style }: LinkPictureFieldProps) {
  const { t } = useLocalization();
  const { surface, background } = useThemeColors();
  return (
    <View>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Choose a picture')}
        onPress={() => void picture.pick()}
        style={[styles.picture, { backgroundColor: surface }, style]}
      >
        {picture.uri ? (
          <Image source={picture.uri} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="image-outline" size={24} color="textSecondary" />
        )}
        {picture.isSending && <ActivityIndicator accessibilityLabel={t('Sending')} color="#ffffff" />}
      </PressableScale>
      {picture.uri && (
        <IconHitboxButton
          accessibilityLabel={t('Remove the picture')}
          onPress={() => picture.remove()}
          style={[styles.remove, { backgroundColor: background }]}
        >
          <Icon name="close" size={16} color="textSecondary" />
        </IconHitboxButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  remove: { position: 'absolute', top: -4, right: -4, width: 26, height: 26, borderRadius: 13 },
});
