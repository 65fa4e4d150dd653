/*
 * Owns the controller of the lights, draws their field behind the children and shares both the
 * controller and the screen's facts through context. A change of page applies a new plan to the
 * lights. The context also carries cutLights, which puts the lights out for a moment and brings
 * them back through a chain of timers.
 */
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { withTiming } from 'react-native-reanimated';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { AuroraField } from './AuroraField';
import {
  type AuroraController,
  applyAuroraPlan,
  auroraInhale,
  auroraRebloom,
  useAuroraController,
} from './auroraController';
import { AuroraShellContext } from './auroraShellContext';

interface AuroraShellProps {
  /** The kind of page that is shown; the lights move when it changes. */
  page: string;
  children?: ReactNode;
}

/** Lays the field of lights under its pages and hands them its controls. */
export function AuroraShell({ page, children }: AuroraShellProps) {
  const controller = useAuroraController();
  const { width: screenWidth, height: screenHeight } = useWindowDimensions();
  const reduceMotion = useReducedMotion();
  // Runs on mount as well, so the first page gets its plan too.
  useEffect(() => applyAuroraPlan(controller, page, null, reduceMotion), [controller, page, reduceMotion]);
  const cutLights = useLightCut(controller, page, reduceMotion);
  // Memoized so that the context's readers render again only when one of these values changes.
  const shell = useMemo(
    () => ({ controller, screenWidth, screenHeight, reduceMotion, cutLights }),
    [controller, cutLights, reduceMotion, screenHeight, screenWidth],
  );
  return (
    <AuroraShellContext value={shell}>
      <View style={styles.shell}>
        <AuroraField controller={controller} screenWidth={screenWidth} screenHeight={screenHeight} />
        {children}
      </View>
    </AuroraShellContext>
  );
}

/** When the lights are out, when they come back, and when they may be cut again. */
const OUT_MS = 950;
const BACK_MS = 2250;
/**
 * The fade back ends at 2250 + 400 = 2650 ms, so a new cut cannot start in the middle of it.
 */
const READY_MS = 3400;

function useLightCut(controller: AuroraController, page: string, reduceMotion: boolean) {
  // Also serves as the lock: a list that is not empty means a cut is under way.
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const latest = useLatest({ page, reduceMotion });
  useEffect(
    () => () => {
      // The list is read at unmount, not at mount, since each cut replaces the array.
      for (const timer of timers.current) clearTimeout(timer);
    },
    [],
  );
  return useMemo(
    () => () => {
      // A second call during a cut is dropped, not queued.
      if (latest.current.reduceMotion || timers.current.length > 0) return;
      auroraInhale(controller, OUT_MS);
      timers.current = [
        setTimeout(() => controller.master.set(withTiming(1, { duration: 180 })), OUT_MS),
        setTimeout(() => {
          controller.master.set(withTiming(0, { duration: 400 }));
          // Page is read when the timer fires, so moving to another page in the dark brings up
          // that page's lights.
          auroraRebloom(controller, latest.current.page, false);
        }, BACK_MS),
        setTimeout(() => {
          timers.current = [];
        }, READY_MS),
      ];
    },
    [controller, latest],
  );
}

const styles = StyleSheet.create({ shell: { flex: 1 } });
