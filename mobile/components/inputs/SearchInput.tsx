import { useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { IconHitboxButton } from '../press/IconHitboxButton';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { typography, spacing } from '../type/tokens';
import { utilityStyle } from '../type/utilityStyle';
import { NativeTextInput } from './NativeTextInput';

interface SearchInputProps extends Omit<TextInputProps, 'style'> {
  value: string;
  onChangeText: (text: string) => void;
  onClear?: (() => void) | undefined;
  /** A class for the height. */
  heightClassName?: string | undefined;
}

export function SearchInput({
  value,
  onChangeText,
  onClear,
  heightClassName = 'h-[47px]',
  placeholder,
  accessibilityLabel = placeholder,
  ...props
}: SearchInputProps) {
  const { colors, themeShape } = useMobileTheme();
  const { t } = useLocalization();
  const [isFocused, setFocused] = useState(false);
  return (
    <View
      style={[
        styles.field,
        utilityStyle(heightClassName),
        {
          borderRadius: themeShape.radii.md,
          backgroundColor: colors.surface,
          borderColor: isFocused ? colors.primaryText : colors.surface,
        },
      ]}
    >
      <Icon name="search" size={18} color="textTertiary" />
      <NativeTextInput
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        placeholderTextColor={colors.textTertiary}
        selectionColor={colors.primary}
        {...props}
        {...(placeholder && { placeholder })}
        {...(accessibilityLabel && { accessibilityLabel })}
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[typography.bodyLarge, styles.input, { color: colors.text }]}
      />
      {value !== '' && (
        <IconHitboxButton
          accessibilityLabel={t('Clear')}
          onPress={onClear ?? (() => onChangeText(''))}
          hitSlop={14}
        >
          <Icon name="close-circle" size={18} color="textTertiary" />
        </IconHitboxButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
  },
  input: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0 },
});
