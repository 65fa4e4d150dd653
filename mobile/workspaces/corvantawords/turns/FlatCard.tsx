import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

/** A card without a shadow, as the word game has them. */
export function FlatCard({
  children,
  gap = 0,
  padding = 14,
}: {
  children: ReactNode;
  gap?: number;
  padding?: number;
}) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View
      style={[
        styles.card,
        {
          gap,
          padding,
          backgroundColor: colors.card,
          borderColor: colors.border,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      {children}
    </View>
  );
}

/** A number over what it counts, half a row wide. */
export const Stat = ({ label, value }: { label: string; value: string | number }) => (
  <View style={styles.stat}>
    <Text style={styles.value}>{value}</Text>
    <Text color="textSecondary" style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  stat: { width: '50%', paddingVertical: 8 },
  value: { fontFamily: 'Inter-Bold', fontWeight: '800', fontSize: 22, lineHeight: 28 },
  label: { fontSize: 13, lineHeight: 18 },
});
