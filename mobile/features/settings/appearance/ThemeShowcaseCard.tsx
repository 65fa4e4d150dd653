import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { getThemeColors } from '#/components/theme/getThemeColors';
import { getThemeFont } from '#/components/theme/getThemeFont';
import type { ThemeDefinition } from '#/components/theme/themeCatalogue';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ThemeShowcaseCardProps {
  theme: ThemeDefinition;
  selected: boolean;
  /** One of several, unless any number may be chosen. */
  role?: 'radio' | 'checkbox' | undefined;
  onPress: () => void;
}

/** A small page in a theme's own colours, and in its letters once these are loaded. */
export function ThemeShowcaseCard({ theme, selected, role, onPress }: ThemeShowcaseCardProps) {
  const { t } = useLocalization();
  const { effectiveTheme, decorativeFontsReady } = useMobileTheme();
  const colors = getThemeColors(effectiveTheme, theme.id);
  const font = decorativeFontsReady ? getThemeFont(theme.id) : undefined;
  const name = t(theme.name);
  return (
    <ChoiceFrame
      role={role}
      selected={selected}
      accessibilityLabel={name}
      onPress={onPress}
      style={styles.frame}
    >
      <View style={[styles.page, { backgroundColor: colors.background }]}>
        <Text
          variant="label"
          color={colors.text}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={font && { fontFamily: font.compact.fontFamily, fontWeight: 'normal' }}
        >
          {name}
        </Text>
        <View style={[styles.card, { backgroundColor: colors.card, borderColor: colors.border }]}>
          <View style={[styles.line, styles.long, { backgroundColor: colors.textTertiary }]} />
          <View style={[styles.line, styles.short, { backgroundColor: colors.textTertiary }]} />
        </View>
        <View style={styles.row}>
          <View style={[styles.button, { backgroundColor: colors.primaryButton }]} />
          <View style={[styles.dot, { backgroundColor: colors.secondary }]} />
        </View>
      </View>
    </ChoiceFrame>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexBasis: 100, maxWidth: 180, overflow: 'hidden' },
  page: { gap: spacing.sm, padding: spacing.md },
  card: { gap: 5, padding: spacing.sm, borderWidth: 1, borderRadius: 6 },
  line: { height: 4, borderRadius: 2, opacity: 0.6 },
  long: { width: '80%' },
  short: { width: '50%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  button: { flex: 1, height: 12, borderRadius: 6 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
