import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type PhotoScan, photoScans } from '../photoScans';
import { readAgain } from '../readPhotos';
import { ScanGlyph } from '../ScanGlyph';

export function TrayScanRow({ scan }: { scan: PhotoScan }) {
  const { t } = useLocalization();
  const hasFailed = scan.status === 'failed';
  return (
    <View style={styles.row}>
      <ScanGlyph scan={scan} size={40} />
      <Text variant="bodyLarge" style={styles.text}>
        {hasFailed ? t("This photo couldn't be read") : t('Reading your photo…')}
      </Text>
      {hasFailed && (
        <IconHitboxButton accessibilityLabel={t('Try again')} onPress={() => void readAgain(scan)}>
          <Icon name="refresh" size={20} color="text" />
        </IconHitboxButton>
      )}
      <IconHitboxButton accessibilityLabel={t('Remove photo')} onPress={() => photoScans.remove(scan)}>
        <Icon name="close" size={20} color="textSecondary" />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60 },
  text: { flex: 1 },
});
