import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { spacing } from '#/components/type/tokens';
import { type LocalExerciseListItem, queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { useLocalization } from '#/lib/localization/useLocalization';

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
  const found = useExerciseSearch(search);
  return (
    <BottomSheet visible={visible} onClose={onClose} title={name} keyboardAvoiding>
      <View style={styles.search}>
        <SearchInput value={search} onChangeText={setSearch} placeholder={t('Search exercises')} />
        {actions}
      </View>
      {found.map((exercise) => (
        <ListItem
          key={exercise.exerciseCode}
          leading={<EntryPicture lookup={exercise} size={44} />}
          title={exercise.exerciseName}
          onPress={() => {
            onChoose(exercise);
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

const styles = StyleSheet.create({
  search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm, gap: spacing.sm },
});
