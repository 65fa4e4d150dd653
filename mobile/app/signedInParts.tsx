import './startRecords';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { DuoRailFrame } from '#/components/two-pane/DuoRailFrame';
import { ensureWorkspaceVisibilityHydrated } from '#/shell/visibility/workspaceVisibility';
import { AppHosts } from './appHosts';
import { rootScreens, tabScreens } from './screens/allScreens';
import { WorkspaceHome } from './WorkspaceHome';

const Home = () => (
  <GestureHandlerRootView>
    <WorkspaceHome />
  </GestureHandlerRootView>
);

const ScreenFrame = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView>
    <DuoRailFrame>
      {children}
      <SecondTapShield isNew />
    </DuoRailFrame>
  </GestureHandlerRootView>
);

const signedInParts = { Home, ScreenFrame, screens: rootScreens, AppHosts };
export type SignedInParts = typeof signedInParts;

/** Waits for what the first signed-in screen depends on. */
export async function getSignedInParts() {
  tabScreens.WorkoutTab.warm(); // the main tabs always hold it
  await ensureWorkspaceVisibilityHydrated();
  return signedInParts;
}
