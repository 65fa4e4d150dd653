import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface StartCardProps {
  title: string;
  detail: string;
  isStarting?: boolean;
  /** Missing on a day without a workout. */
  onPress?: (() => void) | undefined;
}

/** A workout that begins with one press. */
export function StartCard({ title, detail, isStarting = false, onPress }: StartCardProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  return (
    <Card
      accessibilityLabel={onPress && t('Start {workout}', { workout: title })}
      onPress={onPress}
      style={styles.card}
    >
      <View style={styles.texts}>
        <Text variant="h4">{title}</Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {detail}
        </Text>
      </View>
      {isStarting ? (
        <ActivityIndicator color={primary} />
      ) : (
        onPress && <Icon name="play-circle" size={34} color="primary" />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
});
