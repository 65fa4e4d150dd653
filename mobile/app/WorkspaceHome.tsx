import { useNotificationTaps } from '#/features/notifications/useNotificationTaps';
import { useQuickActions } from './links/useQuickActions';
import { useWorkspaceArrivals } from './links/useWorkspaceArrivals';
import { WorkspacePager } from './pager/WorkspacePager';

/** Where a signed-in person is at home. */
export function WorkspaceHome() {
  useQuickActions();
  useNotificationTaps();
  return <WorkspacePager openedFor={useWorkspaceArrivals()} />;
}
