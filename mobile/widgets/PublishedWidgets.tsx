import { useEffect } from 'react';
import { sessionState } from '#/lib/session/sessionState';
import type { HomeWidget } from './HomeWidget';
import { homeWidgets } from './homeWidgets';
import { publishWidget } from './publishWidget';
import { useWidgetPayload } from './useWidgetPayload';

/** Keeps the home screen up to date while the app runs. */
export const PublishedWidgets = () =>
  homeWidgets.map((widget) => <PublishedWidget key={widget.key} widget={widget} />);

function PublishedWidget({ widget }: { widget: HomeWidget }) {
  const payload = useWidgetPayload(widget);
  useEffect(() => {
    // Whoever has just signed out is still on the screens for a moment.
    if (payload && sessionState.getSnapshot().authData) void publishWidget(widget, payload);
  }, [payload, widget]);
  return null;
}
