import { CATEGORY_LIST } from '@corvanta/shared/src/activity/activities.table';
import { ICON_LIST, isRecordableActivity } from '@corvanta/shared/src/activity/catalogue';
import { plain } from '@corvanta/shared/src/text/plain';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { EmptyState } from '#/components/kit/EmptyState';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useAnnouncedResults } from '#/hooks/useAnnouncedResults';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PickerRow } from './PickerRow';
import { PickerTheme } from './PickerTheme';
import { useLastRecorded } from './useLastRecorded';

interface ActivityPickerProps {
  visible: boolean;
  selectedId?: string | undefined;
  onPick: (id: string) => void;
  onClose: () => void;
}

const MOST_RECENT = 8;

/** Everything that can be recorded. It stays dark, since it also opens over maps. */
export function ActivityPicker({ visible, selectedId, onPick, onClose }: ActivityPickerProps) {
  const { t } = useLocalization();
  return (
    <PickerTheme>
      <BottomSheet visible={visible} onClose={onClose} title={t('What are you up to?')} deferContent>
        <Activities selectedId={selectedId} onPick={onPick} />
      </BottomSheet>
    </PickerTheme>
  );
}

function Activities({ selectedId, onPick }: Pick<ActivityPickerProps, 'selectedId' | 'onPick'>) {
  const { t } = useLocalization();
  const [search, setSearch] = useState('');
  const recent = [...useLastRecorded().keys()].filter(isRecordableActivity).slice(0, MOST_RECENT);
  const wanted = plain(search);
  const found = ICON_LIST.filter(
    ({ id, label }) => isRecordableActivity(id) && plain(t(label)).includes(wanted),
  );
  const shelves = CATEGORY_LIST.map(({ key, label }) => ({
    key,
    title: t(label),
    activities: found.filter(({ category }) => category === key),
  }));
  const first = shelves.flatMap(({ activities }) => activities)[0];
  useAnnouncedResults(wanted, first ? t(first.label) : null);
  const row = { selectedId, onPress: onPick };
  return (
    <>
      <View style={styles.search}>
        <SearchInput
          value={search}
          onChangeText={setSearch}
          onClear={() => setSearch('')}
          placeholder={t('Search activities')}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        {wanted === '' && <PickerRow {...row} title={t('Yours')} ids={recent} isStarred />}
        {shelves.map(({ key, title, activities }) => (
          <PickerRow {...row} key={key} title={title} ids={activities.map(({ id }) => id)} />
        ))}
        {found.length === 0 && (
          <EmptyState icon="search-outline" title={t('Nothing found')} message={t('Try another word.')} />
        )}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  rows: { gap: spacing.xl, paddingBottom: spacing.xl },
});
