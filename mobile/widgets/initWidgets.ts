import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { sessionState } from '#/lib/session/sessionState';
import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { hasWidgetsNativeModule } from '#/platform/widgets/hasWidgetsNativeModule';
import { answerWidgetHost } from '#/platform/widgets/widgetHost';

/** Call it once at each start, also when the phone wakes the app only to draw a widget. */
export function initWidgets() {
  if (!hasWidgetsNativeModule()) return;
  answerWidgetHost(async (event) => (await import('./widgetTaskHandler')).widgetTaskHandler(event));
  const leave = async () => (await import('./showNobody')).showNobody();
  registerSignOutCleanup(leave);
  let isNobody = false;
  // A new password also signs out a phone that was lost. Without a connection, nobody knows who is there.
  sessionState.subscribe(() => {
    const { authData, isRestoring, authRestoreMode } = sessionState.getSnapshot();
    const wasNobody = isNobody;
    isNobody = !authData && !isRestoring && authRestoreMode !== 'offline-blocked';
    if (isNobody && !wasNobody) void leave().catch(reportUnexpected);
  });
  onUserChange(({ previousUserId }) => (previousUserId === null ? undefined : leave()));
}
