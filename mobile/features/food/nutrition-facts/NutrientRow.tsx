import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Bone } from '#/components/kit/Bone';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface NutrientRowProps {
  label: string;
  value?: string | null | undefined;
  /** The server worked the value out. */
  estimated?: boolean | undefined;
  /** The value may still come. */
  pending?: boolean | undefined;
  dotColor?: string | undefined;
  bold?: boolean | undefined;
}

export function NutrientRow({
  label,
  value,
  estimated = false,
  pending = false,
  dotColor,
  bold = false,
}: NutrientRowProps) {
  const variant = bold ? 'label' : 'body';
  return (
    <View style={styles.row}>
      {dotColor && <View style={[styles.dot, { backgroundColor: dotColor }]} />}
      <Text variant={variant} style={styles.label}>
        {label}
      </Text>
      {value ? (
        <Animated.View entering={FadeIn.duration(260)} style={styles.value}>
          {estimated && <Icon name="sparkles" size={12} color="textTertiary" />}
          <Text variant={variant}>{value}</Text>
        </Animated.View>
      ) : pending ? (
        <Bone width={48} height={14} borderRadius={4} />
      ) : (
        <Text variant={variant} color="textTertiary">
          —
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 36 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flex: 1 },
  value: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
