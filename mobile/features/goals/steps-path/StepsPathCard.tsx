import { amountText } from '@corvanta/shared/src/units/numberText';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PATH, type Walker } from './pathRules';
import { useStepPathSeen } from './seenSteps';
import { STEPS_ACCENT, StepsPath } from './StepsPath';
import { useWalk } from './useWalk';

interface StepsPathCardProps {
  /** Whose steps they are. */
  ownerId: string;
  day: string;
  isToday: boolean;
  steps: number;
  /** How many steps lead to the flag. */
  finish: number;
  friends: readonly Walker[];
  /** What else the day came to, beside the steps. */
  figures?: ReactNode;
  onOpenHistory: () => void;
}

/** A day's steps as a walk, with the friends who are on their way, too. */
export function StepsPathCard({
  ownerId,
  day,
  isToday,
  steps,
  finish,
  friends,
  figures,
  onOpenHistory,
}: StepsPathCardProps) {
  const { t } = useLocalization();
  const [width, onLayout] = useShownWidth();
  const { walked, phase } = useWalk(steps, isToday, useStepPathSeen(ownerId, day));
  const left = Math.max(0, finish - steps);
  const line = left > 0 ? t('{left} to go', { left: amountText(left) }) : t('Flag reached');
  return (
    <Card padding="px-4 py-3" style={styles.card}>
      <View style={styles.head}>
        <PressableOpacity
          accessibilityLabel={t('{steps} steps', { steps: amountText(steps) })}
          accessibilityHint={line}
          onPress={onOpenHistory}
          style={styles.steps}
        >
          <View style={styles.count}>
            <Icon name="footsteps" size={18} color={STEPS_ACCENT} />
            <WalkedSteps walked={walked} />
          </View>
          <Text variant="caption" color="textSecondary" numberOfLines={1}>
            {line}
          </Text>
        </PressableOpacity>
        {figures && <View style={styles.figures}>{figures}</View>}
      </View>
      <View onLayout={onLayout} style={styles.window}>
        {width > 0 && <StepsPath {...{ ownerId, isToday, steps, finish, friends, width, walked, phase }} />}
      </View>
    </Card>
  );
}

/** Counts along with the walker. */
function WalkedSteps({ walked }: { walked: SharedValue<number> }) {
  const [shown, setShown] = useState(() => Math.round(walked.get()));
  useAnimatedReaction(
    () => Math.round(walked.value),
    (now, before) => {
      if (now !== before) scheduleOnRN(setShown, now);
    },
  );
  return <Text variant="number">{amountText(shown)}</Text>;
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xs },
  count: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  // Its number and line are longer than those of the figures beside it.
  steps: { flexShrink: 0, paddingRight: spacing.xs },
  // On small phones they have a line of their own. Phones would squeeze them first if they could shrink.
  figures: { flexGrow: 1, maxWidth: '100%', flexDirection: 'row' },
  window: { minHeight: PATH.height },
});
