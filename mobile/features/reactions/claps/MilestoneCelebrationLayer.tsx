/*
 * Lets a component below it start a celebration at a point of the window, and draws it above the
 * page. The context hands down one function; it turns the point into the layer's own coordinates,
 * adds an entry to the state and sets a timer that removes it. Several entries can be on show at
 * once, each with its own id and timer.
 */
import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { CelebrationBurst } from './CelebrationBurst';

/**
 * `origin` is measured from the layer's corner here, not from the window's as in `Celebrate`.
 */
interface Celebration {
  id: number;
  origin: readonly [number, number];
  milestone: number;
  label: string;
}

type Celebrate = (origin: readonly [number, number], milestone: number, label: string) => void;

/**
 * Without a layer above, celebrating does nothing, so a button still works there.
 */
const CelebrationContext = createContext<Celebrate>(() => {});

/** Celebrates a milestone of claps at a point of the window. */
export const useMilestoneCelebration = () => useContext(CelebrationContext);

/**
 * Has to outlast the burst, whose label is gone after 970 ms; a shorter time would cut it off.
 */
const SHOWN_MS = 1500;
const BOX = 320;

/** A ground above a page on which reached milestones rise out of their buttons. */
export function MilestoneCelebrationLayer({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState<readonly Celebration[]>([]);
  const ground = useRef<HostInstance>(null);
  const lastId = useRef(0);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    // The same set is changed in place later, so timers added after mount are cleared as well.
    const pending = timers.current;
    return () => {
      for (const timer of pending) clearTimeout(timer);
    };
  }, []);

  const celebrate = useCallback<Celebrate>(([x, y], milestone, label) => {
    // With the layer's top at 90, a window point of [180, 500] becomes [180, 410].
    ground.current?.measureInWindow((left, top) => {
      lastId.current += 1;
      const id = lastId.current;
      setShown((now) => [...now, { id, origin: [x - left, y - top], milestone, label }]);
      const timer = setTimeout(() => {
        timers.current.delete(timer);
        setShown((now) => now.filter((one) => one.id !== id));
      }, SHOWN_MS);
      timers.current.add(timer);
    });
  }, []);

  return (
    <CelebrationContext value={celebrate}>
      {children}
      <View ref={ground} collapsable={false} aria-hidden style={styles.ground}>
        {shown.map(({ id, origin: [x, y], milestone, label }) => (
          <View key={id} style={[styles.box, { left: x - BOX / 2, top: y - BOX / 2 }]}>
            <CelebrationBurst milestone={milestone} label={label} />
          </View>
        ))}
      </View>
    </CelebrationContext>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 998 },
  box: { position: 'absolute', width: BOX, height: BOX, alignItems: 'center', justifyContent: 'center' },
});
