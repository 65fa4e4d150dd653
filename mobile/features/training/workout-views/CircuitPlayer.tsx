import { useMemo } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { CircuitControls } from './circuit/CircuitControls';
import { CircuitEnd } from './circuit/CircuitEnd';
import { circuitIntervalHandoff } from './circuit/circuitPlayback';
import { CircuitStage } from './circuit/CircuitStage';
import {
  buildCircuitSteps,
  circuitOrderOf,
  circuitRoundCount,
  type CircuitStep,
} from './circuit/circuitSteps';
import { intervalTimer } from './intervalTimer';
import { useCircuitPlayer } from './circuit/useCircuitPlayer';
import type { WorkoutGroup } from './groups/workoutGroups';

interface CircuitPlayerProps {
  group: WorkoutGroup;
  workoutLogId: string | null;
  /** Writes the steps that were done into the workout. */
  onCompleteSteps: (steps: readonly CircuitStep[]) => void;
  onRequestPlay?: (() => void) | undefined;
  onAddRound: () => void;
  onClose: () => void;
}

/** Below this its texts do not fit into the ring. */
const LEAST_RING = 136;
/** Half of the column that wide screens have. */
const MOST_RING = 340;
/** What stands above and below the ring, down to the tab bar. */
const BESIDE_RING = { upright: 428, across: 248 };
/** The way to the interval timer, with the gap above it. */
const TIMER_BUTTON = 72;

/** Leads through a group's sets, round by round, by time and sound. */
export function CircuitPlayer({ group, workoutLogId, onAddRound, onClose, ...handlers }: CircuitPlayerProps) {
  const { t } = useLocalization();
  const { groupId, groupLabel, groupColor } = group;
  const entries = useWorkoutEntries((all) => all);
  const exercises = useMemo(
    () =>
      entries
        .filter((entry) => entry.exerciseGroupId === groupId)
        .map((exercise) => ({ entryKey: getWorkoutEntryKey(exercise), exercise })),
    [entries, groupId],
  );
  const steps = useMemo(() => buildCircuitSteps(exercises), [exercises]);
  const player = useCircuitPlayer({ groupId, title: groupLabel, workoutLogId, steps, ...handlers });
  const { state, nowMs, isRunning } = player;
  const paddingBottom = useTabBarPadding(24);
  const { width, height } = useWindowDimensions();
  const isAcross = width > height;
  const openTimer = intervalTimer.use().open;
  const ringRoom =
    height -
    paddingBottom -
    BESIDE_RING[isAcross ? 'across' : 'upright'] -
    (openTimer && !isAcross ? TIMER_BUTTON : 0);
  const step = steps.find(({ id }) => id === state.stepId);
  // Where each exercise is done to its end, it has rounds of its own.
  const isByExercise = circuitOrderOf(exercises) === 'circuit';
  const rounds = circuitRoundCount(
    isByExercise ? steps.filter(({ entryKey }) => entryKey === step?.entryKey) : steps,
  );

  const handOff = openTimer && circuitIntervalHandoff(exercises, steps, state, nowMs);
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.player, { paddingBottom }]}
    >
      <View style={styles.header}>
        <View style={[styles.mark, { backgroundColor: groupColor }]} />
        <Text variant="h4" numberOfLines={1} style={styles.grow}>
          {groupLabel}
        </Text>
        {step && (rounds > 1 || !isByExercise) && (
          <Text variant="h4" role="none" color="textSecondary">
            {t('Round {{round}} of {{rounds}}', { round: step.round, rounds })}
          </Text>
        )}
        <IconHitboxButton accessibilityLabel={t('Close the circuit')} onPress={onClose} style={styles.close}>
          <Icon name="close" size={26} />
        </IconHitboxButton>
      </View>
      {state.phase === 'complete' ? (
        <CircuitEnd
          isAllDone={steps.every((step) => step.completed)}
          onPlay={player.togglePlay}
          onAddRound={isByExercise ? undefined : onAddRound}
          onClose={onClose}
        />
      ) : (
        <View style={isAcross ? styles.across : styles.upright}>
          <View style={isAcross && styles.grow}>
            <CircuitStage
              {...{ state, steps, nowMs }}
              ringSize={Math.round(Math.max(LEAST_RING, Math.min(MOST_RING, width * 0.72, ringRoom)))}
            />
          </View>
          <View style={isAcross && styles.grow}>
            <CircuitControls
              state={state}
              isRunning={isRunning}
              onTogglePlay={player.togglePlay}
              onFinish={player.finish}
              onSkip={player.skip}
              onRestart={player.restartPhase}
            />
          </View>
        </View>
      )}
      {handOff && (
        <Button
          variant="secondary"
          icon="expand"
          title={t('Open the interval timer')}
          onPress={() => {
            onClose();
            openTimer?.({ groupId, title: groupLabel, color: groupColor }, handOff);
          }}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  player: { flexGrow: 1, paddingHorizontal: spacing.lg, paddingTop: spacing.xs, gap: spacing.xl },
  upright: { flexGrow: 1, gap: spacing.xl, justifyContent: 'space-between' },
  across: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xl },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: { width: 6, height: 24, borderRadius: 3 },
  grow: { flex: 1 },
  close: { width: 40, height: 44 },
});
