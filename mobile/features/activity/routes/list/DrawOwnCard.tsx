import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RouteDrawInsert } from './RouteDrawInsert';

/** Below the last route, for whom none was right. */
export function DrawOwnCard({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <Card onPress={onPress} accessibilityLabel={t('Draw a route of your own')} style={styles.card}>
      <RouteDrawInsert />
      <View style={styles.texts}>
        <Text variant="h4">{t('Draw your own')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('Tap the map where you want to go, and follow it on your next run.')}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  texts: { flex: 1, gap: spacing.xs },
});
