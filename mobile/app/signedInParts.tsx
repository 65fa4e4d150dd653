import './startRecords';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DuoRailFrame } from '#/components/two-pane/DuoRailFrame';
import { AppHosts } from './appHosts';
import { rootScreens } from './routes';
import { WorkspaceHome } from './WorkspaceHome';

const Home = () => (
  <GestureHandlerRootView>
    <WorkspaceHome />
  </GestureHandlerRootView>
);

const ScreenFrame = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView>
    <DuoRailFrame>{children}</DuoRailFrame>
  </GestureHandlerRootView>
);

export const signedInParts = { Home, ScreenFrame, screens: rootScreens, AppHosts };
export type SignedInParts = typeof signedInParts;
