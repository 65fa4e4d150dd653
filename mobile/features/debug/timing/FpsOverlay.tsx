import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '#/components/type/Text';
import { type FrameStats, useFrameStats } from './useFrameStats';

/** How smoothly the app draws, in a corner of every screen. */
export function FpsOverlay() {
  const { top } = useSafeAreaInsets();
  const stats = useFrameStats();
  return (
    <View aria-hidden style={[styles.badge, { top: top + 4 }]}>
      {stats ? (
        <>
          <Text style={styles.figures}>
            <Text style={[styles.figures, { color: colorOf(stats) }]}>{`UI ${stats.uiFps}`}</Text>
            {`  JS ${stats.jsFps}  ${stats.estimatedHz}Hz`}
          </Text>
          <Text style={styles.quiet}>{`worst frame ${stats.worstFrameMs}ms`}</Text>
        </>
      ) : (
        <Text style={styles.quiet}>FPS…</Text>
      )}
    </View>
  );
}

export function colorOf({ uiFps, estimatedHz }: Pick<FrameStats, 'uiFps' | 'estimatedHz'>): string {
  if (uiFps >= estimatedHz - 10) return '#4ADE80';
  return uiFps >= 50 ? '#FACC15' : '#F87171';
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 8,
    zIndex: 100,
    pointerEvents: 'none',
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.78)',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  figures: {
    color: '#FFFFFF',
    fontSize: 11,
    lineHeight: 15,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
  },
  quiet: { color: 'rgba(255,255,255,0.65)', fontSize: 10, lineHeight: 13, fontVariant: ['tabular-nums'] },
});
