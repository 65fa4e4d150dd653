import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

const switches = createListeners<[key: WorkspaceKey], unknown>();

/** Asks the pager to show a workspace. False when nobody took the request. */
export const requestWorkspaceSwitch = (key: WorkspaceKey): boolean =>
  switches.tell(key).some((answer) => answer !== false);

/** The listener answers false to decline. Returns how to stop listening. */
export const subscribeWorkspaceSwitch = (listener: (key: WorkspaceKey) => unknown) => switches.add(listener);
