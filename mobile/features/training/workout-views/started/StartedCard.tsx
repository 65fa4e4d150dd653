import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { useStartedTimeline } from './useStartedTimeline';

interface StartedCardProps {
  startedAtMs: number;
  onDone: () => void;
}

const MIN_WIDTH = 250;
/** As far as the card reaches in the language with the longest words. */
const MAX_WIDTH = 330;

/** Greets the start of a workout for a moment. Touches go through it. */
export function StartedCard({ startedAtMs, onDone }: StartedCardProps) {
  const { t } = useLocalization();
  const { colors, isDark } = useMobileTheme();
  const timeline = useStartedTimeline(onDone);
  const { card, line, icon, text, shine, exit } = timeline;
  useEffect(() => announce(t('Workout Started')), [startedAtMs, t]);

  const cardStyle = useAnimatedStyle(() => ({
    opacity: Math.min(1, card.value) * (1 - exit.value),
    transform: [
      { translateY: interpolate(card.value, [0, 1], [-24, 0]) - 16 * exit.value },
      { scale: interpolate(card.value, [0, 1], [0.86, 1]) },
    ],
  }));
  const lineStyle = useAnimatedStyle(() => ({ transform: [{ scaleX: Math.max(0.001, line.value) }] }));
  const iconStyle = useAnimatedStyle(() => ({ transform: [{ scale: icon.value }] }));
  const textStyle = useAnimatedStyle(() => ({
    opacity: text.value,
    transform: [{ translateX: 10 * (1 - text.value) }],
  }));
  const shineStyle = useAnimatedStyle(() => ({
    opacity: shine.value > 0 && shine.value < 1 ? 1 : 0,
    transform: [{ translateX: interpolate(shine.value, [0, 1], [-60, MAX_WIDTH]) }, { skewX: '-18deg' }],
  }));
  return (
    <Animated.View
      aria-hidden
      style={[styles.card, { backgroundColor: colors.text }, raisedShadow(colors.shadow, isDark), cardStyle]}
    >
      <Animated.View style={[styles.icon, { backgroundColor: colors.primaryButton }, iconStyle]}>
        <Icon name="flash" size={22} color={colors.onPrimaryButton} />
      </Animated.View>
      <View style={styles.texts}>
        <Animated.View style={textStyle}>
          <Text variant="h4" color={colors.background}>
            {t('Workout started')}
          </Text>
        </Animated.View>
        <Animated.View style={[styles.line, { backgroundColor: colors.primaryButton }, lineStyle]} />
      </View>
      <Animated.View
        style={[styles.shine, { backgroundColor: colorWithOpacity(colors.background, 0.22) }, shineStyle]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    minWidth: MIN_WIDTH,
    maxWidth: MAX_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    paddingRight: spacing['2xl'],
    borderRadius: 32,
    overflow: 'hidden',
  },
  icon: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1, gap: spacing.xs },
  line: { height: 3, borderRadius: 1.5, transformOrigin: 'left' },
  shine: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 40 },
});
