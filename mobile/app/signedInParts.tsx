import './startRecords';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { DuoRailFrame } from '#/components/two-pane/DuoRailFrame';
import { database } from '#/db/database';
import { mayWorkoutBeOpen } from '#/features/training/active-workout/useActiveWorkout';
import { fileQueue } from '#/platform/code/fileQueue';
import { ensureWorkspaceVisibilityHydrated } from '#/shell/visibility/workspaceVisibility';
import { RootScreen } from './afterFirstScreen';
import { FirstHosts } from './FirstHosts';
import { keepArrivalLink } from './links/arrivalLink';
import { tabScreens } from './tabs/tabScreens';
import { WorkspaceHome } from './WorkspaceHome';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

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

const signedInParts = { Home, ScreenFrame, RootScreen, FirstHosts };
export type SignedInParts = typeof signedInParts;

/** The main tabs always show it. */
export const firstTab = tabScreens.WorkoutTab;

export const fetchOpenWorkoutCode = () => import('#/features/training/workout-screen/openWorkoutCode');

/** Waits for what the first signed-in screen depends on. */
export async function getSignedInParts() {
  keepArrivalLink();
  // Opening takes as long as drawing the first screens, so it starts now. `RecordsHost` tells of a failure.
  const isOpen = database.open();
  fileQueue.letPass(isOpen);
  isOpen.catch(reportUnexpected);
  firstTab.warm();
  // Everybody else gets it once Train can be used.
  if (mayWorkoutBeOpen()) fetchOpenWorkoutCode().catch(reportUnexpected);
  await ensureWorkspaceVisibilityHydrated();
  return signedInParts;
}
