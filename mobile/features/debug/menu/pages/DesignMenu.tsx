import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

export function DesignMenu() {
  const navigation = useRootStackNavigation();
  return (
    <MenuSection margin="mx-0">
      <ListItem
        title="Gallery"
        subtitle="Prototypes and pages on what the app offers"
        icon="albums-outline"
        showChevron
        onPress={() => navigation.navigate('DemoGallery')}
      />
    </MenuSection>
  );
}
