import type { ExerciseList } from '@corvanta/shared/src/training/exercises/ExerciseList';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';

export function ListSummaryCard({ list, onPress }: { list: ExerciseList; onPress: () => void }) {
  const { t } = useLocalization();
  const count = list.exerciseListItems?.length ?? 0;
  return (
    <Card padding="py-1">
      <ListItem
        icon="list-outline"
        title={list.exerciseListName}
        subtitle={t(count === 1 ? '1 exercise' : '{count} exercises', { count })}
        showChevron
        onPress={onPress}
      />
    </Card>
  );
}
