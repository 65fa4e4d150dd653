import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { type LocalExerciseListItem, queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ExerciseMatchSheetProps {
  /** As the other app calls it. */
  name: string;
  visible: boolean;
  onClose: () => void;
  onChoose: (exercise: { exerciseCode: string; exerciseName: string }) => void;
}

const MOST_SHOWN = 20;

/** Finds which of our exercises another app means. */
export function ExerciseMatchSheet({ name, visible, onClose, onChoose }: ExerciseMatchSheetProps) {
  const { t } = useLocalization();
  const [search, setSearch] = useState(name);
  const found = useExerciseSearch(search);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={name} keyboardAvoiding>
      <View style={styles.search}>
        <SearchInput value={search} onChangeText={setSearch} placeholder={t('Search exercises')} />
      </View>
      {found.map(({ exerciseCode, exerciseName }) => (
        <ListItem
          key={exerciseCode}
          title={exerciseName}
          onPress={() => {
            onChoose({ exerciseCode, exerciseName });
            onClose();
          }}
        />
      ))}
    </BottomSheet>
  );
}

function useExerciseSearch(nameSearch: string): readonly LocalExerciseListItem[] {
  const [found, setFound] = useState<readonly LocalExerciseListItem[]>([]);
  useEffect(() => {
    let isWanted = true;
    void queryLocalExercises({ nameSearch, pageSize: MOST_SHOWN }).then(
      ({ items }) => isWanted && setFound(items),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [nameSearch]);
  return found;
}

const styles = StyleSheet.create({ search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm } });
