import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

const switches = createListeners<[key: WorkspaceKey], unknown>();

/** Asks the pager to show a workspace. Returns false when no listener accepted. */
export const requestWorkspaceSwitch = (key: WorkspaceKey): boolean =>
  switches.tell(key).some((answer) => answer !== false);

/** The listener returns false to refuse. Returns a function that stops listening. */
export const subscribeWorkspaceSwitch = (listener: (key: WorkspaceKey) => unknown) => switches.add(listener);
