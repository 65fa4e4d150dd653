/*
 * Shows a typed duration as a box of minutes and a box of seconds, and lets a tap choose which of
 * them is selected. Both the digits and the selected part live in the amount, so a tap goes out as
 * an edit through onChange and the boxes change only when the new amount arrives.
 */
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { splitDigits } from '../typing/durationDigits';
import { chooseDurationPart, type TypedAmount } from '../typing/typedAmount';
import type { EditAmount } from './editAmount';

interface DurationBoxesProps {
  amount: TypedAmount;
  onChange: EditAmount;
}

export function DurationBoxes({ amount: { text, durationPart }, onChange }: DurationBoxesProps) {
  const { t } = useLocalization();
  // Both numbers are derived from the one text on each drawing, so the boxes can't disagree with
  // what was typed.
  const { minutes, seconds } = splitDigits(text);
  // The edit uses the amount it is handed and not the one drawn here, so digits typed since the
  // last drawing are kept in its input.
  const choose = (part: 'minutes' | 'seconds') => onChange((amount) => chooseDurationPart(amount, part));
  return (
    <View style={styles.boxes}>
      <Box
        label={t('Edit minutes')}
        caption={t('Min')}
        value={minutes}
        isSelected={durationPart === 'minutes'}
        onPress={() => choose('minutes')}
      />
      <Text variant="numberLarge" color="textTertiary">
        :
      </Text>
      <Box
        label={t('Edit seconds')}
        caption={t('Sec')}
        value={seconds}
        isSelected={durationPart !== 'minutes'}
        onPress={() => choose('seconds')}
      />
    </View>
  );
}

interface BoxProps {
  label: string;
  caption: string;
  value: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Pads the value to two digits, so 5 shows as 05, while a longer number such as 120 stays whole.
 * The border grows from 1 to 2 on selection, but the fixed height keeps the row from jumping.
 */
function Box({ label, caption, value, isSelected, onPress }: BoxProps) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityLabel={label}
      accessibilityState={{ selected: isSelected }}
      activeOpacity={0.8}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.box,
        {
          backgroundColor: colors.card,
          borderRadius: themeShape.radii.lg,
          borderWidth: isSelected ? 2 : 1,
          borderColor: isSelected ? colors.primaryButton : colors.borderLight,
        },
      ]}
    >
      <Text
        variant="tabLabel"
        color={isSelected ? 'primaryText' : 'textTertiary'}
        maxFontSizeMultiplier={1.2}
        style={styles.caption}
      >
        {caption}
      </Text>
      <Text variant="numberLarge" color={isSelected ? 'primaryText' : 'text'} maxFontSizeMultiplier={1.1}>
        {String(value).padStart(2, '0')}
      </Text>
    </PressableOpacity>
  );
}

/**
 * The boxes share the width evenly, so the colon stays in the middle whatever the numbers are.
 */
const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 68 },
  caption: {
    letterSpacing: 1.2,
    textTransform: 'uppercase',
  },
});
