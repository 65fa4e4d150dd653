import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SessionMetaChipsProps {
  location?: string | null | undefined;
  sessionType?: string | null | undefined;
}

/** Where a session took place, and of what kind it was. */
export function SessionMetaChips({ location, sessionType }: SessionMetaChipsProps) {
  const { t } = useLocalization();
  const items = [
    { caption: t('Location'), value: location?.trim() },
    { caption: t('Session Type'), value: sessionType?.trim() },
  ].flatMap(({ caption, value }) => (value ? { caption, value } : []));
  if (items.length === 0) return null;
  return (
    <View style={styles.row}>
      {items.map(({ caption, value }) => (
        <View key={caption} style={[styles.item, items.length > 1 && styles.half]}>
          <Text variant="caption" color="textSecondary" align="center">
            {caption}
          </Text>
          <Chip active label={value} accessibilityRole="text" accessibilityLabel={`${caption}: ${value}`} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  item: { alignItems: 'center', gap: spacing.sm },
  half: { width: '50%' },
});
