import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { useDebounce } from '#/hooks/useDebounce';
import { Card } from '#/components/kit/Card';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetExercises } from '#/lib/api/hooks/useGetExercises.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { AddExerciseItem } from './AddExerciseItem';

interface AddToListProps {
  codesInList: readonly string[];
  busyCode: string | undefined;
  onAdd: (exerciseCode: string) => void;
}

const MOST_FOUND = 10;

/** Searches the server's exercises for more to put on a list. */
export function AddToList({ codesInList, busyCode, onAdd }: AddToListProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const [search, setSearch] = useState('');
  const nameSearch = useDebounce(search.trim(), 250);
  const { data: answer, isLoading } = useGetExercises(
    { nameSearch, localeCode: 'en-US', pageIndex: 1, pageSize: MOST_FOUND },
    { shouldFetch: nameSearch !== '' },
  );
  const found = (answer?.data ?? []).filter(({ exerciseCode }) => exerciseCode).slice(0, MOST_FOUND);
  return (
    <View style={styles.section}>
      <SectionLabel role="heading">{t('Add Exercises')}</SectionLabel>
      <SearchInput value={search} onChangeText={setSearch} placeholder={t('Search exercises to add...')} />
      {isLoading && <ActivityIndicator color={primary} />}
      {!isLoading && answer && found.length === 0 && (
        <Text color="textSecondary">{t('Nothing found for “{search}”', { search: nameSearch })}</Text>
      )}
      {!isLoading && found.length > 0 && (
        <Card padding="py-1">
          {found.map((exercise) => (
            <AddExerciseItem
              key={exercise.exerciseCode}
              exercise={exercise}
              isInList={codesInList.includes(exercise.exerciseCode)}
              isBusy={busyCode === exercise.exerciseCode}
              onAdd={() => onAdd(exercise.exerciseCode)}
            />
          ))}
        </Card>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md, marginTop: spacing.md } });
