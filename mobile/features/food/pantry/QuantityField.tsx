import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing, typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface QuantityFieldProps {
  /** Whose amount it is. */
  name: string;
  unit: string | null | undefined;
  value: string;
  onChangeText: (text: string) => void;
  /** Runs when the person has typed the amount. */
  onCommit?: (() => void) | undefined;
}

/** An amount that is typed over where it stands. */
export function QuantityField({ name, unit, value, onChangeText, onCommit }: QuantityFieldProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={styles.field}>
      <NativeTextInput
        value={value}
        onChangeText={onChangeText}
        onLeave={onCommit}
        keyboardType="decimal-pad"
        returnKeyType="done"
        maxLength={7}
        selectTextOnFocus
        placeholder="–"
        placeholderTextColor={colors.textTertiary}
        accessibilityLabel={t('Amount of {food}', { food: name })}
        selectionColor={colors.primary}
        style={[
          typography.numberSmall,
          styles.amount,
          { color: colors.text, backgroundColor: colors.surface, borderRadius: themeShape.radii.sm },
        ]}
      />
      <Text color="textSecondary" numberOfLines={1} style={styles.unit}>
        {unit}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  amount: { width: 68, minHeight: 44, textAlign: 'center', padding: 0 },
  unit: { width: 44 },
});
