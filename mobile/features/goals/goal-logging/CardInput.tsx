import { getEmojiOptions } from '@corvanta/shared/src/goals/emojiTheme';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { isAutomatic } from '@corvanta/shared/src/goals/isAutomatic';
import { goalStep } from '@corvanta/shared/src/goals/water';
import { StyleSheet, View } from 'react-native';
import { useSpokenStep } from '#/components/pickers/useSpokenStep';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { AutoSyncBadge } from './AutoSyncBadge';
import { CardEmojiInput, CardPips } from './CardInputs';
import { CheckControl } from './CheckControl';
import { StarRating } from './StarRating';
import { StepButton } from './StepButton';
import { TimerControl } from './TimerControl';
import type { GoalChanges } from './useGoalChanges';

interface CardInputProps {
  goal: GoalInstance;
  accent: string;
  value: number;
  isComplete: boolean;
  changes: GoalChanges;
}

/** What people do today, and can count at a glance. */
const MOST_PIPS = 10;
const hasPips = ({ measurementType, target, cadence }: GoalInstance) =>
  measurementType === 'GOAL_COUNT' && cadence === 'DAILY' && Boolean(target) && (target ?? 0) <= MOST_PIPS;

/** What logs a goal with one press, at the end of its card. */
export function CardInput({
  goal,
  accent,
  value,
  isComplete,
  changes,
  day,
  standing,
}: CardInputProps & { day: string; standing: string }) {
  const { t } = useLocalization();
  const sayStep = useSpokenStep(standing);
  const step = goalStep(goal, getCurrentMeasurementSystem());
  const add = (delta: number) => {
    sayStep();
    changes.add(goal, delta);
  };
  if (isAutomatic(goal))
    return (
      <AutoSyncBadge accent={accent} source={goal.trackingSource} metric={goal.trackingConfig?.metric} />
    );
  switch (goal.measurementType) {
    case 'CHECKBOX':
      return (
        <CheckControl
          done={value > 0}
          accent={accent}
          accessibilityLabel={goal.name}
          onToggle={() => changes.toggle(goal)}
        />
      );
    case 'EMOJI_CHOICE':
      return (
        <CardEmojiInput
          emojis={getEmojiOptions(goal)}
          value={value}
          onPick={(next) => changes.set(goal, next)}
        />
      );
    case 'COUNTDOWN_TIMER':
      return <TimerControl goal={goal} accent={accent} day={day} isComplete={isComplete} />;
    case 'COUNTER':
    case 'GOAL_COUNT':
      return (
        <View style={styles.steps}>
          {value > 0 && (
            <StepButton
              compact
              icon="remove"
              accessibilityLabel={t('One less: {goal}', { goal: goal.name })}
              accent={accent}
              onPress={() => add(-step)}
            />
          )}
          <StepButton
            compact
            filled
            icon="add"
            accessibilityLabel={t('One more: {goal}', { goal: goal.name })}
            accent={accent}
            onPress={() => add(step)}
          />
        </View>
      );
    case 'STAR_RATING':
      return null;
  }
}

/** What needs the card's width. */
export function LowerCardInput({ goal, accent, value, changes }: CardInputProps) {
  if (isAutomatic(goal)) return null;
  const set = (next: number) => changes.set(goal, next);
  if (goal.measurementType === 'STAR_RATING') {
    return (
      <View style={styles.lower}>
        <StarRating value={value} accent={accent} size={28} onRate={set} />
      </View>
    );
  }
  if (!hasPips(goal)) return null;
  return (
    <View style={styles.lower}>
      <CardPips value={value} count={goal.target ?? 0} accent={accent} onSet={set} />
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: 12 },
  lower: { paddingLeft: 56 },
});
