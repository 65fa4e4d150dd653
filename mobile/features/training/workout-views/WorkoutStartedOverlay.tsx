import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StartedCard } from './started/StartedCard';
import { startToPlay } from './started/startToPlay';
import { useIsWorkoutInView } from './useIsWorkoutInView';

/** Greets each start of a workout once, if the person comes to see it while it is fresh. */
export function WorkoutStartedOverlay({ startedAtMs }: { startedAtMs: number | null }) {
  const visible = useIsWorkoutInView();
  const lastSeenAtMs = useRef<number | null>(null);
  const [shownAtMs, setShownAtMs] = useState<number | null>(null);
  useEffect(() => {
    const decision = startToPlay({
      startedAtMs,
      lastSeenAtMs: lastSeenAtMs.current,
      visible,
      nowMs: Date.now(),
    });
    if (decision === 'wait') return;
    lastSeenAtMs.current = startedAtMs;
    // oxlint-disable-next-line react/set-state-in-effect -- the time decides, and it is no part of a draw
    if (decision === 'play') setShownAtMs(startedAtMs);
  }, [startedAtMs, visible]);
  if (shownAtMs === null) return null;
  return (
    <View style={styles.place}>
      <StartedCard key={shownAtMs} startedAtMs={shownAtMs} onDone={() => setShownAtMs(null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 12, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
});
