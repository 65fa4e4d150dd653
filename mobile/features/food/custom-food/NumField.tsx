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
  placeholder = '0',
  autoFocus = false,
  onFocus,
}: NumFieldProps) {
  const { colors, themeShape } = useMobileTheme();
  const inkOf = useCardInk();
  return (
    <View style={[styles.field, { backgroundColor: colors.card, borderRadius: themeShape.radii.md }]}>
      <Text aria-hidden variant="labelSmall" color={color ? inkOf(color) : 'textSecondary'} numberOfLines={1}>
        {label}
      </Text>
      <NativeTextInput
        value={value}
        onChangeText={setValue}
        keyboardType="decimal-pad"
        placeholder={placeholder}
        placeholderTextColor={colors.textTertiary}
        selectionColor={colors.primary}
        accessibilityLabel={unit ? `${label}, ${unit}` : label}
        maxLength={7}
        autoFocus={autoFocus}
        onFocus={onFocus}
        selectTextOnFocus
        style={[typography.number, styles.input, { color: colors.text }]}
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
  field: { flex: 1, alignItems: 'center', paddingVertical: spacing.md, gap: spacing.xs },
  input: { width: '100%', textAlign: 'center', minHeight: 44, padding: 0 },
});
