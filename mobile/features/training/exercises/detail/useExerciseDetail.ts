import { useLocalization } from '#/lib/localization/useLocalization';
import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useEffect, useMemo, useState } from 'react';
import { getCachedRelatedCodes, getExerciseByCode, getExercisesByCodes } from '#/db/exercises/localExercises';
import { useGetExercise } from '#/lib/api/hooks/useGetExercise.generated';
import { useGetExerciseVideos } from '#/lib/api/hooks/useGetExerciseVideos.generated';
import { useGetRelatedExercises } from '#/lib/api/hooks/useGetRelatedExercises.generated';
import { readExerciseDetailPreview } from '../exerciseDetailPreview';
import { useCatalogueRevision } from '../list/useCatalogueRevision';
import { toVideoGroups } from './videoGroups';

interface LocalExercise {
  code: string;
  exercise: Exercise | undefined;
  related: readonly Exercise[];
}

/** An exercise as the device knows it. The server is asked for what the device lacks, and for the latest videos. */
export function useExerciseDetail(exerciseCode: string) {
  const { t } = useLocalization();
  const code = normalizeCode(exerciseCode);
  const local = useLocalExercise(code);
  const isUnknown = local !== undefined && !local.exercise;
  const remote = useGetExercise(code, {}, { shouldFetch: isUnknown });
  const remoteRelated = useGetRelatedExercises(code, {}, { shouldFetch: local?.related.length === 0 });
  const videos = useGetExerciseVideos(code);

  const exercise = local?.exercise ?? remote.data?.data;
  const shown: ExerciseListItem | Exercise | null = exercise ?? readExerciseDetailPreview(code);
  const media = videos.data?.data ?? shown?.exerciseMedia;
  return {
    shown,
    /** The whole record, once it has been read. */
    exercise,
    isLoading: !exercise && !remote.error,
    hasFailed: !exercise && remote.error !== undefined,
    retry: () => void remote.mutate(),
    videoGroups: useMemo(() => toVideoGroups(media, t), [media, t]),
    related: local?.related.length ? local.related : (remoteRelated.data?.data ?? []),
  };
}

function useLocalExercise(code: string): LocalExercise | undefined {
  const revision = useCatalogueRevision();
  const [local, setLocal] = useState<LocalExercise>();
  useEffect(() => {
    let isWanted = true;
    readLocalExercise(code).then(
      (found) => isWanted && setLocal(found),
      () => isWanted && setLocal({ code, exercise: undefined, related: [] }),
    );
    return () => {
      isWanted = false;
    };
  }, [code, revision]);
  return local?.code === code ? local : undefined;
}

async function readLocalExercise(code: string): Promise<LocalExercise> {
  const exercise = await getExerciseByCode(code);
  const codes = exercise ? getCachedRelatedCodes(exercise).filter((related) => related !== code) : [];
  const found = await getExercisesByCodes(codes);
  return { code, exercise, related: codes.flatMap((related) => found.get(related) ?? []) };
}
