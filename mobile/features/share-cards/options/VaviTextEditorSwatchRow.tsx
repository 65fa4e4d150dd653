import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';

interface VaviTextEditorSwatchRowProps {
  swatches: readonly string[];
  selected: string;
  onSelect: (colour: string) => void;
}

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Colours to choose from. */
export const VaviTextEditorSwatchRow = ({ swatches, selected, onSelect }: VaviTextEditorSwatchRowProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    alwaysBounceVertical={false}
    keyboardShouldPersistTaps="always"
    contentContainerStyle={styles.row}
  >
    {swatches.map((colour) => {
      const isActive = isSame(colour, selected);
      return (
        <PressableOpacity
          key={colour}
          accessibilityRole="button"
          accessibilityLabel={colour}
          accessibilityState={{ selected: isActive }}
          activeOpacity={0.72}
          haptic="selection"
          onPress={() => onSelect(colour)}
          style={styles.target}
        >
          <View style={[styles.swatch, isActive && styles.active, { backgroundColor: colour }]}>
            {isActive && (
              <Icon name="checkmark" size={16} color={isSame(colour, '#FFFFFF') ? '#000000' : '#FFFFFF'} />
            )}
          </View>
        </PressableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { minWidth: '100%', justifyContent: 'center', gap: spacing.xs },
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  swatch: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.3)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { borderColor: '#FFFFFF', transform: [{ scale: 1.12 }] },
});
