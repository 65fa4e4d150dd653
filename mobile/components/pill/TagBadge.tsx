import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

/** A small tag beside a title, such as "New". */
export function TagBadge({ label }: { label: string }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={[styles.tag, { backgroundColor: colors.primaryLight, borderRadius: themeShape.radii.sm }]}>
      <Text variant="tabLabel">{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { alignSelf: 'flex-start', paddingHorizontal: spacing.sm, paddingVertical: 2 },
});
