import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing, typography } from '#/components/type/tokens';
import { useCardInk } from '#/components/type/useCardInk';

interface NumFieldProps {
  label: string;
  value: string;
  setValue: (text: string) => void;
  /** Of the label. */
  color?: string | undefined;
  unit?: string | undefined;
  /** Stands there while there is no number. */
  placeholder?: string | undefined;
  autoFocus?: boolean | undefined;
  onFocus?: (() => void) | undefined;
}

/** One number of a food: large enough to be read at arm's length. */
export function NumField({
  label,
  value,
  setValue,
  color,
  unit,
  placeholder,
  autoFocus = false,
  onFocus,
}: NumFieldProps) {
  const { colors, themeShape } = useMobileTheme();
  const inkOf = useCardInk();
  return (
    <View
      style={[
        styles.field,
        { backgroundColor: colors.card, borderColor: colors.border, borderRadius: themeShape.radii.md },
      ]}
    >
      <Text aria-hidden variant="labelSmall" color={color ? inkOf(color) : 'textSecondary'} numberOfLines={1}>
        {label}
      </Text>
      <NativeTextInput
        value={value}
        onChangeText={setValue}
        keyboardType="decimal-pad"
        placeholder={placeholder ?? '0'}
        placeholderTextColor={colors.textTertiary}
        selectionColor={colors.primary}
        accessibilityLabel={unit ? `${label}, ${unit}` : label}
        maxLength={7}
        autoFocus={autoFocus}
        onFocus={onFocus}
        selectTextOnFocus
        style={[
          value || !placeholder ? typography.number : typography.body,
          styles.input,
          { color: colors.text },
        ]}
      />
      {unit ? (
        <Text aria-hidden variant="caption" color="textTertiary">
          {unit}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, alignItems: 'center', borderWidth: 1, paddingVertical: spacing.md, gap: spacing.xs },
  input: { width: '100%', textAlign: 'center', minHeight: 44, padding: 0 },
});
