import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { nameSearches } from '@corvanta/shared/src/training/workout-import/nameSearches';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { type LocalExerciseListItem, queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface ExerciseMatchSheetProps {
  /** As the source calls it. */
  name: string;
  visible: boolean;
  onClose: () => void;
  onChoose: (exercise: LocalExerciseListItem) => void;
  /** What else can be done with it. */
  actions?: ReactNode;
}

const MOST_SHOWN = 20;

/** Finds which of our exercises another app or a plan means. */
export function ExerciseMatchSheet({ name, visible, onClose, onChoose, actions }: ExerciseMatchSheetProps) {
  const { t } = useLocalization();
  const [search, setSearch] = useState(name);
  // What the person types is taken at its word.
  const found = useFirstFound(search === name ? nameSearches(name) : [search]);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={name} keyboardAvoiding>
      <View style={styles.search}>
        <SearchInput value={search} onChangeText={setSearch} placeholder={t('Search exercises')} />
        {actions}
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {found?.map((exercise) => (
          <ListItem
            key={exercise.exerciseCode}
            leading={<EntryPicture lookup={exercise} size={44} />}
            title={nameExercise(exercise, t)}
            onPress={() => {
              onChoose(exercise);
              onClose();
            }}
          />
        ))}
        {found?.length === 0 && (
          <Text color="textSecondary" align="center" style={styles.nothing}>
            {t('No exercise is called that here. Try one word of it.')}
          </Text>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

/** The exercises of the first search that finds any. Null until the first answer. */
function useFirstFound(searches: readonly string[]): readonly LocalExerciseListItem[] | null {
  const [found, setFound] = useState<readonly LocalExerciseListItem[] | null>(null);
  const key = searches.join('\n');
  useEffect(() => {
    let isWanted = true;
    const look = async () => {
      for (const nameSearch of key.split('\n')) {
        const { items } = await queryLocalExercises({ nameSearch, pageSize: MOST_SHOWN });
        if (!isWanted) return;
        if (items.length > 0) {
          setFound(items);
          return;
        }
      }
      setFound([]);
    };
    void look().catch(reportUnexpected);
    return () => {
      isWanted = false;
    };
  }, [key]);
  return found;
}

const styles = StyleSheet.create({
  nothing: { padding: spacing.lg },
  search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm, gap: spacing.sm },
});
