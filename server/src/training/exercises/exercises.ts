import { EQUIPMENT } from '@corvanta/shared/src/training/equipment/equipment.table';
import { EQUIPMENT_GROUPS } from '@corvanta/shared/src/training/equipment/equipmentGroups.table';
import { createExerciseCatalogSearch } from '@corvanta/shared/src/training/exercises/search/createExerciseCatalogSearch';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { EXERCISE_TAGS } from '@corvanta/shared/src/training/exercises/exerciseTags.table';
import { EXERCISE_TYPES } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { MUSCLE_GROUPS } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { MUSCLES } from '@corvanta/shared/src/body/muscles/muscles.table';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { readOptionalText, readRecord, readText } from '../../api/input.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { Refusal } from '../../api/refusal.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { getCatalogue } from './catalogue.ts';
import { withAddresses } from '../../api/content/content.ts';
import { exerciseListsSchema, serveExerciseLists } from './exerciseLists.ts';
import { exerciseRecordsSchema, openExerciseRecords } from './exerciseRecords.ts';
import { createExercise, findExercise, listVisibleExercises } from './ownExercises.ts';
import { recognizePicture } from './recognizePicture.ts';

const MOST_SUGGESTED = 10;

/** The exercise catalogue, people's own exercises, favourites and lists. */
export const exercises: ServerModule = {
  schema: exerciseRecordsSchema + exerciseListsSchema,

  routes: (api, context) => {
    serveTables(api);
    serveExercises(api, context);
    serveExerciseLists(api, context);
  },
};

function serveExercises(api: FastifyInstance, context: ServerContext) {
  const rows = openSyncRows(context);
  const records = openExerciseRecords(context);
  const mediaAssets = openMediaAssets(context);
  const find = (request: FastifyRequest) => {
    const { exerciseCode } = request.params as { exerciseCode: string };
    return findExercise(context, authenticate(request).userId, exerciseCode);
  };
  const listRelated = ({ recommendedExerciseCodes, relatedExerciseCodes }: Exercise) =>
    [...(recommendedExerciseCodes ?? []), ...(relatedExerciseCodes ?? [])].flatMap(
      (code) => getCatalogue().get(code) ?? [],
    );

  serve(api, 'getExercises', (request) => {
    const { userId } = authenticate(request);
    const query = readRecord(request.query);
    const nameSearch = readOptionalText(query, 'nameSearch');
    const visible = listVisibleExercises(rows, userId);
    const found = nameSearch
      ? createExerciseCatalogSearch(visible)(nameSearch.slice(0, 100), visible.length)
      : sortExercises(visible, query.sortBy);
    const page = readPage(query);
    const shown = found.slice(page.offset, page.offset + page.size);
    return answerPage(withAddresses(shown, request), found.length, page);
  });
  serve(api, 'getExercise', (request) => {
    const exercise = find(request);
    const { userId } = authenticate(request);
    const { isFavorited = false } = records.readUserData(userId, exercise.exerciseCode);
    return answer({ ...withAddresses(exercise, request), isFavorited });
  });
  serve(api, 'getRelatedExercises', (request) => answer(withAddresses(listRelated(find(request)), request)));
  serve(api, 'getExerciseVideos', (request) => {
    const media = (find(request).exerciseMedia ?? []).filter((entry) => entry.exerciseVideos?.length);
    return answer(withAddresses(media, request));
  });
  serve(api, 'analyzeExerciseVideo', (request) => {
    const { userId } = authenticate(request);
    const body = readRecord(request.body);
    const { bytes } = mediaAssets.readOwn(userId, readText(body, 'mediaAssetId'));
    const limit = Number(body.suggestedExerciseLimit ?? MOST_SUGGESTED);
    const shown = recognizePicture(bytes);
    const suggested = shown ? [shown, ...listRelated(shown)].slice(0, Math.max(0, limit)) : [];
    return answer({
      mode: 'image',
      exerciseName: shown?.exerciseName ?? null,
      bestMatchName: shown?.exerciseName ?? null,
      equipmentName: null,
      suggestions: withAddresses(suggested, request).map((exercise) => ({ exercise })),
    });
  });
  serve(api, 'createExercise', (request) =>
    answer(
      createExercise(rows, authenticate(request).userId, readRecord(request.body), {
        id: newId(request),
        now: context.now(),
      }),
    ),
  );

  const favor = (request: FastifyRequest, isFavorited: boolean) => {
    const { exerciseCode } = find(request);
    records.changeUserData(authenticate(request).userId, exerciseCode, { isFavorited });
    return answer({ exerciseCode, isFavorited });
  };
  serve(api, 'addExerciseFavorite', (request) => favor(request, true));
  serve(api, 'removeExerciseFavorite', (request) => favor(request, false));
  serve(api, 'getFavoritedExerciseCodes', (request) => {
    const { userId } = authenticate(request);
    const favorites = rows.readAll(userId, 'exercise_user_data').filter(({ isFavorited }) => isFavorited);
    return answer(favorites.map(({ exerciseCode }) => exerciseCode));
  });
}

/** Serves the tables that the app contains, too. A newer server may have more entries. */
function serveTables(api: FastifyInstance) {
  serve(api, 'getExerciseTypes', () => answer(EXERCISE_TYPES));
  serve(api, 'getExerciseTags', () => answer(EXERCISE_TAGS));
  serve(api, 'getExerciseTag', ({ params }) => {
    const { exerciseTagCode } = params as { exerciseTagCode: string };
    const tag = EXERCISE_TAGS.find((row) => row.exerciseTagCode === exerciseTagCode);
    if (!tag) throw new Refusal(404, 'This tag is not there.', 'unknown_tag');
    return answer(tag);
  });
  serve(api, 'getEquipments', () => answer(EQUIPMENT));
  serve(api, 'getEquipment', ({ params }) => {
    const { equipmentCode } = params as { equipmentCode: string };
    const equipment = EQUIPMENT.find((row) => row.equipmentCode === equipmentCode);
    if (!equipment) throw new Refusal(404, 'This equipment is not there.', 'unknown_equipment');
    return answer(equipment);
  });
  serve(api, 'getEquipmentGroups', () => answer(EQUIPMENT_GROUPS));
  serve(api, 'getEquipmentGroup', ({ params }) => {
    const { equipmentGroupCode } = params as { equipmentGroupCode: string };
    const group = EQUIPMENT_GROUPS.find((row) => row.equipmentGroupCode === equipmentGroupCode);
    if (!group) throw new Refusal(404, 'This equipment group is not there.', 'unknown_equipment_group');
    return answer(group);
  });
  serve(api, 'getMuscles', () => answer(MUSCLES));
  serve(api, 'getMuscleGroups', () => answer(MUSCLE_GROUPS));
}

function sortExercises(exercises: readonly Exercise[], sortBy: unknown): Exercise[] {
  const newest = (field: 'createdAt' | 'updatedAt') => (a: Exercise, b: Exercise) =>
    (b[field] ?? '').localeCompare(a[field] ?? '');
  if (sortBy === 'alphabetically') {
    return exercises.toSorted((a, b) => a.exerciseName.localeCompare(b.exerciseName));
  }
  if (sortBy === 'most_recent') return exercises.toSorted(newest('createdAt'));
  if (sortBy === 'date_updated') return exercises.toSorted(newest('updatedAt'));
  return exercises.toSorted((a, b) => (b.popularityRating ?? 0) - (a.popularityRating ?? 0));
}
