import { INTERVAL_SEGMENT_COLORS, kindOfWork } from '@corvanta/shared/src/training/intervals/blueprint';
import type { IntervalLiveState } from '@corvanta/shared/src/training/intervals/intervalSession';
import type { IntervalStep } from '@corvanta/shared/src/training/intervals/intervalSteps';
import { StyleSheet, View } from 'react-native';

interface SessionBarProps {
  steps: readonly IntervalStep[];
  state: IntervalLiveState;
}

/** So many parts with gaps between them would be wider than a phone. */
const MANY = 60;

/** The whole session at a glance: each part as long as it takes, and pale until it is done. */
export function SessionBar({ steps, state }: SessionBarProps) {
  const parts = toParts(steps, state);
  return (
    <View aria-hidden style={[styles.bar, parts.length < MANY && styles.spaced]}>
      {parts.map(({ key, seconds, color, opacity }) => (
        <View key={key} style={[styles.part, { flexGrow: seconds, backgroundColor: color, opacity }]} />
      ))}
    </View>
  );
}

const [AHEAD, UNDER_WAY, DONE] = [0.25, 0.6, 1];

function toParts(steps: readonly IntervalStep[], state: IntervalLiveState) {
  const { phase, currentIndex, completedStepIds, isComplete } = state;
  const done = new Set(completedStepIds);
  const isResting = phase === 'rest' && !isComplete;
  return steps.flatMap(({ id, phase: kind, targetSeconds, restSeconds }, index) => {
    const isCurrent = index === currentIndex && !isComplete;
    const work = {
      key: id,
      seconds: targetSeconds,
      color: INTERVAL_SEGMENT_COLORS[kindOfWork(kind)],
      opacity: done.has(id) ? DONE : isCurrent ? UNDER_WAY : AHEAD,
    };
    // After the last step there is no rest.
    if (restSeconds <= 0 || index === steps.length - 1) return work;
    const rest = {
      key: `${id}:rest`,
      seconds: restSeconds,
      color: INTERVAL_SEGMENT_COLORS.recovery,
      opacity: isCurrent && isResting ? UNDER_WAY : done.has(id) ? DONE : AHEAD,
    };
    return [work, rest];
  });
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 10, borderRadius: 5, overflow: 'hidden' },
  spaced: { gap: 2 },
  part: { flexBasis: 0 },
});
