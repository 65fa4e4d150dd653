import './startRecords';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { layerTouches } from '#/components/press/layerTouches';
import { DuoRailFrame } from '#/components/two-pane/DuoRailFrame';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { ensureWorkspaceVisibilityHydrated } from '#/shell/visibility/workspaceVisibility';
import { AppHosts } from './appHosts';
import { rootScreens } from './routes';
import { WorkspaceHome } from './WorkspaceHome';

const Home = () => (
  <GestureHandlerRootView>
    <WorkspaceHome />
  </GestureHandlerRootView>
);

function ScreenFrame({ children }: { children: ReactNode }) {
  // It comes up under the finger that opened it, whose second tap means nothing here.
  const isJustOpen = useIsJustNew('open');
  return (
    <GestureHandlerRootView>
      <DuoRailFrame style={isJustOpen && layerTouches.swallowed}>{children}</DuoRailFrame>
    </GestureHandlerRootView>
  );
}

const signedInParts = { Home, ScreenFrame, screens: rootScreens, AppHosts };
export type SignedInParts = typeof signedInParts;

/** Waits for what the first signed-in screen depends on. */
export async function getSignedInParts() {
  await ensureWorkspaceVisibilityHydrated();
  return signedInParts;
}
