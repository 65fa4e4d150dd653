/*
 * Lists the plate styles as rows to press, each with its swatch and translated name. The order and
 * the colours come from RECIPE_PLATE_STYLE_OPTIONS, so a style added there appears here without a
 * change. The choice itself is held by the parent: a press reports the style, and the row is
 * marked once it comes back as value.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import {
  RECIPE_PLATE_STYLE_OPTIONS,
  type RecipePlateStyle,
} from '@corvanta/shared/src/food/meals/plateStyles';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlateSwatch } from '../PlateSwatch';

interface PlateStyleOptionsProps {
  value: RecipePlateStyle;
  /**
   * Also called when the chosen row is pressed again, with the same style.
   */
  onChange: (value: RecipePlateStyle) => void;
}

/** What the dish is drawn on. */
export function PlateStyleOptions({ value, onChange }: PlateStyleOptionsProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={styles.rows}>
      {RECIPE_PLATE_STYLE_OPTIONS.map((option) => {
        // Drives all the marks of the chosen row: border, tint, bold label, checkmark and the
        // selected state for screen readers. If value matches no option, no row is marked.
        const isChosen = option.value === value;
        return (
          <PressableOpacity
            key={option.value}
            accessibilityState={{ selected: isChosen }}
            haptic="selection"
            onPress={() => onChange(option.value)}
            style={[
              styles.row,
              {
                borderRadius: themeShape.radii.md,
                borderColor: isChosen ? colors.primary : colors.borderLight,
                backgroundColor: isChosen ? colorWithOpacity(colors.primary, 0.08) : colors.surface,
              },
            ]}
          >
            <PlateSwatch {...option.colorway} />
            <Text
              variant="label"
              numberOfLines={1}
              color={isChosen ? 'primaryText' : 'text'}
              style={[styles.label, isChosen && styles.strong]}
            >
              {t(option.label)}
            </Text>
            {isChosen && <Icon name="checkmark-circle" size={20} color="primary" />}
          </PressableOpacity>
        );
      })}
    </View>
  );
}

/**
 * The border is 1 wide in both states, so choosing a row recolours it without moving its content.
 * The label takes the free width, which keeps the checkmark at the right edge.
 */
const styles = StyleSheet.create({
  rows: { gap: 6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    borderWidth: 1,
    paddingHorizontal: spacing.md,
  },
  label: { flex: 1 },
  strong: { fontWeight: '800' },
});
