import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PressableOpacity } from '../press/PressableOpacity';

interface ColorPickerRowProps {
  colors: readonly string[];
  value: string | null | undefined;
  onChange: (color: string) => void;
}

/** A row of colours to choose from. */
export function ColorPickerRow({ colors, value, onChange }: ColorPickerRowProps) {
  const { t } = useLocalization();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {colors.map((color) => {
        const isSelected = color.toLowerCase() === value?.toLowerCase();
        return (
          <PressableOpacity
            key={color}
            accessibilityLabel={t('Color {color}', { color })}
            accessibilityState={{ selected: isSelected }}
            haptic="selection"
            onPress={() => onChange(color)}
            style={styles.button}
          >
            <View style={[styles.ring, { borderColor: isSelected ? color : 'transparent' }]}>
              <View style={[styles.dot, { backgroundColor: color }]} />
            </View>
          </PressableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: 2 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 24, height: 24, borderRadius: 12 },
});
