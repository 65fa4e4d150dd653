import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface VideoFallbackProps {
  style?: StyleProp<ViewStyle>;
  showLabel?: boolean | undefined;
}

/** Stands in for a video that cannot be shown. */
export function VideoFallback({ style, showLabel = true }: VideoFallbackProps) {
  const { t } = useLocalization();
  return (
    <View style={[styles.panel, style]}>
      <Icon name="videocam-off-outline" size={32} color="textTertiary" />
      {showLabel && (
        <Text color="textTertiary" style={styles.label}>
          {t('Video unavailable')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: '#000000', alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: spacing.sm },
});
