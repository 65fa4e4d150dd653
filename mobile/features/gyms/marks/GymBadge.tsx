import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';

/** A word about something, with its colour before it. */
export const GymBadge = ({ label, color }: { label: string; color: string }) => (
  <View {...readAs(label)} style={styles.badge}>
    <BrandDot color={color} />
    <Text variant="caption" color="textSecondary" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </View>
);

export const BrandDot = ({ color }: { color: string }) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1, fontWeight: '600' },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
