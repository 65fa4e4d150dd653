/*
 * Draws a label and, below it, a sideways scrolling row of round colour buttons. It keeps no
 * choice of its own: the parent hands in the palette and the current value, and a press gives the
 * palette's string back through onPick. The ring therefore moves only when the parent renders
 * again with a new value.
 */
import { colourName } from '@corvanta/shared/src/utils/colour/colourName';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SwatchesProps {
  label: string;
  /**
   * Each colour is also the React key of its button, so a palette must not hold the same string
   * twice.
   */
  palette: readonly string[];
  value: string | null;
  onPick: (color: string) => void;
}

/** Colours to choose from, side by side. */
export function Swatches({ label, palette, value, onPick }: SwatchesProps) {
  const { t } = useLocalization();
  const { text, border } = useThemeColors();
  return (
    <View>
      <Text variant="caption" color="textSecondary" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.row}
      >
        {palette.map((color) => {
          // Letter case doesn't count: '#f79ab0' marks '#F79AB0'. A null value becomes undefined
          // here, which equals no colour, so nothing is ringed.
          const isChosen = color.toLowerCase() === value?.toLowerCase();
          return (
            <PressableOpacity
              key={color}
              accessibilityLabel={t('{part}: {color}', { part: label, color: colourName(color) })}
              accessibilityState={{ selected: isChosen }}
              haptic="selection"
              onPress={() => onPick(color)}
              style={styles.button}
            >
              <View style={[styles.swatch, { backgroundColor: color, borderColor: border }]} />
              {isChosen && <View style={[styles.chosen, { borderColor: text }]} />}
            </PressableOpacity>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The sizes depend on each other. A 30 wide swatch centred in a 44 wide button leaves 7 at either
 * side, which the row's padding takes off again. The 38 wide ring has a 2 wide line, so a gap of 2
 * stays around the swatch.
 */
const styles = StyleSheet.create({
  label: { paddingHorizontal: spacing.lg },
  scroll: { flexGrow: 0 },
  // The first colour stands below the label, though it is pressed over a larger place.
  row: { paddingHorizontal: spacing.lg - 7 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  swatch: { width: 30, height: 30, borderRadius: 15, borderWidth: StyleSheet.hairlineWidth },
  // Apart from the colour, since both may be white.
  chosen: { position: 'absolute', width: 38, height: 38, borderRadius: 19, borderWidth: 2 },
});
