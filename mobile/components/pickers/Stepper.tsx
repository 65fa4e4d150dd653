import { StyleSheet, View, type ViewProps } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { stepperRole } from '#/platform/accessibility/stepperRole';
import { NativeTextInput } from '../inputs/NativeTextInput';
import { PressableOpacity } from '../press/PressableOpacity';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { rangeStyle, rangeText } from '../type/rangeText';
import { Text } from '../type/Text';
import { typography } from '../type/tokens';
import { adjustableProps } from './adjustableProps';
import { useSpokenStep } from './useSpokenStep';

export interface StepperProps extends Pick<
  ViewProps,
  'testID' | 'aria-valuemin' | 'aria-valuemax' | 'aria-valuenow'
> {
  /** What is counted, for screen readers. */
  label: string;
  /** The value as it is shown or typed. */
  text: string;
  onStep: (direction: 1 | -1) => void;
  /** Lets the value be typed as well. */
  onChangeText?: ((text: string) => void) | undefined;
  /** Stands where nothing has been typed yet. */
  placeholder?: string | undefined;
  /** Takes what was typed: see `FormInput`. */
  onLeave?: (() => void) | undefined;
  /** Stands below the value. */
  unit?: string | undefined;
  /** `lg` takes the whole width, for a value that the page is about. */
  size?: 'sm' | 'md' | 'lg' | undefined;
  /** Of the buttons. */
  accent?: string | undefined;
  /** There is no less, or no more. */
  isLeast?: boolean | undefined;
  isMost?: boolean | undefined;
  /** One less than this is none. */
  isLast?: boolean | undefined;
}

const SIZES = {
  sm: { height: 36, width: 36, icon: 18, text: 'labelSmall', slop: 4 },
  md: { height: 44, width: 44, icon: 20, text: 'label', slop: 0 },
  lg: { height: 64, width: 52, icon: 28, text: 'numberLarge', slop: 0 },
} as const;

/** A value between a button for less and one for more. */
export function Stepper({
  label,
  text,
  onStep,
  onChangeText,
  placeholder,
  onLeave,
  unit,
  size = 'md',
  accent,
  isLeast = false,
  isMost = false,
  isLast = false,
  ...props
}: StepperProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const look = SIZES[size];
  const isWide = size === 'lg';
  // Where nothing is typed, the whole is one stop for screen readers and keyboards.
  const isOneStop = !onChangeText;
  const spoken = [text, unit].filter(Boolean).join(' ');
  const sayStep = useSpokenStep(spoken);
  const step = (direction: 1 | -1) => {
    if (direction > 0 ? isMost : isLeast) return;
    if (!isOneStop) sayStep();
    onStep(direction);
  };
  const buttonFor = (direction: 1 | -1) => {
    const isOff = direction > 0 ? isMost : isLeast;
    return (
      <PressableOpacity
        {...(isOneStop
          ? { 'aria-hidden': true, accessible: false, tabIndex: -1 as const }
          : {
              accessibilityLabel:
                direction > 0
                  ? t('More, {measurement}', { measurement: label })
                  : t('Less, {measurement}', { measurement: label }),
            })}
        disabled={isOff}
        haptic="selection"
        hitSlop={look.slop}
        onPress={() => step(direction)}
        style={[styles.button, { width: look.width, height: look.height }, isOff && styles.off]}
      >
        <Icon
          name={direction > 0 ? 'add' : isLast ? 'trash-outline' : 'remove'}
          size={look.icon}
          color={accent ?? 'text'}
        />
      </PressableOpacity>
    );
  };
  return (
    <View
      {...props}
      {...(isOneStop && adjustableProps({ label, text: spoken, onStep: step }))}
      {...(isOneStop && stepperRole)}
      style={[
        styles.stepper,
        { borderRadius: themeShape.radii[isWide ? 'lg' : 'md'], backgroundColor: colors.surface },
      ]}
    >
      {buttonFor(-1)}
      <View style={isWide ? styles.wide : styles.value}>
        {onChangeText ? (
          <NativeTextInput
            value={text}
            onChangeText={onChangeText}
            placeholder={placeholder}
            placeholderTextColor={colors.textTertiary}
            onLeave={onLeave}
            keyboardType="decimal-pad"
            maxLength={6}
            selectTextOnFocus
            accessibilityLabel={label}
            selectionColor={colors.primary}
            style={[
              typography[look.text],
              styles.input,
              { height: unit ? 44 : look.height, color: colors.text },
            ]}
          />
        ) : (
          <Text
            variant={look.text}
            align="center"
            numberOfLines={1}
            adjustsFontSizeToFit={isWide}
            style={[styles.figures, rangeStyle(text)]}
          >
            {rangeText(text)}
          </Text>
        )}
        {unit && (
          <Text
            variant={isWide ? 'caption' : 'tabLabel'}
            color="textSecondary"
            numberOfLines={1}
            style={onChangeText && styles.typedUnit}
          >
            {unit}
          </Text>
        )}
      </View>
      {buttonFor(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  button: { alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
  // Wide enough for three digits: the buttons stay under the finger while the value grows.
  value: { minWidth: 32, alignItems: 'center' },
  wide: { flex: 1, minWidth: 0, alignItems: 'center' },
  figures: { fontVariant: ['tabular-nums'] },
  input: { width: '100%', padding: 0, textAlign: 'center' },
  typedUnit: { marginTop: -6 },
});
