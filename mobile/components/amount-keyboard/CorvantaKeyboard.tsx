import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useHoldsDockedTop } from '#/components/docked/useDockedRowTop';
import { layerTouches } from '#/components/press/layerTouches';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useLatest } from '#/hooks/useLatest';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onBackButton } from '#/platform/back-button/backButton';
import { subscribeToHardwareKeyDown } from '#/platform/keyboard/hardwareKeys';
import type { AmountKeyboard } from './createAmountKeyboard';
import type { KeyboardRequest } from './keyboardRequest';
import { KEYBOARD_SLIDE } from './keyboardSlide';
import { KeyboardBody } from './keys/KeyboardBody';
import { KeyboardHeader } from './keys/KeyboardHeader';
import { SideKeys } from './keys/SideKeys';
import { eraseKey, pressKey } from './typing/typedAmount';
import { useAmountKeyboard } from './useCorvantaKeyboard';
import { useSpokenAmount } from './useSpokenAmount';

const TRAVEL = 400;

/** The keyboard of the screen around it, drawn over the screen's bottom. */
export function CorvantaKeyboard() {
  const keyboard = useAmountKeyboard();
  if (!keyboard) throw new Error('CorvantaKeyboard needs a <CorvantaKeyboardProvider> above it.');
  const request = useExternalStore(keyboard.request);
  useSpokenAmount(keyboard);
  // What it showed last stays drawn while it slides away.
  const [shown, setShown] = useState(request);
  if (request && request !== shown) setShown(request);
  if (!shown) return null;
  return (
    <OpenKeyboard
      keyboard={keyboard}
      request={request ?? shown}
      isOpen={request !== null}
      onGone={() => setShown(null)}
    />
  );
}

interface OpenKeyboardProps {
  keyboard: AmountKeyboard;
  request: KeyboardRequest;
  isOpen: boolean;
  onGone: () => void;
}

function OpenKeyboard({ keyboard, request, isOpen, onGone }: OpenKeyboardProps) {
  const { colors, isDark } = useMobileTheme();
  const { bottom } = useSafeAreaInsets();
  const slide = useSlide(isOpen, onGone);
  const { change, move } = keyboard;
  const onNext = useCallback(() => move(1), [move]);
  const hasNext = keyboard.getNeighbour(1) !== undefined;
  const height = useRef(0);
  // The keyboard slides in under the finger that opened it, so the second tap of a double tap must not type. The
  // wheel ignores taps.
  const isWheel = useExternalStore(keyboard.tab) === 'wheel';
  const isDeaf = useIsJustNew(isOpen ? 'open' : null) && !isWheel;
  useKeysOfDevice(keyboard, isOpen);
  useHoldsDockedTop(useExternalStore(keyboard.height));
  useEffect(() => void keyboard.height.set(isOpen ? height.current : 0), [isOpen, keyboard]);

  return (
    <Animated.View
      testID="corvanta-keyboard"
      aria-hidden={!isOpen}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
        if (isOpen) keyboard.height.set(height.current);
      }}
      style={[
        styles.keyboard,
        {
          pointerEvents: isOpen ? 'auto' : 'none',
          backgroundColor: isDark ? colors.card : colors.background,
          borderColor: colors.borderLight,
          paddingBottom: bottom + 8,
        },
        slide,
      ]}
    >
      <KeyboardHeader keyboard={keyboard} request={request} />
      <View style={[styles.body, isDeaf && layerTouches.swallowed]}>
        <KeyboardBody keyboard={keyboard} request={request} />
        <SideKeys hasNext={hasNext} onNext={onNext} onChange={change} />
      </View>
    </Animated.View>
  );
}

/** Moves the keyboard up when it opens. It stays there when the person goes to another field. */
function useSlide(isOpen: boolean, onGone: () => void) {
  const reducedMotion = useReducedMotion();
  const y = useSharedValue(TRAVEL);
  const latest = useLatest(onGone);
  useEffect(() => {
    const tellGone = () => latest.current();
    const motion = reducedMotion ? { duration: 0 } : KEYBOARD_SLIDE;
    y.set(
      withTiming(isOpen ? 0 : TRAVEL, motion, (isDone) => {
        'worklet';
        if (isDone && !isOpen) scheduleOnRN(tellGone);
      }),
    );
  }, [isOpen, latest, reducedMotion, y]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: y.value }] }));
}

/** The back button closes the keyboard before the screen, and real keys type like drawn ones. */
function useKeysOfDevice({ change, move, close, focusField }: AmountKeyboard, isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    const stopBack = onBackButton(() => {
      close();
      return true;
    });
    const stopKeys = subscribeToHardwareKeyDown(({ key, shiftKey }) => {
      if (/^[\d.,–-]$/.test(key)) {
        const typed = key.replace(',', '.').replace('–', '-');
        change((amount, field) => pressKey(amount, typed, field));
      } else if (key === 'Backspace') change(eraseKey);
      else if (key === 'Enter' || key === 'Tab') {
        move(shiftKey ? -1 : 1);
        focusField();
      } else return false;
      return true;
    });
    return () => {
      stopBack();
      stopKeys();
    };
  }, [change, close, focusField, isOpen, move]);
}

const styles = StyleSheet.create({
  keyboard: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 20,
    gap: spacing.sm,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 -6px 24px #00000024',
  },
  body: { flexDirection: 'row', gap: 6 },
});
