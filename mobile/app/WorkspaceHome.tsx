import { useWorkspaceArrivals } from './links/useWorkspaceArrivals';
import { WorkspacePager } from './pager/WorkspacePager';

/** Where a signed-in person is at home. */
export const WorkspaceHome = () => <WorkspacePager openedFor={useWorkspaceArrivals()} />;
