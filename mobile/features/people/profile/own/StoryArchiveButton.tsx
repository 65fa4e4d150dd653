import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Leads to the photos that friends have seen for a day. */
export function StoryArchiveButton() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <MenuSection margin="" marginBottom="">
      <ListItem
        icon="time-outline"
        title={t('Story archive')}
        subtitle={t('Only you · View and save your past stories')}
        showChevron
        testID="profile-story-archive"
        onPress={() => navigation.navigate('StoryArchive')}
      />
    </MenuSection>
  );
}
