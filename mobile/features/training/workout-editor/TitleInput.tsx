/*
 * Draws a text field in heading type, with at most 120 characters. The caller holds the text, and
 * the placeholder doubles as the accessibility label, so the field keeps a spoken name once
 * something is typed.
 */
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { typography } from '#/components/type/tokens';

interface TitleInputProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
}

/** A name that is typed where it stands. */
export function TitleInput({ value, onChangeText, placeholder }: TitleInputProps) {
  const { text, textTertiary, primary } = useThemeColors();
  return (
    <NativeTextInput
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={textTertiary}
      selectionColor={primary}
      value={value}
      onChangeText={onChangeText}
      maxLength={120}
      returnKeyType="done"
      style={[typography.h2, { color: text, minHeight: 48 }]}
    />
  );
}
