import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DescriptionInputProps {
  value: string;
  onChangeText: (text: string) => void;
}

/** A sentence or two below the program's name. */
export function DescriptionInput({ value, onChangeText }: DescriptionInputProps) {
  const { t } = useLocalization();
  const { textSecondary, textTertiary, primary } = useThemeColors();
  return (
    <NativeTextInput
      multiline
      accessibilityLabel={t('Description')}
      placeholder={t('Who is it for, and what does it bring?')}
      placeholderTextColor={textTertiary}
      selectionColor={primary}
      value={value}
      onChangeText={onChangeText}
      maxLength={500}
      style={[typography.bodyLarge, { color: textSecondary, minHeight: 44 }]}
    />
  );
}
