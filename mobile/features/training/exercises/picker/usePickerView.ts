import { useCallback, useState } from 'react';
import type { ExerciseRecency } from '#/db/exercises/exerciseRecency';
import { useExerciseImageSearch } from '../photo/useExerciseImageSearch';
import { FIRST_VIEW, type PickerTab, type PickerView } from './pickerView';
import { useBackWithin } from '#/shell/navigation/useBackWithin';

/** What the picker looks at: a search, a shelf or a photo. */
export function usePickerView() {
  const [view, setView] = useState(FIRST_VIEW);
  const photo = useExerciseImageSearch();
  const { close: closePhoto } = photo;

  /** Looking for something else closes the photo search. */
  const show = useCallback(
    (next: (now: PickerView) => PickerView) => {
      closePhoto();
      setView(next);
    },
    [closePhoto],
  );
  const change = useCallback((part: Partial<PickerView>) => show((now) => ({ ...now, ...part })), [show]);
  const selectTab = useCallback((tab: PickerTab) => show(() => ({ ...FIRST_VIEW, tab })), [show]);
  const selectRecency = useCallback(
    (recency: ExerciseRecency) => show(({ search }) => ({ ...FIRST_VIEW, recency, search })),
    [show],
  );
  const closeGroup = () => change({ group: null, partCode: null });
  useBackWithin(photo.status === 'idle' ? view.group && closeGroup : closePhoto);

  return { view, photo, change, selectTab, selectRecency };
}
