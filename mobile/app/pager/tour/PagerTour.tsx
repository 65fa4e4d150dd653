import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsPageDrawn } from '#/components/kit/bonesShown';
import {
  RAIL_BAR_PADDING,
  RAIL_BAR_WIDTH,
  RAIL_TAB_HEIGHT,
  TAB_BAR_BOTTOM_MARGIN,
  TAB_BAR_HORIZONTAL_MARGIN,
  TAB_BAR_PILL_MIN_HEIGHT,
} from '#/components/tab-bar/tabBarMetrics';
import { useDuoLayout } from '#/components/two-pane/duoContexts';
import { spacing } from '#/components/type/tokens';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { consumeSuperNavTourReplayRequest } from '#/features/tours/guided-tours/superNavIntro';
import { useTour } from '#/features/tours/guided-tours/tourContext';
import { navigationWelcomeTour, superNavTour } from '#/features/tours/guided-tours/tourRegistry';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { useLocalization } from '#/lib/localization/useLocalization';
import { subscribeSuperNavGesture } from '#/shell/requests/chatToggle';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { pagerTourDue } from './pagerTourDue';
import { DoubleTapDemo, HoldDemo, SwipeDemo } from './SuperNavTourOverlay';

interface PagerTourProps {
  due: 'moving' | 'tabs';
  metas: readonly WorkspaceMeta[];
  index: number;
  isImmersive: boolean;
  /** Keeps all panes awake, so that they are there when somebody swipes. */
  setTourWarm: (isShown: boolean) => void;
}

/** People see what they did before they are told the next thing. */
const DONE_MS = 700;
const START_DELAY_MS = 550;

/** Shows people around their workspaces, by letting them move. */
export function PagerTour({ due, isImmersive, setTourWarm, ...pager }: PagerTourProps) {
  const isFocused = useIsFocused();
  const presence = useWorkoutPresence();
  // Nobody is shown around in the middle of a workout.
  const mayRun = isFocused && !isImmersive && presence === 'none';
  const hasShown = useRef(false);
  const note = (isShown: boolean) => {
    setTourWarm(isShown);
    if (isShown) hasShown.current = true;
    else if (hasShown.current) pagerTourDue.set(null);
  };
  useEffect(() => () => setTourWarm(false), [mayRun, setTourWarm]);
  if (!mayRun) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.over]}>
      <CorvantaTourProvider
        isOver
        tour={due === 'moving' ? superNavTour : navigationWelcomeTour}
        onPresentedChange={note}
      >
        {due === 'moving' ? <MovingZones {...pager} /> : <TabsZone {...pager} />}
        <Start />
      </CorvantaTourProvider>
    </View>
  );
}

/** It was decided already that the tour is wanted. */
function Start() {
  const tour = useTour();
  const isDrawn = useIsPageDrawn();
  useEffect(() => {
    if (!isDrawn) return undefined;
    consumeSuperNavTourReplayRequest();
    const timer = setTimeout(() => tour?.start(), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isDrawn, tour]);
  return null;
}

type ZonesProps = Pick<PagerTourProps, 'metas' | 'index'>;

function MovingZones({ metas, index }: ZonesProps) {
  const { t } = useLocalization();
  const { railTabBar } = useDuoLayout();
  useDoneByHand(index);
  const hasCenter = metas[index]?.key !== 'workout';
  if (railTabBar) {
    return (
      <OverBar isDotsAlone>
        <TourZone
          isTried
          stepKey="hold"
          name={t('There is more beside this')}
          description={t('Press the dots below, and pick another workspace. Try it.')}
          demo={<HoldDemo metas={metas} />}
          style={styles.zone}
        />
      </OverBar>
    );
  }
  return (
    <>
      <OverBar>
        <TourZone
          isTried
          stepKey="swipe"
          name={t('There is more beside this')}
          description={t('Swipe sideways over the tabs to get to the next workspace. Try it.')}
          demo={<SwipeDemo metas={metas} />}
          style={styles.zone}
        />
      </OverBar>
      <OverBar>
        <TourZone
          isTried
          stepKey="hold"
          name={t('Or go straight to one')}
          description={t(
            'Hold the tabs, slide to a workspace and let go. Pressing the dots lists them, too.',
          )}
          demo={<HoldDemo metas={metas} />}
          style={styles.zone}
        />
      </OverBar>
      {hasCenter && (
        <OverBar>
          <TourZone
            isTried
            stepKey="chat"
            name={t('Your chat is two taps away')}
            description={t('Tap the round button in the middle twice, from wherever you are.')}
            demo={<DoubleTapDemo metas={metas.slice(index)} />}
            style={styles.zone}
          />
        </OverBar>
      )}
    </>
  );
}

/** Goes on when somebody has moved, or opened the chat. */
function useDoneByHand(index: number) {
  const tour = useTour();
  const begun = useRef(index);
  useEffect(() => {
    if (index === begun.current) return;
    begun.current = index;
    const timer = setTimeout(() => {
      tour?.complete('swipe');
      tour?.complete('hold');
    }, DONE_MS);
    return () => clearTimeout(timer);
  }, [index, tour]);
  useEffect(() => subscribeSuperNavGesture(() => tour?.complete('chat')), [tour]);
}

function TabsZone({ metas, index }: ZonesProps) {
  const { t } = useLocalization();
  const { railTabBar, railTabsLead } = useDuoLayout();
  // Tabs that are folded to one have nothing to show yet.
  if (metas[index]?.key !== 'workout' || railTabsLead) return null;
  const Over = railTabBar ? OverRail : OverBar;
  return (
    <Over>
      <TourZone
        stepKey="tabs"
        name={t('Everything has its tab')}
        description={t(
          'Today shows how the day stands. Press any tab but Train again to get back to its top, and the microphone to say what you did.',
        )}
        style={styles.zone}
      />
    </Over>
  );
}

interface OverBarProps {
  /** The tabs stand in the rail, and only the dots are below. */
  isDotsAlone?: boolean;
  children: ReactNode;
}

/** Lies over the tabs, and takes no touches. */
function OverBar({ isDotsAlone = false, children }: OverBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { rail } = useDuoLayout();
  const place = { bottom: Math.max(bottom, TAB_BAR_BOTTOM_MARGIN) };
  if (!isDotsAlone) return <View style={[styles.bar, place]}>{children}</View>;
  return (
    <View style={[styles.dots, place, { [rail.side]: rail.width }]}>
      <View style={styles.dotsZone}>{children}</View>
    </View>
  );
}

/** Lies over the tabs and the microphone below them, where they stand in the rail. */
function OverRail({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const { rail } = useDuoLayout();
  const place = { bottom: Math.max(bottom, TAB_BAR_BOTTOM_MARGIN), width: rail.width, [rail.side]: 0 };
  return <View style={[styles.rail, place]}>{children}</View>;
}

const RAIL_TABS = 5;

const styles = StyleSheet.create({
  over: { zIndex: 50, pointerEvents: 'box-none' },
  bar: {
    position: 'absolute',
    left: TAB_BAR_HORIZONTAL_MARGIN,
    right: TAB_BAR_HORIZONTAL_MARGIN,
    height: TAB_BAR_PILL_MIN_HEIGHT + 16, // with the dots above it
    pointerEvents: 'none',
  },
  rail: {
    position: 'absolute',
    height: RAIL_TABS * RAIL_TAB_HEIGHT + 2 * RAIL_BAR_PADDING + spacing.sm + RAIL_BAR_WIDTH,
    pointerEvents: 'none',
  },
  dots: { position: 'absolute', left: 0, right: 0, height: 24, alignItems: 'center', pointerEvents: 'none' },
  dotsZone: { width: 120, flex: 1 },
  zone: { flex: 1 },
});
