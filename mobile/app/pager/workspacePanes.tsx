import type { ComponentType } from 'react';
import type { PaneProps } from '#/shell/workspaces/panes';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { createLazyScreen } from '../screens/createLazyScreen';
import { MainTabs } from '../tabs/MainTabs';

type WorkspacePane = ComponentType<PaneProps> & { fetchAhead?: () => Promise<unknown> };

/** Training never rests, so one element serves for every state of the pager. */
const mainTabs = <MainTabs />;
const WorkoutPane = () => mainTabs;

const panes: Record<WorkspaceKey, WorkspacePane> = {
  workout: WorkoutPane,
  nutrition: createLazyScreen(
    async () => (await import('#/workspaces/nutrition/renderNutritionWorkspace')).renderNutritionWorkspace,
  ),
  goals: createLazyScreen(
    async () => (await import('#/workspaces/goals/renderGoalsWorkspace')).renderGoalsWorkspace,
  ),
  activity: createLazyScreen(
    async () => (await import('#/workspaces/activity/renderActivityWorkspace')).renderActivityWorkspace,
  ),
  coaches: createLazyScreen(
    async () => (await import('#/workspaces/coaches/renderCoachesWorkspace')).renderCoachesWorkspace,
  ),
  chat: createLazyScreen(
    async () => (await import('#/workspaces/chat/renderChatWorkspace')).renderChatWorkspace,
  ),
  poop: createLazyScreen(
    async () => (await import('#/workspaces/poop/renderPoopWorkspace')).renderPoopWorkspace,
  ),
  corvantawords: createLazyScreen(
    async () =>
      (await import('#/workspaces/corvantawords/renderCorvantaWordsWorkspace')).renderCorvantaWordsWorkspace,
  ),
  gyms: createLazyScreen(async () => (await import('#/workspaces/gyms/GymsPane')).renderGymsWorkspace),
};

/** The component that draws a workspace. It stays the same while the app runs. */
export function getWorkspacePane(key: WorkspaceKey): WorkspacePane {
  if (!Object.hasOwn(panes, key)) throw new Error(`No pane is listed for the workspace "${key}".`);
  return panes[key];
}

/** Fetches a workspace's code before it is needed. */
export const fetchPaneAhead = (key: WorkspaceKey) => getWorkspacePane(key).fetchAhead?.();
