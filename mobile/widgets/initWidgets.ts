import { onUserChange, registerSignOutCleanup } from '#/lib/session/userChange';
import { hasWidgetsNativeModule } from '#/platform/widgets/hasWidgetsNativeModule';
import { answerWidgetHost } from '#/platform/widgets/widgetHost';

/** Call it once at each start, also when the phone wakes the app only to draw a widget. */
export function initWidgets() {
  if (!hasWidgetsNativeModule()) return;
  answerWidgetHost(async (event) => (await import('./widgetTaskHandler')).widgetTaskHandler(event));
  const leave = async () => (await import('./showNobody')).showNobody();
  registerSignOutCleanup(leave);
  // An expired session cleans nothing up, because the same person will probably return. Here somebody else came.
  onUserChange(({ previousUserId }) => (previousUserId === null ? undefined : leave()));
}
