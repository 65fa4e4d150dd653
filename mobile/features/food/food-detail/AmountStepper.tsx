import { StyleSheet, View } from 'react-native';
import { NativeTextInput } from '#/components/inputs/NativeTextInput';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing, typography } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface AmountStepperProps {
  /** The quantity as it is typed. */
  text: string;
  onChangeText: (text: string) => void;
  onStep: (direction: 1 | -1) => void;
  onEndEditing?: (() => void) | undefined;
}

/** A quantity between minus and plus, which can also be typed. */
export function AmountStepper({ text, onChangeText, onStep, onEndEditing }: AmountStepperProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  return (
    <View style={styles.row}>
      <StepButton icon="remove" label={t('Less')} onPress={() => onStep(-1)} />
      <NativeTextInput
        value={text}
        onChangeText={onChangeText}
        onBlur={onEndEditing}
        keyboardType="decimal-pad"
        maxLength={6}
        selectTextOnFocus
        accessibilityLabel={t('Amount')}
        selectionColor={colors.primary}
        style={[typography.numberLarge, styles.input, { color: colors.text }]}
      />
      <StepButton icon="add" label={t('More')} onPress={() => onStep(1)} />
    </View>
  );
}

interface StepButtonProps {
  icon: 'add' | 'remove';
  label: string;
  onPress: () => void;
}

function StepButton({ icon, label, onPress }: StepButtonProps) {
  const { surface } = useThemeColors();
  return (
    <PressableOpacity
      accessibilityLabel={label}
      activeOpacity={0.6}
      haptic="selection"
      hitSlop={6}
      onPress={onPress}
      style={[styles.button, { backgroundColor: surface }]}
    >
      <Icon name={icon} size={28} color="primary" />
    </PressableOpacity>
  );
}

const SIZE = 56;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  input: { flex: 1, minWidth: 0, minHeight: SIZE, padding: 0, textAlign: 'center' },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
