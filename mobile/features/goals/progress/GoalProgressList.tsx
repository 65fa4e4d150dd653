import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { summarizeGoal } from '@corvanta/shared/src/goals/goalMath';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import {
  computeGoalKeptRate,
  computeGoalMonthDots,
  computeGoalRecentDays,
} from '@corvanta/shared/src/goals/goalStatistics';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { TileGrid } from '#/components/lists/TileGrid';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { setGoalBreakdownView, useGoalBreakdownView } from '#/features/goals/goal-insights/breakdownView';
import { MonthDots } from '#/features/goals/goal-insights/MonthDots';
import { RecentDaysStrip } from '#/features/goals/goal-insights/RecentDaysStrip';
import { StreakMark } from '#/features/goals/goal-insights/StreakMark';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useLocalization } from '#/lib/localization/useLocalization';

interface GoalsWithDays {
  all: readonly GoalInstance[];
  entriesOf: (goalInstanceId: string) => readonly LoggedDay[];
}

interface GoalProgressListProps {
  /** With what was logged for them. Undefined until all have been read. */
  goals: GoalsWithDays | undefined;
  today: string;
  /** For goals without a colour of their own. */
  accent: string;
  onOpen?: ((goal: GoalInstance) => void) | undefined;
}

const VIEWS = [
  { value: 'gallery', label: phrase('Months') },
  { value: 'list', label: phrase('Four weeks') },
] as const;
const BONES = [0, 1, 2];

/** Somebody's goals, each with its latest days. */
export function GoalProgressList({ goals, today, accent, onOpen }: GoalProgressListProps) {
  const { t } = useLocalization();
  const view = useGoalBreakdownView();
  return (
    <View style={styles.gap}>
      <SegmentedControl
        items={VIEWS.map(({ value, label }) => ({ value, label: t(label) }))}
        value={view}
        onChange={setGoalBreakdownView}
      />
      <TileGrid leastWidth={300}>
        {goals?.all.map((goal) => (
          <GoalProgressCard
            key={goal.goalInstanceId}
            goal={goal}
            entries={goals.entriesOf(goal.goalInstanceId)}
            accent={goal.accentColor ?? accent}
            today={today}
            showsMonths={view === 'gallery'}
            onOpen={onOpen}
          />
        )) ?? BONES.map((bone) => <Bone key={bone} height={132} borderRadius={16} delay={100 * bone} />)}
      </TileGrid>
    </View>
  );
}

interface GoalProgressCardProps extends Pick<GoalProgressListProps, 'onOpen'> {
  goal: GoalInstance;
  entries: readonly LoggedDay[];
  accent: string;
  today: string;
  showsMonths: boolean;
}

function GoalProgressCard({ goal, entries, accent, today, showsMonths, onOpen }: GoalProgressCardProps) {
  const { t } = useLocalization();
  const { name } = goal;
  const { streak } = summarizeGoal(goal, entries, today);
  const rate = computeGoalKeptRate(goal, entries, today);
  const status = rate === null ? t('Just begun') : t('{percent}% kept', { percent: Math.round(rate * 100) });
  return (
    <Card
      accessibilityLabel={t('{goal}, {status}', { goal: name, status })}
      accessibilityHint={streak > 1 ? t('Streak: {count}', { count: streak }) : undefined}
      onPress={onOpen && (() => onOpen(goal))}
      style={styles.gap}
    >
      <View style={styles.head}>
        <GoalIcon iconKind={goal.iconKind} iconValue={goal.iconValue} accentColor={accent} size={36} />
        <View style={styles.texts}>
          <Text variant="bodyLarge" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="bodySmall" color="textSecondary">
            {status}
          </Text>
        </View>
        {streak > 1 && <StreakMark streak={streak} color={accent} />}
      </View>
      {showsMonths ? (
        <MonthDots months={computeGoalMonthDots(goal, entries, today)} accent={accent} />
      ) : (
        <RecentDaysStrip days={computeGoalRecentDays(goal, entries, today)} accent={accent} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  gap: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
