/*
 * Draws the text inside a measurement field, in two forms. The resting form takes a ready string
 * and falls back to the placeholder where that is empty. The typed form subscribes to the
 * keyboard's amount and request, turns them into a string and hands it to the resting form, adding
 * either a blinking caret or a tinted box around it.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { rangeStyle, rangeText } from '#/components/type/rangeText';
import { showAmount } from './typing/typedAmount';
import { useAmountKeyboard } from './useCorvantaKeyboard';

interface FieldTextProps {
  id: string;
  text: string;
  placeholder: string;
  isStrong?: boolean | undefined;
}

/**
 * A shown text of six characters, such as 102.25, already takes the small variant, while 62.5
 * stays large. A text without a digit is small at any length.
 */
const LONG_TEXT = 5;

export function FieldText({ id, text, placeholder, isStrong = true }: FieldTextProps) {
  const shown = rangeText(text || placeholder);
  return (
    <Text
      id={id}
      color={text ? 'text' : 'textTertiary'}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      variant={shown.length > LONG_TEXT || !/\d/.test(shown) ? 'numberSmall' : 'number'}
      style={[!(isStrong && text) && styles.quiet, rangeStyle(shown)]}
    >
      {shown}
    </Text>
  );
}

interface TypedFieldTextProps {
  id: string;
  stored: string;
  placeholder: string;
}

/** The field that is typed into: the only thing that a key press draws again. */
export function TypedFieldText({ id, stored, placeholder }: TypedFieldTextProps) {
  const keyboard = useAmountKeyboard();
  const amount = useExternalStore(keyboard?.amount ?? NOTHING);
  const request = useExternalStore(keyboard?.request ?? NOTHING);
  const { primary } = useThemeColors();
  if (!amount || !request) return <FieldText id={id} text={stored} placeholder={placeholder} />;
  // A range or a text that the keyboard cannot hold stays in sight until something takes its place.
  const text = showAmount(amount, request) || (amount.isTyped ? '' : stored);
  // The next digit replaces a fresh amount as a whole, so the text is tinted like a selection and
  // has no caret. An empty text has nothing to tint and gets the caret.
  const isReplaced = amount.isFresh && text !== '';
  return (
    <View style={styles.typed}>
      {text === '' && <Caret color={primary} />}
      <View style={isReplaced && [styles.marked, { backgroundColor: colorWithOpacity(primary, 0.24) }]}>
        <FieldText id={id} text={text} placeholder={placeholder} />
      </View>
      {text !== '' && !isReplaced && <Caret color={primary} />}
    </View>
  );
}

/**
 * The hooks in TypedFieldText run before its early return, so they need a store even where no
 * provider is above. This one never changes, and its null snapshot leads to the plain FieldText.
 */
const NOTHING = { subscribe: () => () => {}, getSnapshot: () => null };

function Caret({ color }: { color: string }) {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return;
    const hold = (value: number) => withTiming(value, { duration: 90 });
    const wait = (value: number) => withTiming(value, { duration: 440 });
    // One round takes 1060 ms: 440 visible, 90 fading out, 440 hidden, 90 fading in. The -1
    // repeats it without end.
    opacity.set(withRepeat(withSequence(wait(1), hold(0), wait(0), hold(1)), -1));
    return () => {
      cancelAnimation(opacity);
      // Cancelling leaves the opacity wherever the fade was, so a caret could stay invisible once
      // reduced motion is switched on.
      opacity.set(1);
    };
  }, [opacity, reducedMotion]);
  const blink = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return <Animated.View aria-hidden style={[styles.caret, { backgroundColor: color }, blink]} />;
}

const styles = StyleSheet.create({
  quiet: { fontFamily: 'Inter-Regular', fontWeight: '400' },
  typed: { flexDirection: 'row', alignItems: 'center' },
  marked: { borderRadius: 4, paddingHorizontal: spacing.xs },
  caret: { width: 2, height: 24, borderRadius: 1, marginLeft: 1 },
});
