import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DragDeleteZone } from '#/components/drag-delete/DragDeleteZone';
import { useDragDeleteZone } from '#/components/drag-delete/useDragDeleteZone';
import { Bone } from '#/components/kit/Bone';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useGoalLayout } from '#/features/goals/goal-records/goalLayout';
import { useSelectedGoalDay } from '#/features/goals/goal-records/selectedDay';
import { useStarterGoal } from '#/features/goals/goal-records/useStarterGoal';
import { useNewsInView } from '#/hooks/useNewsInView';
import { useToday } from '#/hooks/useToday';
import { useGetGoalInvites } from '#/lib/api/hooks/useGetGoalInvites.generated';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useIsWorkspaceActive } from '#/shell/requests/activeWorkspace';
import { useGoalsRefreshControl } from '#/features/goals/goal-records/useGoalsRefreshControl';
import { FirstRun } from './FirstRun';
import { GoalIdeas } from './GoalIdeas';
import { GoalList } from './GoalList';
import { TaskList } from './TaskList';
import { useDueGoals } from '#/features/goals/goal-records/useDueGoals';
import { useIsDeviceFilling } from '#/features/goals/goal-records/useIsDeviceFilling';

interface GoalsTodayProps {
  accent: string;
  /** Stands above the list. */
  header?: ReactNode;
}

const GoalInvites = createLazyPart<{ accent: string }>(
  async () => (await import('../shared-goals/GoalInvites')).GoalInvites,
);

const BONES = [0, 1, 2, 3];

/** The goals and tasks of a day, as the person has arranged them. */
export function GoalsToday({ accent, header }: GoalsTodayProps) {
  const today = useToday();
  const day = useSelectedGoalDay(today);
  const bin = useDragDeleteZone();
  const [isDragging, setDragging] = useState(false);
  const goals = useDueGoals(day, today);
  const refreshControl = useGoalsRefreshControl();
  const awaitsSync = useAwaitsFirstSync();
  const isFilling = useIsDeviceFilling();
  // Headings that came later would push the goals down.
  const { loaded: isArranged } = useGoalLayout();
  const isFirstComing = useStarterGoal();
  const hasInvites = (useGetGoalInvites().data?.data.length ?? 0) > 0;
  const isFocused = useIsFocused();
  useNewsInView(useIsWorkspaceActive('goals') && isFocused);
  return (
    <View style={styles.fill}>
      <WorkspaceScroll
        refreshControl={refreshControl}
        contentStyle={styles.content}
        beside={
          <>
            {hasInvites && <GoalInvites accent={accent} />}
            {goals &&
            isArranged &&
            !isFilling &&
            !((awaitsSync || isFirstComing) && goals.all.length === 0) ? (
              goals.all.length === 0 ? (
                <FirstRun accent={accent} />
              ) : (
                <GoalList {...{ accent, bin, day, today, goals }} onDragChange={setDragging} />
              )
            ) : (
              BONES.map((bone) => <Bone key={bone} height={68} borderRadius={16} delay={100 * bone} />)
            )}
            {!isFilling && <TaskList accent={accent} bin={bin} day={day} onDragChange={setDragging} />}
            {goals && !isFilling && day === today && <GoalIdeas {...{ accent, today }} goals={goals.all} />}
          </>
        }
      >
        {header && <View style={isDragging && styles.faded}>{header}</View>}
      </WorkspaceScroll>
      <DragDeleteZone zone={bin} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: spacing.md },
  faded: { opacity: 0.6 },
});
