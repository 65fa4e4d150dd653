import { StyleSheet } from 'react-native';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useChoiceStyle } from './useChoiceStyle';

interface OptionRowProps {
  label: string;
  /** One of any number of answers. */
  isMulti?: boolean | undefined;
  selected: boolean;
  onPress: () => void;
}

/** An answer on a line. */
export function OptionRow({ label, isMulti = false, selected, onPress }: OptionRowProps) {
  const { radii, toStyle } = useChoiceStyle();
  return (
    <PressableOpacity
      accessibilityRole={isMulti ? 'checkbox' : 'radio'}
      accessibilityState={{ checked: selected }}
      haptic="selection"
      onPress={onPress}
      style={[toStyle(selected, radii.lg), styles.row]}
    >
      <Text variant="bodyLarge" style={styles.label}>
        {label}
      </Text>
      <ChoiceMark selected={selected} />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  label: { flex: 1 },
});
