import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';

type TextLinkProps = { label: string; leadIn?: string; onPress: () => void; disabled?: boolean };

/** A way to another screen, under the form: "New here? Create an account". */
export const TextLink = ({ label, leadIn, onPress, disabled = false }: TextLinkProps) => (
  <PressableOpacity
    accessibilityRole="link"
    accessibilityLabel={label}
    accessibilityState={{ disabled }}
    disabled={disabled}
    haptic="selection"
    onPress={onPress}
    style={{ minHeight: 44, justifyContent: 'center', alignSelf: 'center' }}
  >
    <Text color="textSecondary" align="center">
      {leadIn ? `${leadIn} ` : ''}
      <Text variant="label" color={disabled ? 'textTertiary' : 'primaryText'}>
        {label}
      </Text>
    </Text>
  </PressableOpacity>
);
