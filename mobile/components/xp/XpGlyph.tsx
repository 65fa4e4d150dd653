import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { themeColor } from '../type/themeColor';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';

interface XpGlyphProps {
  /** The height. */
  size?: number | undefined;
  color: string;
}

/** "XP" in a slanted outline, for places in which others have an icon. */
export function XpGlyph({ size = 16, color }: XpGlyphProps) {
  const { t } = useLocalization();
  const line = themeColor(color, useThemeColors());
  return (
    <View aria-hidden style={[styles.box, { width: size * 1.45, height: size }]}>
      <View
        style={[
          styles.chip,
          {
            height: Math.round(size * 0.82),
            borderColor: line,
            borderRadius: Math.max(2, Math.round(size * 0.18)),
            paddingHorizontal: Math.round(size * 0.22),
          },
        ]}
      >
        <Text
          allowFontScaling={false}
          variant="tabLabel"
          color={line}
          style={[styles.letters, { fontSize: Math.round(size * 0.5), lineHeight: Math.round(size * 0.62) }]}
        >
          {t('XP')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  chip: { borderWidth: 1.5, justifyContent: 'center', transform: [{ skewX: '-10deg' }] },
  letters: { fontWeight: '900', letterSpacing: 0.2, transform: [{ skewX: '10deg' }] },
});
