/*
 * Lets somebody choose up to three goals and redraws a first week after each tap. The ordered list
 * of goals is the only state: the week, the reason shown and the button all follow from it. Its
 * first entry leads, so the order of tapping matters.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { ChoiceTile } from '#/components/inputs/ChoiceTile';
import { Card } from '#/components/kit/Card';
import { TileGrid } from '#/components/lists/TileGrid';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { useSettleStyle } from '../../kit/useSettleStyle';
import { GOALS, GOAL_KEYS, type GoalKey } from './goals.table';
import { WeekPreview } from './WeekPreview';
import { weekFor } from './weekFor';

/**
 * The lead text says "three" in words and has to change along with this.
 */
const MOST_GOALS = 3;

/** Somebody chooses what they train for, and sees at once what their week becomes. */
export function GoalShapingDemo({ onClose }: { onClose: () => void }) {
  // Starts with one goal, so a week is there to see from the beginning.
  const [goals, setGoals] = useState<GoalKey[]>(['strength']);
  const settle = useSettleStyle(goals);
  const week = weekFor(goals);
  // Undefined once the last goal is taken away. The button is then disabled, and a hint stands in
  // place of the reason.
  const [first] = goals;
  // A new goal goes to the end, so the leader stays. Taking the leader away moves the next one up:
  // strength and endurance without strength leaves endurance, and its reason is shown. The limit
  // isn't checked here; it is kept by disabling the unchosen tiles at three, while chosen ones can
  // still be taken back.
  const toggle = (goal: GoalKey) =>
    setGoals(goals.includes(goal) ? goals.filter((other) => other !== goal) : [...goals, goal]);
  return (
    <DemoPage
      onClose={onClose}
      title="What would you like to change?"
      lead="Choose up to three. The first one leads your week."
      footer={
        <NextStep
          label="Start with this week"
          disabled={!first}
          answer="That would be your first week. In this example, nothing was planned."
          onClose={onClose}
        />
      }
    >
      <TileGrid leastWidth={140}>
        {GOAL_KEYS.map((goal) => (
          <ChoiceTile
            key={goal}
            role="checkbox"
            picture={<ActivityIcon name={GOALS[goal].activity} size={44} />}
            label={GOALS[goal].label}
            selected={goals.includes(goal)}
            disabled={goals.length === MOST_GOALS && !goals.includes(goal)}
            onPress={() => toggle(goal)}
          />
        ))}
      </TileGrid>
      <Animated.View style={settle}>
        <Card style={styles.plan}>
          <Text variant="h4">Your first week</Text>
          <WeekPreview week={week} />
          <LiveRegion>
            <Text color="textSecondary">
              {first ? GOALS[first].reason : 'Choose a goal, and your days appear here.'}
            </Text>
          </LiveRegion>
        </Card>
      </Animated.View>
    </DemoPage>
  );
}

const styles = StyleSheet.create({ plan: { gap: spacing.lg } });
