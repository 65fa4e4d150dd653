import { GOAL_COLORS } from '@corvanta/shared/src/goals/goalIcons';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ColorPickerRowProps {
  value: string | null | undefined;
  onChange: (color: string) => void;
}

/** The colours that a goal can have. */
export function ColorPickerRow({ value, onChange }: ColorPickerRowProps) {
  const { t } = useLocalization();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {GOAL_COLORS.map((color) => {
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
