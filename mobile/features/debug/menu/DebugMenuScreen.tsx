/*
 * Serves as the list and as each page behind it, depending on the `menu` id in the route. A press
 * in the list pushes the same route with an id, and the new screen looks that id up in
 * `MENU_PAGES`. Going back therefore returns to the list.
 */
import { createElement } from 'react';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { LabPage } from '#/features/debug/kit/LabPage';
import { MENU_PAGES } from './menuPages.table';

/** The hidden menu: the list of its pages, or the page that the route names. */
export function DebugMenuScreen() {
  const { t } = useLocalization();
  const menu = useRootRouteParams<'DebugMenu'>()?.menu;
  // A missing or unknown id finds nothing, and the list is shown.
  const entry = MENU_PAGES.find(({ id }) => id === menu);
  // `createElement` mounts the page as a component with hooks of its own.
  return (
    <LabPage title={entry ? t(entry.title) : 'Look inside'}>
      {entry ? createElement(entry.Page) : <RootMenu />}
    </LabPage>
  );
}

function RootMenu() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <MenuSection margin="mx-0">
      {MENU_PAGES.map(({ id, title, subtitle, icon }) => (
        <ListItem
          key={id}
          title={t(title)}
          subtitle={subtitle}
          icon={icon}
          showChevron
          onPress={() => navigation.push('DebugMenu', { menu: id })}
        />
      ))}
    </MenuSection>
  );
}
