import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { refreshCurrentUser } from '#/lib/session/currentUser';
import { subscribePoopActivation } from '#/shell/visibility/poopUnlock';
import type { PoopRainOverlay } from './rain/PoopRainOverlay';

/** Lets it rain over the whole app when the hidden log is found. Every button below still works. */
export function PoopRainHost() {
  const [Rain, setRain] = useState<typeof PoopRainOverlay | null>(null);
  const isRaining = useRef(false);
  const end = useCallback(() => {
    isRaining.current = false;
    setRain(null);
    void refreshCurrentUser().catch(() => {});
  }, []);
  useEffect(() => {
    const begin = async () => {
      if (isRaining.current) return;
      isRaining.current = true;
      try {
        const { PoopRainOverlay: Overlay } = await import('./rain/PoopRainOverlay');
        setRain(() => Overlay);
      } catch {
        end(); // a rain whose code can't be had is over
      }
    };
    return subscribePoopActivation(() => void begin());
  }, [end]);
  return (
    Rain && (
      <View aria-hidden style={styles.sky}>
        <Rain onDone={end} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 999, overflow: 'hidden' },
});
