import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { profilePlaces } from '../profilePlaces';

/** Leads to the pet that walks along with the person. */
export function RevuruButton() {
  const { t } = useLocalization();
  const { OwnPet: Pet } = profilePlaces.use();
  const navigation = useRootStackNavigation();
  return (
    <MenuSection margin="" marginBottom="">
      <ListItem
        icon="footsteps-outline"
        leading={Pet && <Pet />}
        title={t('Your Revuru')}
        subtitle={t('Dress the one that walks along with you')}
        showChevron
        testID="profile-revuru"
        onPress={() => navigation.navigate('RevuruMaker')}
      />
    </MenuSection>
  );
}
