import { useNavigationState } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { useDuoBox, useDuoLayout } from '#/components/two-pane/duoContexts';
import { covered } from '#/platform/accessibility/covered';
import { clipped } from '#/platform/touch/clipped';
import { chatOverTabs } from '#/shell/requests/chatToggle';
import { useSuperNavWorkspaceKeys } from '#/shell/visibility/workspaceVisibility';
import { useWorkspaceLivePins } from '#/shell/workspaces/livePins';
import { useResolvedWorkspaceMetas } from '#/shell/workspaces/useResolvedWorkspaceMeta';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { Pane } from './Pane';
import { createPaneLifecycle } from './paneLifecycle';
import { QuickSwitcher } from './QuickSwitcher';
import { useBuiltPanes } from './useBuiltPanes';
import { usePager } from './usePager';
import { useWarmNeighbours } from './useWarmNeighbours';
import { WordmarkStamp } from './WordmarkStamp';
import { pagerTourDue } from './tour/pagerTourDue';
import { WorkspaceDots } from './WorkspaceDots';

const ABOVE_DOTS = 24;

/** Fetched for whoever is shown around. */
const PagerTour = createLazyPart(async () => (await import('./tour/PagerTour')).PagerTour);

/** A person's workspaces side by side, in a ring. It opens on the one that a link was for, else where it was left. */
export function WorkspacePager({ openedFor }: { openedFor: WorkspaceKey | null }) {
  const keys = useSuperNavWorkspaceKeys();
  const metas = useResolvedWorkspaceMetas(keys);
  const { width } = useDuoBox();
  const barTop = useTabBarFloatOffset(0);
  const { rail } = useDuoLayout();
  const overPane = { left: 0, right: 0, ...(rail.width > 0 && { [rail.side]: rail.width }) };
  const livePins = useWorkspaceLivePins();
  const tourDue = useExternalStore(pagerTourDue);
  const isUnderConversation = useExternalStore(chatOverTabs);
  // A squad grows out of its tile, and phones keep the tabs below it within a screen reader's reach.
  const isUnderSquad = useNavigationState(({ routes }) => routes[1]?.name === 'Squad');
  const pager = usePager({ keys, width, openedFor });
  const { index, motion, hud, quick, slotWidth } = pager;
  useWarmNeighbours(keys, index);

  const lifecycle = createPaneLifecycle({ ...pager, count: keys.length, livePins, enabledKeys: keys });
  const panes = keys.map((key, position) => ({ key, position, ...lifecycle(position) }));
  const built = useBuiltPanes(panes.filter(({ paused }) => !paused).map(({ key }) => key));

  return (
    <GestureDetector gesture={pager.composedGesture} touchAction="pan-y">
      <View aria-hidden={isUnderSquad} style={styles.pager}>
        <Animated.View
          {...covered(quick.isOpen || isUnderConversation)}
          style={[styles.fill, motion.arrivalStyle]}
        >
          {panes.map(
            ({ key, position, paused, inSight }) =>
              built.has(key) && (
                <Pane
                  key={key}
                  workspaceKey={key}
                  position={position}
                  count={keys.length}
                  width={width}
                  offset={motion.offset}
                  isActive={position === index}
                  paused={paused}
                  inSight={inSight}
                />
              ),
          )}
        </Animated.View>
        {!pager.isImmersive && (
          <WorkspaceDots
            metas={metas}
            index={index}
            place={{ ...overPane, bottom: barTop }}
            isMenuOpen={quick.isOpen}
            onPress={quick.open}
          />
        )}
        <WordmarkStamp
          metas={metas}
          prom={hud.prom}
          selectedIndex={motion.pointedAt}
          place={{ ...overPane, bottom: barTop + ABOVE_DOTS }}
        />
        <QuickSwitcher
          metas={metas}
          index={index}
          slotWidth={slotWidth}
          place={{ ...overPane, bottom: barTop + ABOVE_DOTS }}
          quick={quick}
        />
        {tourDue && keys.length > 1 && (
          <PagerTour
            due={tourDue}
            metas={metas}
            index={index}
            isImmersive={pager.isImmersive}
            setTourWarm={pager.warmWindow.setTourWarm}
          />
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1, ...clipped }, fill: { flex: 1 } });
