import { useEffect, useRef } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { LibraryItem } from './libraryItems';
import { pickedLibraryItem } from './pickedLibraryItem';

/** Shows the page of a library item: beside the list, or as a screen of its own where there is one column. */
export function useLibraryPick(hasPageBeside: boolean) {
  const navigation = useRootStackNavigation();
  const openScreen = ({ kind, id }: LibraryItem) =>
    kind === 'program'
      ? navigation.navigate('ProgramDetail', { programId: id })
      : navigation.navigate('WorkoutDetail', { workoutId: id });

  // A page that is being read stays open when the window becomes narrow.
  const wasBeside = useRef(hasPageBeside);
  useEffect(() => {
    const picked = pickedLibraryItem.getSnapshot();
    if (!hasPageBeside && picked) {
      pickedLibraryItem.set(null);
      if (wasBeside.current) openScreen(picked);
    }
    wasBeside.current = hasPageBeside;
    // oxlint-disable-next-line react/exhaustive-deps -- only a change of the columns counts
  }, [hasPageBeside]);

  return (item: LibraryItem) => (hasPageBeside ? void pickedLibraryItem.set(item) : openScreen(item));
}
