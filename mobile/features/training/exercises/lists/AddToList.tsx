/*
 * Searches the device's exercises by name and offers the first matches for a list. The typed text
 * is the query for useExercisePages, and a tap passes the exercise's code up to the parent. The
 * parent owns the list and passes back which codes are in it and which one is being added.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Card } from '#/components/kit/Card';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExercisePages } from '../list/useExercisePages';
import { AddExerciseItem } from './AddExerciseItem';

interface AddToListProps {
  codesInList: readonly string[];
  busyCode: string | undefined;
  onAdd: (exerciseCode: string) => void;
}

const MOST_FOUND = 10;

/** Searches for more exercises to put on a list. */
export function AddToList({ codesInList, busyCode, onAdd }: AddToListProps) {
  const { t } = useLocalization();
  const [search, setSearch] = useState('');
  // Spaces around the text neither start a new query nor count as a search.
  const nameSearch = search.trim();
  // A new object on each render is fine, as the hook compares queries by their JSON text.
  const { items, isLoading } = useExercisePages({ nameSearch });
  // An empty search still yields exercises, which are not shown. Otherwise 10 of a page of up to
  // 40 are.
  const found = nameSearch ? items.slice(0, MOST_FOUND) : [];
  return (
    <View style={styles.section}>
      <SectionTitle title={t('Add Exercises')} />
      <SearchInput value={search} onChangeText={setSearch} placeholder={t('Search exercises to add...')} />
      {!isLoading && nameSearch !== '' && found.length === 0 && (
        <Text color="textSecondary">{t('Nothing found for “{search}”', { search: nameSearch })}</Text>
      )}
      {found.length > 0 && (
        <Card padding="py-1">
          {found.map((exercise) => {
            const { exerciseCode: code = '' } = exercise;
            return (
              <AddExerciseItem
                key={code}
                exercise={exercise}
                isInList={codesInList.includes(code)}
                isBusy={busyCode === code}
                onAdd={() => onAdd(code)}
              />
            );
          })}
        </Card>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md, marginTop: spacing.md } });
