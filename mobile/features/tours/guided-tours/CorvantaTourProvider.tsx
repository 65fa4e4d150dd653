import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAnySheetOpen } from '#/components/sheet/openSheets';
import { useLatest } from '#/hooks/useLatest';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import type { ShownStep } from './TourOverlay';
import { TourContext, type Zone } from './tourContext';
import { acquireTourLock, releaseTourLock } from './tourLock';
import type { TourDefinition } from './tourRegistry';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Most people have seen all tours. */
const TourOverlay = createLazyPart(async () => (await import('./TourOverlay')).TourOverlay);

interface CorvantaTourProviderProps {
  tour: TourDefinition;
  /** Lies over the screen that it explains, and lets touches through. */
  isOver?: boolean;
  /** Told when the tour is seen, and when it has gone. */
  onPresentedChange?: ((isPresented: boolean) => void) | undefined;
  children: ReactNode;
}

/** Leads people through the zones of a screen. */
export function CorvantaTourProvider({
  tour,
  isOver = false,
  onPresentedChange,
  children,
}: CorvantaTourProviderProps) {
  const zones = useRef(new Map<string, Zone>());
  const [shown, setShown] = useState<ShownStep | null>(null);
  const navigation = useNavigation();

  const stop = useCallback(() => {
    releaseTourLock(tour.id);
    setShown(null);
  }, [tour]);

  /** A zone that isn't there is passed over. */
  const show = useCallback(
    (from: number) => {
      const index = tour.steps.findIndex((key, place) => place >= from && zones.current.has(key));
      const zone = zones.current.get(tour.steps[index] ?? '');
      if (!zone?.view.current || !navigation.isFocused() || !acquireTourLock(tour.id)) return stop();
      const { view, ...texts } = zone;
      const there = tour.steps.filter((key) => zones.current.has(key));
      const counted = { position: there.indexOf(tour.steps[index] ?? ''), stepCount: there.length };
      view.current?.measureInWindow((x, y, width, height) => {
        const isHidden = width === 0 && height === 0; // another section of its page is open
        if (isHidden || !navigation.isFocused()) stop();
        else setShown({ index, ...counted, ...texts, place: { x, y, width, height } });
      });
    },
    [navigation, stop, tour],
  );

  const end = useCallback(() => {
    stop();
    void tour.markSeen().catch(reportUnexpected); // then it shows once more
  }, [stop, tour]);

  const latestIndex = useLatest(shown?.index);
  const goOn = useCallback(
    (index: number) =>
      tour.steps.slice(index + 1).some((key) => zones.current.has(key)) ? show(index + 1) : end(),
    [end, show, tour],
  );
  const isPresented = shown !== null;
  const tellPresented = useLatest(onPresentedChange);
  useEffect(() => tellPresented.current?.(isPresented), [isPresented, tellPresented]);

  /** Somebody has turned the phone: what the step points at stands elsewhere now. */
  const showAgain = () => {
    if (latestIndex.current !== undefined) show(latestIndex.current);
  };

  useEffect(() => onAppPhaseChange((phase) => phase !== 'active' && stop()), [stop]);
  useEffect(() => () => releaseTourLock(tour.id), [tour]);
  // A main tab stays mounted while another one is open, and its tour would keep all others from starting.
  const isFocused = useIsFocused();
  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- the navigator says when the screen is left
    if (!isFocused) stop();
  }, [isFocused, stop]);

  const handle = useMemo(
    () => ({
      start: () => {
        if (!isAnySheetOpen()) show(0);
      },
      complete: (stepKey: string) => {
        const index = latestIndex.current;
        if (index !== undefined && tour.steps[index] === stepKey) goOn(index);
      },
      register: (stepKey: string, zone: Zone) => {
        zones.current.set(stepKey, zone);
        return () => {
          zones.current.delete(stepKey);
          // Drawn anew, it is back at once. A control that has really gone can't be explained.
          queueMicrotask(() => {
            const isShown = tour.steps[latestIndex.current ?? -1] === stepKey;
            if (isShown && !zones.current.has(stepKey)) stop();
          });
        };
      },
    }),
    [goOn, latestIndex, show, stop, tour],
  );
  return (
    <TourContext value={handle}>
      <View collapsable={false} onLayout={showAgain} style={[styles.fill, isOver && styles.over]}>
        {children}
        {shown && <TourOverlay step={shown} onNext={() => goOn(shown.index)} onSkip={end} />}
      </View>
    </TourContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, over: { pointerEvents: 'box-none' } });
