import { HIT_SLOP_8 } from '#/components/kit/constants';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text, type TextProps } from '#/components/type/Text';

interface TextActionProps {
  label: string;
  color?: TextProps['color'];
  onPress: () => unknown;
  disabled?: boolean;
}

/** A button that is only its words. */
export const TextAction = ({ label, color = 'text', onPress, disabled = false }: TextActionProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityState={{ disabled }}
    disabled={disabled}
    hitSlop={HIT_SLOP_8}
    onPress={() => void onPress()}
    style={disabled && { opacity: 0.5 }}
  >
    <Text variant="label" color={color}>
      {label}
    </Text>
  </PressableOpacity>
);
