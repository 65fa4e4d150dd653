import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { serverNow } from './serverClock';
import { invitesTime, isRunningLow, type TimedGame, turnRemaining } from './turnRemaining';
import { useSampled } from './useNow';
import { formatClock } from './wordTexts';

const LOOK_EVERY_MS = 250;
/** A deadline that moves by less was only measured anew. */
const REFILL_MS = 1000;

interface TurnClockProps {
  game: TimedGame;
  /** Gives whoever is to move more time. Left out where that can't be. */
  onGiveTime?: (() => void) | undefined;
  disabled?: boolean | undefined;
}

/** What is left of the turn. It is drawn again only when it says something else. */
export function TurnClock({ game, onGiveTime, disabled = false }: TurnClockProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const isTimed = turnRemaining(game, serverNow()) !== null;
  const readText = useCallback(() => {
    const left = turnRemaining(game, serverNow());
    return left === null ? null : formatClock(left);
  }, [game]);
  const readLow = useCallback(() => isRunningLow(turnRemaining(game, serverNow())), [game]);
  const readInvites = useCallback(
    () => invitesTime(turnRemaining(game, serverNow()), game.turnSeconds),
    [game],
  );
  const text = useSampled(readText, isTimed, LOOK_EVERY_MS);
  const isLow = useSampled(readLow, isTimed, LOOK_EVERY_MS);
  const isInviting = useSampled(readInvites, isTimed, LOOK_EVERY_MS);
  const isStill = useReducedMotion();
  const pulse = useSharedValue(1);
  const refill = useRefill(game.turnDeadline, isStill);
  const breath = useSharedValue(1);
  useLoop(pulse, isLow && !isStill, 1.12, 160, 340);
  useLoop(breath, onGiveTime !== undefined && isInviting && !disabled && !isStill, 1.08, 420, 420);
  const clockScale = useAnimatedStyle(() => ({ transform: [{ scale: pulse.value * refill.value }] }));
  const giveScale = useAnimatedStyle(() => ({ transform: [{ scale: breath.value }] }));
  if (text === null) return null;
  return (
    <View style={styles.row}>
      <Animated.View
        accessibilityLabel={t('{time} left', { time: text })}
        accessible
        style={[styles.clock, { backgroundColor: isLow ? colors.error : colors.surface }, clockScale]}
      >
        <Text variant="numberSmall" color={isLow ? '#FFFFFF' : 'text'}>
          {text}
        </Text>
      </Animated.View>
      {onGiveTime && (
        <Animated.View style={giveScale}>
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={t('Give more time')}
            disabled={disabled}
            hitSlop={8}
            onPress={onGiveTime}
            style={[styles.clock, { backgroundColor: colors.surface }]}
          >
            <Text variant="label">{t('+ time')}</Text>
          </PressableScale>
        </Animated.View>
      )}
    </View>
  );
}

/** Lets a scale go up and back for ever, or rest at 1. */
function useLoop(value: SharedValue<number>, isOn: boolean, to: number, upMs: number, downMs: number) {
  useEffect(() => {
    if (!isOn) return undefined;
    value.set(
      withRepeat(withSequence(withTiming(to, { duration: upMs }), withTiming(1, { duration: downMs })), -1),
    );
    return () => {
      cancelAnimation(value);
      value.set(1);
    };
  }, [downMs, isOn, to, upMs, value]);
}

/** Pops when the turn got more time. */
function useRefill(deadline: string | undefined, isStill: boolean) {
  const scale = useSharedValue(1);
  const previous = useRef<number | null>(null);
  useEffect(() => {
    const next = deadline ? Date.parse(deadline) : null;
    const isLater = next !== null && previous.current !== null && next - previous.current > REFILL_MS;
    previous.current = next;
    if (!isLater || isStill) return;
    scale.set(
      withSequence(
        withTiming(1.25, { duration: 160 }),
        withSpring(1, { mass: 1, damping: 8, stiffness: 180 }),
      ),
    );
  }, [deadline, isStill, scale]);
  return scale;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  clock: { paddingHorizontal: spacing.sm, paddingVertical: spacing.xs, borderRadius: 10 },
});
