import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { EmptyState } from '#/components/kit/EmptyState';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalDiaryEntry } from '#/features/food/diary/useLocalDiary';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { EntryContent } from './entry/EntryContent';
import { entryName } from './meals/entryTexts';
import { useEntryChanges } from './meals/useEntryChanges';

/** Something that was eaten: what was in it, how much it was, and when. */
export function DiaryEntryDetailScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { diaryEntryId } = useRootRouteParams<'NutritionEntryDetail'>();
  const { entry, ready } = useLocalDiaryEntry(diaryEntryId);
  const { remove } = useEntryChanges();
  const removeAndClose = (removed: DiaryEntry) => {
    remove(removed);
    navigation.goBack();
  };
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={entry ? t(entryName(entry)) : ''}
        right={
          entry && (
            <IconHitboxButton
              accessibilityLabel={t('Delete')}
              hitSlop={0}
              onPress={() => removeAndClose(entry)}
              style={styles.action}
            >
              <Icon name="trash-outline" />
            </IconHitboxButton>
          )
        }
      />
      {entry ? (
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          <EntryContent entry={entry} />
        </ScrollView>
      ) : (
        ready && (
          <View style={styles.missing}>
            <EmptyState
              icon="restaurant-outline"
              title={t('Not in your log anymore')}
              message={t('This food was removed from the diary.')}
            />
          </View>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...pageColumn, gap: spacing.lg, paddingBottom: spacing['3xl'] },
  action: { width: 44, height: 44 },
  missing: { flex: 1, justifyContent: 'center' },
});
