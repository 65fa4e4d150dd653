import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

interface ChoiceOptionProps {
  label: string;
  multiple: boolean;
  selected: boolean;
  accent: string;
  onPress: () => void;
}

/** One possible answer. */
export function ChoiceOption({ label, multiple, selected, accent, onPress }: ChoiceOptionProps) {
  const { surface } = useThemeColors();
  const { radii } = useThemeShape();
  return (
    <PressableScale
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityState={multiple ? { checked: selected, selected } : { selected }}
      accessibilityLabel={label}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.option,
        { borderRadius: radii.md, backgroundColor: surface, borderColor: selected ? accent : surface },
      ]}
    >
      <Text variant="label" style={styles.label}>
        {label}
      </Text>
      {multiple ? (
        <Icon
          name={selected ? 'checkmark-circle' : 'ellipse-outline'}
          size={21}
          color={selected ? accent : 'textTertiary'}
        />
      ) : (
        selected && <Icon name="checkmark" size={19} color={accent} />
      )}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 46,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderWidth: 1.5,
  },
  label: { flex: 1, fontSize: 15, lineHeight: 20 },
});
