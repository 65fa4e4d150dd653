import { phrase } from '@corvanta/shared/src/localization/phrase';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import type { WorkspaceScreen } from '#/shell/workspace-shell/workspaceConfig';

const OwnProfile = createLazyPart(
  async () => (await import('./ConnectedProfileScreen')).ConnectedProfileScreen,
  () => <ComingPart />,
);

/** The person's own profile, as the last tab of a workspace. */
export const profileScreen: WorkspaceScreen = {
  title: phrase('Profile'),
  fullBleed: true,
  render: () => <OwnProfile />,
};
