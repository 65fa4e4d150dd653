import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Leads administrators to the tools behind made workouts. */
export function LabLinks() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <MenuSection title={t('For administrators')} margin="mx-0">
      <ListItem
        icon="flask-outline"
        title={t('Optim lab')}
        showChevron
        onPress={() => navigation.navigate('OptimDemo')}
      />
      <ListItem
        icon="options-outline"
        title={t('Optim configuration')}
        showChevron
        onPress={() => navigation.navigate('OptimConfig')}
      />
    </MenuSection>
  );
}
