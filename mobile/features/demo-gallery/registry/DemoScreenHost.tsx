/*
 * Looks up the page for the route's id and renders it with an onClose that goes back.
 */
import { createElement } from 'react';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { getDemoScreen } from './demoScreens';

/** Draws the page of the gallery that the route names. */
export function DemoScreenHost() {
  const { id } = useRootRouteParams<'DemoScreen'>();
  const navigation = useRootStackNavigation();
  const demo = getDemoScreen(id);
  // An id that no page has still gets a header, not an empty screen.
  if (!demo) return <ScreenHeader title="Gallery" />;
  return createElement(demo.component, { onClose: () => navigation.goBack() });
}
