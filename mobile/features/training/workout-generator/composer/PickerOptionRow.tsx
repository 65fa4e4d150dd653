/*
 * Draws one option of a single-choice list as a radio button and reports its value on a press. The
 * row holds no selection of its own: the parent says whether it is selected, so a press moves the
 * checkmark once the parent passes a new value.
 */
import type { GeneratorOption } from '@corvanta/shared/src/training/generation/generatorPrompt';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PickerOptionRowProps {
  item: GeneratorOption;
  selected: boolean;
  /**
   * Gets item.value, not the translated label. A press on the row that is already selected calls
   * it as well.
   */
  onSelect: (value: string) => void;
}

/** One choice of a list. */
export function PickerOptionRow({ item, selected, onSelect }: PickerOptionRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      haptic="selection"
      onPress={() => onSelect(item.value)}
      style={[
        styles.row,
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: selected ? colorWithOpacity(colors.primary, 0.14) : 'transparent',
        },
      ]}
    >
      <Text variant={selected ? 'label' : 'body'} style={styles.label}>
        {t(item.label)}
      </Text>
      {selected && <Icon name="checkmark" size={20} color="primary" />}
    </PressableOpacity>
  );
}

/**
 * The label takes the free width and so pushes the checkmark to the far end. With minHeight in
 * place of a fixed height, a label of several lines can make the row taller.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: spacing.md },
  label: { flex: 1 },
});
