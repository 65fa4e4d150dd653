import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { getThemeColors } from '#/components/theme/getThemeColors';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface StartOptionProps {
  label: string;
  themeId?: string;
  selected: boolean;
  onPress: () => void;
}

/** One of the themes that clients may start on. */
export const StartOption = ({ label, themeId, selected, onPress }: StartOptionProps) => (
  <PressableOpacity
    accessibilityRole="radio"
    accessibilityLabel={label}
    accessibilityState={{ checked: selected }}
    onPress={onPress}
    style={styles.option}
  >
    <Icon
      name={selected ? 'radio-button-on' : 'radio-button-off'}
      size={22}
      color={selected ? 'text' : 'textTertiary'}
    />
    <Text style={styles.label}>{label}</Text>
    {themeId && <ThemeDot themeId={themeId} />}
  </PressableOpacity>
);

function ThemeDot({ themeId }: { themeId: string }) {
  const { effectiveTheme } = useMobileTheme();
  return <View style={[styles.dot, { backgroundColor: getThemeColors(effectiveTheme, themeId).primary }]} />;
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  label: { flex: 1 },
  dot: { width: 16, height: 16, borderRadius: 8 },
});
