import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '#/components/app-icon-tile/AppIconTile';
import { Card } from '#/components/kit/Card';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface NutritionEntryCardProps {
  gradient: readonly [string, string];
  icon: IconName;
  title: string;
  subtitle: string;
  right?: ReactNode;
  onPress: () => void;
}

/** The way to a place with many foods. */
export const NutritionEntryCard = ({
  gradient,
  icon,
  title,
  subtitle,
  right,
  onPress,
}: NutritionEntryCardProps) => (
  <Card
    accessibilityLabel={title}
    accessibilityHint={subtitle}
    onPress={onPress}
    padding="p-3"
    style={styles.card}
  >
    <AppIconTile gradient={gradient} size={44} flat>
      <Icon name={icon} size={24} color="#FFFFFF" />
    </AppIconTile>
    <View style={styles.texts}>
      <Text variant="label">{title}</Text>
      <Text variant="caption" color="textTertiary" numberOfLines={2}>
        {subtitle}
      </Text>
    </View>
    {right}
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
