import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { memo } from 'react';
import { SheetMenu } from '#/components/menu/SheetMenu';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ExerciseSortOption } from '../recents/recentExercises';
import { DUDUDARU_SORT_OPTIONS } from './sortOption';

interface SortSheetProps {
  visible: boolean;
  onClose: () => void;
  sort: ExerciseSortOption;
  onChoose: (sort: ExerciseSortOption) => void;
}

const LOOKS: Readonly<Record<ExerciseSortOption, { label: Phrase; icon: IconName }>> = {
  alphabetical: { label: phrase('A to Z'), icon: 'text-outline' },
  recent: { label: phrase('Recently used'), icon: 'time-outline' },
  mostLogged: { label: phrase('Most logged'), icon: 'trending-up-outline' },
};

export const SortSheet = memo(function SortSheet({ visible, onClose, sort, onChoose }: SortSheetProps) {
  const { t } = useLocalization();
  return (
    <SheetMenu
      visible={visible}
      onClose={onClose}
      title={t('Sort by')}
      items={DUDUDARU_SORT_OPTIONS.map((option) => ({
        key: option,
        icon: LOOKS[option].icon,
        title: t(LOOKS[option].label),
        selected: option === sort,
        onPress: () => onChoose(option),
      }))}
    />
  );
});
