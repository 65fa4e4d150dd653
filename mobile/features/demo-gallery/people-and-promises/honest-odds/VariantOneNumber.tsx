import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { DemoPage } from '../../kit/DemoPage';
import { InviteButton } from './InviteButton';
import { SourceList } from './SourceList';
import { MOST_STEPS, TOGETHER_ACCENT } from './study.table';

const FACTS: readonly { icon: IconName; text: string }[] = [
  { icon: 'podium-outline', text: '+920 steps a day with a weekly leaderboard' },
  { icon: 'time-outline', text: '40% longer workouts with 10+ people' },
  { icon: 'footsteps-outline', text: 'Exercise is socially contagious' },
];

/** One figure that people remember, and the ways to it. */
export function VariantOneNumber({ onClose }: { onClose: () => void }) {
  const reduced = useReducedMotion();
  return (
    <DemoPage
      onClose={onClose}
      title="Friends make you move"
      lead="People who saw each other’s steps every week walked that much more."
      footer={<InviteButton />}
    >
      <View style={styles.number}>
        <View style={styles.figure}>
          <Text color={TOGETHER_ACCENT} style={styles.huge}>
            +
          </Text>
          <AnimatedNumber
            value={MOST_STEPS}
            duration={1000}
            color={TOGETHER_ACCENT}
            style={styles.huge}
            accessibilityLabel={`${MOST_STEPS} more steps a day`}
          />
        </View>
        <Text variant="h3">steps a day</Text>
      </View>
      <View style={styles.facts}>
        {FACTS.map((fact, index) => (
          <Fact key={fact.text} {...fact} index={index} reduced={reduced} />
        ))}
      </View>
      <SourceList />
    </DemoPage>
  );
}

interface FactProps {
  icon: IconName;
  text: string;
  index: number;
  reduced: boolean;
}

const Fact = ({ icon, text, index, reduced }: FactProps) => (
  <Animated.View
    {...(!reduced && { entering: FadeInDown.delay(1100 + 120 * index).duration(300) })}
    style={styles.fact}
  >
    <Icon name={icon} size={26} color={TOGETHER_ACCENT} />
    <Text variant="labelSmall" align="center" color="textSecondary">
      {text}
    </Text>
  </Animated.View>
);

const styles = StyleSheet.create({
  number: { alignItems: 'center', paddingVertical: spacing.xl },
  figure: { flexDirection: 'row' },
  huge: {
    fontSize: 104,
    lineHeight: 116,
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontVariant: ['tabular-nums'],
    letterSpacing: -4,
  },
  facts: { flexDirection: 'row', gap: spacing.md },
  fact: { flex: 1, alignItems: 'center', gap: spacing.sm },
});
