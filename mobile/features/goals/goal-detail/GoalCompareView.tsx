import { shownGoalAmount } from '@corvanta/shared/src/goals/goalAmount';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { type GoalMemberSummary, goalMemberName } from '@corvanta/shared/src/goals/GoalMember';
import { formatGoalValue } from '@corvanta/shared/src/goals/goalTexts';
import { figureCredit, mergeAttributions } from '@corvanta/shared/src/health/garminCredits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useTiltProgress } from '#/hooks/tilt/useTiltProgress';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StreakMark } from '../goal-insights/StreakMark';

interface GoalCompareViewProps {
  goal: GoalInstance;
  accent: string;
  members: readonly GoalMemberSummary[];
}

const valueOf = ({ currentPeriodValue = 0 }: GoalMemberSummary) => currentPeriodValue;

const REVEAL_MS = 700;

/** The members from the first to the last. A lean of the phone shows how far each is, and so does a tap. */
export function GoalCompareView({ goal, accent, members }: GoalCompareViewProps) {
  const { t } = useLocalization();
  const credits = members.map((one) => figureCredit(one.includesGarminData, one.dataAttribution));
  const credit = mergeAttributions(credits.map((one) => one && t(one)));
  const ranked = members.toSorted((a, b) => valueOf(b) - valueOf(a));
  const most = Math.max(0, ...members.map(valueOf));
  const lean = useSharedValue(0);
  const peek = useSharedValue(0);
  useTiltProgress({ output: lean });
  const reveal = useDerivedValue(() => Math.max(lean.value, peek.value));
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    peek.set(withTiming(isOpen ? 0 : 1, { duration: REVEAL_MS }));
    setIsOpen(!isOpen);
  };
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('Compare everybody')}
      accessibilityState={{ expanded: isOpen }}
      activeOpacity={1}
      haptic="selection"
      onPress={toggle}
      style={styles.bars}
    >
      <Text variant="bodySmall" color="textSecondary">
        {isOpen ? t('Tap to hide who leads') : t('Lean your phone or tap to see who leads')}
      </Text>
      {ranked.map((member, rank) => (
        <CompareBar
          key={`${member.creatorProfileId ?? ''}${rank}`}
          member={member}
          goal={goal}
          accent={accent}
          // Before anybody has logged, nobody is ahead.
          fraction={most > 0 ? valueOf(member) / most : 0}
          reveal={reveal}
        />
      ))}
      {credit && <SourceCredit text={t(credit)} />}
    </PressableOpacity>
  );
}

interface CompareBarProps {
  member: GoalMemberSummary;
  goal: GoalInstance;
  accent: string;
  fraction: number;
  reveal: Readonly<SharedValue<number>>;
}

function CompareBar({ member, goal, accent, fraction, reveal }: CompareBarProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { currentStreak = 0, creatorProfile } = member;
  const name = t(goalMemberName(member));
  const bar = useAnimatedStyle(() => ({
    width: `${Math.max(6, reveal.value * fraction * 100)}%`,
    opacity: 0.35 + 0.65 * reveal.value,
  }));
  const shown = useAnimatedStyle(() => ({ opacity: reveal.value }));
  return (
    <View style={styles.row}>
      <Avatar name={name} uri={creatorProfile?.profilePhoto?.fileUrl} size={36} />
      <View style={styles.middle}>
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {currentStreak > 1 && <StreakMark streak={currentStreak} color={accent} />}
          <Animated.View style={shown}>
            <Text variant="numberSmall">
              {t(formatGoalValue(goal.measurementType, shownGoalAmount(goal, valueOf(member)), goal.unit))}
            </Text>
          </Animated.View>
        </View>
        <View style={[styles.track, { backgroundColor: surface }]}>
          <Animated.View style={[styles.bar, { backgroundColor: accent }, bar]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  middle: { flex: 1, gap: spacing.xs },
  texts: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  bar: { height: 8, borderRadius: 4 },
});
