import {
  clampIntervalTimerValue,
  type IntervalTimerSetting,
} from '@corvanta/shared/src/training/intervals/standaloneTimer';
import { useMemo, useRef } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SettingInputProps {
  label: string;
  setting: IntervalTimerSetting;
  value: number;
  /** What one step of a swipe changes. */
  step: number;
  formattedValue: string;
  backgroundColor: string;
  borderColor: string;
  textColor: string;
  borderRadius: number;
  onChange: (value: number) => void;
  /** Opens the exact picker. */
  onPress: () => void;
}

const TAKE_OVER = 8;
const STEP_WIDTH = 18;

/** A value that a swipe sideways changes, and a tap sets exactly. */
export function SettingInput({ label, formattedValue, onPress, ...props }: SettingInputProps) {
  const { t } = useLocalization();
  const latest = useLatest(props);
  const drag = useRef({ from: 0, sent: 0, isSwipe: false });
  const change = (next: number) => {
    const { setting, onChange } = latest.current;
    const value = clampIntervalTimerValue(setting, next);
    if (value === drag.current.sent) return;
    drag.current.sent = value;
    haptics.selection();
    onChange(value);
  };
  const stepBy = (steps: number) => {
    const { value, step } = latest.current;
    drag.current.sent = value;
    change(value + steps * step);
  };
  const { panHandlers } = useSwipe({
    onTouch: () => {
      drag.current.isSwipe = false;
    },
    onStart: () => {
      const { value } = latest.current;
      drag.current = { from: value, sent: value, isSwipe: true };
    },
    onMove: (dx) => change(drag.current.from + Math.round(dx / STEP_WIDTH) * latest.current.step),
  });
  return (
    // Around the button, because a button answers touches itself and would drop the swipe's handlers.
    <View {...panHandlers}>
      <PressableOpacity
        onPress={() => {
          // A mouse that lets go after a swipe clicks, too.
          if (!drag.current.isSwipe) onPress();
        }}
        accessibilityRole="adjustable"
        accessibilityLabel={`${label}, ${formattedValue}`}
        accessibilityHint={t('Tap for the exact picker, or swipe left and right to change {setting}', {
          setting: label.toLowerCase(),
        })}
        aria-valuetext={formattedValue}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }, { name: 'activate' }]}
        onAccessibilityAction={({ nativeEvent: { actionName } }) => {
          if (actionName === 'activate') onPress();
          else stepBy(actionName === 'increment' ? 1 : -1);
        }}
        style={[
          styles.box,
          {
            backgroundColor: props.backgroundColor,
            borderColor: props.borderColor,
            borderRadius: props.borderRadius,
          },
        ]}
      >
        <Text variant="numberLarge" color={props.textColor} align="center">
          {formattedValue}
        </Text>
      </PressableOpacity>
    </View>
  );
}

/** A drag that goes more sideways than up or down; the page keeps the others. */
function useSwipe(handlers: { onTouch: () => void; onStart: () => void; onMove: (dx: number) => void }) {
  const latest = useLatest(handlers);
  return useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponderCapture: () => {
          latest.current.onTouch();
          return false;
        },
        onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
          Math.abs(dx) > TAKE_OVER && Math.abs(dx) > Math.abs(dy),
        onPanResponderGrant: () => latest.current.onStart(),
        onPanResponderMove: (_event, { dx }) => latest.current.onMove(dx),
        onPanResponderTerminationRequest: () => true,
      }),
    [latest],
  );
}

const styles = StyleSheet.create({
  box: {
    minWidth: 174,
    minHeight: 64,
    paddingHorizontal: 18,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
  },
});
