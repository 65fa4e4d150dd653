import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What makes the position better. */
export function GpsHelpSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('GPS signal')}>
      <View style={styles.texts}>
        <Text variant="bodyLarge">
          {t('The better your phone knows where you are, the truer your distance and pace.')}
        </Text>
        <Text color="textSecondary">
          {t('Step out from under roofs and trees, and wait a moment before you start.')}
        </Text>
        <Text color="textSecondary">
          {t('Carry the phone on your arm or in an upper pocket, and leave battery saving off.')}
        </Text>
        <Text color="textSecondary">
          {t('In a tunnel the recording goes on. The way through is added when the signal is back.')}
        </Text>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ texts: { gap: spacing.md, padding: spacing.lg } });
