import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { Unbuilt } from '../chrome/Unbuilt';
import { WorkspaceCenterIcon } from '../workspaces/WorkspaceCenterIcon';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { getWorkspaceMeta } from '../workspaces/workspaceMeta';
import type { WorkspaceScreen } from './workspaceConfig';

/** A section that is still to come, and what people will find there. */
export function unbuiltSection(workspace: WorkspaceKey, title: Phrase, line: Phrase): WorkspaceScreen {
  const meta = getWorkspaceMeta(workspace);
  return {
    title,
    underHeader: true,
    render: () => (
      <Unbuilt line={line} accent={meta.accent} icon={<WorkspaceCenterIcon meta={meta} size={44} />} />
    ),
  };
}
