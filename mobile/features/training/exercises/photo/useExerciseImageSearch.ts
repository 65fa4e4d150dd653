import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { enrichPhotoMatches } from '@corvanta/shared/src/training/exercises/photoMatches';
import { useCallback, useEffect, useRef, useState } from 'react';
import { getErrorMessage } from '#/lib/client/apiErrors';
import type { PickedImage } from '#/platform/images/pickedImage';
import { analyzeExercisePhoto } from './analyzeExercisePhoto';
import { createDevicePhotoSearch } from './createDevicePhotoSearch';
import { findInCatalogue } from './findInCatalogue';

export interface ExerciseImageSearchState {
  status: 'idle' | 'searching' | 'done' | 'failed';
  imageUri: string | null;
  exercises: readonly ExerciseListItem[];
  bestMatchName: string | null;
  error: string | null;
  source: 'device' | 'server' | null;
  /** The catalogue is still being searched for more about the exercises. */
  isEnriching: boolean;
  equipmentName: string | null;
}

const START: ExerciseImageSearchState = {
  status: 'idle',
  imageUri: null,
  exercises: [],
  bestMatchName: null,
  error: null,
  source: null,
  isEnriching: false,
  equipmentName: null,
};

/** Finds the exercises that a photo shows. A newer search, or closing it, drops the answer of the one before. */
export function useExerciseImageSearch() {
  const [state, setState] = useState(START);
  const [device] = useState(createDevicePhotoSearch);
  const searched = useRef<PickedImage | null>(null);
  useEffect(
    () => () => {
      searched.current = null;
      void device.dispose();
    },
    [device],
  );

  const search = useCallback(
    async (photo: PickedImage) => {
      const wanted = { ...photo };
      searched.current = wanted;
      const show = (part: Partial<ExerciseImageSearchState>) => {
        if (searched.current === wanted) setState((now) => ({ ...now, ...part }));
      };
      setState({ ...START, status: 'searching', imageUri: photo.uri });
      try {
        const recognized = await device.search(photo.uri);
        const finding = recognized ?? (await analyzeExercisePhoto(photo));
        const { exercises, bestMatchName, equipmentName } = finding;
        const source = recognized ? 'device' : 'server';
        show({ status: 'done', exercises, bestMatchName, equipmentName, source, isEnriching: true });
        const known = await findInCatalogue(finding);
        show({ exercises: enrichPhotoMatches(exercises, known), isEnriching: false });
      } catch (failure) {
        show({ status: 'failed', error: getErrorMessage(failure), isEnriching: false });
      }
    },
    [device],
  );
  const close = useCallback(() => {
    searched.current = null;
    device.cancel();
    setState(START);
  }, [device]);
  const retry = useCallback(() => searched.current && search(searched.current), [search]);
  return { ...state, search, retry, close };
}
