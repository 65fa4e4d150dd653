import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { XPBadge } from '#/components/xp/XPBadge';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { scaledTo } from '#/platform/appearance/scaledTo';
import { Confetti } from './Confetti';

interface CompletionHeroProps {
  title: string;
  /** When it was. */
  line: string;
  xp: number;
  hasRecords: boolean;
  /** The workout has only just ended. */
  celebrates: boolean;
  hasConfetti: boolean;
}

/** With the usual mass of 4 the tick would tremble for seven seconds. */
const SPRING = { mass: 1, damping: 11, stiffness: 160 };

export function CompletionHero({
  title,
  line,
  xp,
  hasRecords,
  celebrates,
  hasConfetti,
}: CompletionHeroProps) {
  useAnnouncedPage(title);
  const { primaryButton, onPrimaryButton } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(celebrates ? 0.4 : 1);
  useEffect(() => {
    scale.set(reducedMotion ? 1 : withSpring(1, SPRING));
  }, [reducedMotion, scale]);
  const landing = useAnimatedStyle(() => scaledTo(scale.value));
  return (
    <View style={styles.hero}>
      <View>
        {hasConfetti && <Confetti />}
        <Animated.View
          aria-hidden
          style={[styles.halo, { backgroundColor: colorWithOpacity(primaryButton, 0.18) }, landing]}
        >
          <View style={[styles.disc, { backgroundColor: primaryButton }]}>
            <Icon
              name={hasRecords ? 'trophy' : 'checkmark'}
              size={hasRecords ? 36 : 44}
              color={onPrimaryButton}
            />
          </View>
        </Animated.View>
      </View>
      <View style={styles.texts}>
        <Text variant="h1" align="center" numberOfLines={3}>
          {title}
        </Text>
        <Text color="textSecondary" align="center">
          {line}
        </Text>
      </View>
      {xp > 0 && <XPBadge size="lg" text={xpLabel(xp, true)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.lg },
  halo: { width: 104, height: 104, borderRadius: 52, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 76, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: spacing.xs },
});
