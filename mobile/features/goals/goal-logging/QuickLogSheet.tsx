import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { summarizeGoal } from '@corvanta/shared/src/goals/goalMath';
import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { friendlyDayLabel } from '@corvanta/shared/src/goals/goalTexts';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { dayText } from '#/lib/localization/dayText';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GoalLogControl } from './GoalLogControl';
import { useGoalChanges } from './useGoalChanges';

interface QuickLogSheetProps {
  goal: GoalInstance;
  entries: readonly LoggedDay[];
  accent: string;
  /** The day to correct. The sheet closes without one. */
  day: string | null;
  onClose: () => void;
}

/** Fills in a day that was forgotten. */
export function QuickLogSheet({ goal, entries, accent, day, onClose }: QuickLogSheetProps) {
  const { t, language } = useLocalization();
  const changes = useGoalChanges(day ?? '');
  return (
    <BottomSheet
      visible={day !== null}
      onClose={onClose}
      title={goal.name}
      subtitle={day ? t(friendlyDayLabel(day, (date) => dayText(date, language))) : undefined}
    >
      {day && (
        <View style={styles.content}>
          <GoalLogControl
            goal={goal}
            accent={accent}
            value={summarizeGoal(goal, entries, day).todayValue}
            changes={changes}
          />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xl },
});
