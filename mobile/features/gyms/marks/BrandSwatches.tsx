import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';

interface BrandSwatchesProps {
  colors: readonly string[];
  value: string;
  onChange: (color: string) => void;
}

/** Brand colours to choose from. The ring has the colour of texts: one of its own would vanish on a light page. */
export function BrandSwatches({ colors, value, onChange }: BrandSwatchesProps) {
  const { t } = useLocalization();
  const { text, border } = useThemeColors();
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {colors.map((color) => {
        const isChosen = color.toLowerCase() === value.toLowerCase();
        return (
          <PressableOpacity
            key={color}
            accessibilityRole="radio"
            accessibilityState={{ checked: isChosen }}
            accessibilityLabel={t('Brand color {color}', { color })}
            haptic="selection"
            onPress={() => onChange(color)}
            style={[styles.ring, { borderColor: isChosen ? text : 'transparent' }]}
          >
            <View style={[styles.dot, { backgroundColor: color, borderColor: border }]} />
          </PressableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4, marginBottom: 8 },
  ring: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 32, height: 32, borderRadius: 16, borderWidth: 1 },
});
