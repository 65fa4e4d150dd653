import { StyleSheet, Text as PlainText, View } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import type { ThemeColors } from '#/components/theme/themeTypes';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { ChromeProps } from './ChromeProps';
import { MinimizeButton } from './MinimizeButton';

interface ModernChromeProps extends ChromeProps {
  colors: ThemeColors;
  isDark: boolean;
}

/** A browser of today, in the app's own colours. */
export const ModernChrome = ({ colors, isDark, host, handle, onMinimize }: ModernChromeProps) => (
  <View
    style={[
      styles.frame,
      { backgroundColor: colors.card, borderColor: withAlpha(colors.text, isDark ? 0.18 : 0.12) },
    ]}
  >
    <View style={styles.bar}>
      <Icon name="chevron-back" size={18} color="textTertiary" />
      <Icon name="refresh" size={16} color="textTertiary" />
      <View style={[styles.address, { backgroundColor: withAlpha(colors.text, isDark ? 0.1 : 0.06) }]}>
        <Icon name="lock-closed" size={11} color="textTertiary" />
        <Text variant="labelSmall" color="textSecondary" numberOfLines={1} style={styles.link}>
          {host}
          <PlainText style={{ color: colors.primaryText }}>{`/@${handle}`}</PlainText>
        </Text>
      </View>
      <MinimizeButton onPress={onMinimize} style={styles.button}>
        <Icon name="remove" size={18} color="textTertiary" />
      </MinimizeButton>
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 16, padding: spacing.sm },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  address: {
    flex: 1,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.md,
    borderRadius: 17,
  },
  link: { flexShrink: 1 },
  button: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center' },
});
