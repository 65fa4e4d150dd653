import type { CoachingGoal } from '@corvanta/shared/src/coaching/goals/CoachingGoal';
import {
  defaultGoalAccent,
  goalIcon,
  goalProgressShare,
} from '@corvanta/shared/src/coaching/goals/goalMetrics';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';

interface CoachingGoalRowProps {
  goal: CoachingGoal;
  /** How it stands. */
  line: string;
  onPress: () => void;
}

/** A goal that a coach has set, for either of the two. */
export function CoachingGoalRow({ goal, line, onPress }: CoachingGoalRowProps) {
  const accent = goal.accentColor ?? defaultGoalAccent(goal.metric);
  const icon = goalIcon(goal);
  const share = goalProgressShare(goal);
  return (
    <Card padding="p-3" onPress={onPress} style={styles.row}>
      <GoalIcon iconKind={icon.kind} iconValue={icon.value} accentColor={accent} />
      <View style={styles.texts}>
        <Text variant="h4" numberOfLines={2}>
          {goal.name}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {line}
        </Text>
      </View>
      <ProgressRing size={32} stroke={4} progress={share} color={accent}>
        {share === 1 && <Icon name="checkmark" size={16} color={accent} />}
      </ProgressRing>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
