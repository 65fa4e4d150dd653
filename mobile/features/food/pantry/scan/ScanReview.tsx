import type { MergedScan, ReviewItem } from '@corvanta/shared/src/food/meals/mergeScanResults';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ReviewItemRow } from './ReviewItemRow';

interface ScanReviewProps {
  scan: MergedScan;
  items: readonly ReviewItem[];
  onChange: (item: ReviewItem, change: Partial<ReviewItem>) => void;
}

/** What the photos show, to be checked. */
export function ScanReview({ scan, items, onChange }: ScanReviewProps) {
  const { t } = useLocalization();
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <Text variant="h3">{t(scan.title)}</Text>
      {scan.description && <Text color="textSecondary">{t(scan.description)}</Text>}
      {scan.warnings.map((warning) => (
        <View key={t(warning)} style={styles.warning}>
          <Icon name="information-circle-outline" size={18} color="textSecondary" />
          <Text variant="bodySmall" color="textSecondary" style={styles.text}>
            {t(warning)}
          </Text>
        </View>
      ))}
      <View style={styles.items}>
        {items.map((item) => (
          <ReviewItemRow key={item.name} item={item} onChange={(change) => onChange(item, change)} />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  page: { ...pageColumn, paddingBottom: spacing.xl, gap: spacing.sm },
  warning: { flexDirection: 'row', gap: spacing.sm },
  text: { flex: 1 },
  items: { gap: spacing.sm, paddingTop: spacing.sm },
});
