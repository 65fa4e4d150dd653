import { COACHING_EMPTY } from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachingLibraryItem, PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export type LibraryKind = PlanKind | 'all';

interface LibraryEmptyCopy {
  title: Phrase;
  body?: Phrase;
  action?: { label: Phrase; kind: PlanKind };
}

/** Why nothing is listed, and what to make first. Meal plans and run plans may be made on the web. */
export function libraryEmptyCopy(kind: LibraryKind, search: string, hasWebEditor: boolean): LibraryEmptyCopy {
  const query = search.trim();
  if (query) return { title: COACHING_EMPTY.noSearchMatch(query).title };
  if (kind === 'all') {
    return {
      title: phrase('Your library is empty'),
      body: hasWebEditor
        ? phrase('Build a workout or a program here. Meal plans and run plans are made on the web.')
        : phrase('Build a workout, a program, a meal plan or a run plan, and hand it to your clients.'),
      action: { label: phrase('Create a workout'), kind: 'WORKOUT' },
    };
  }
  return { ...COACHING_EMPTY.libraryKind(kind), action: { label: createLabel(kind, hasWebEditor), kind } };
}

export function createLabel(kind: PlanKind, hasWebEditor: boolean): Phrase {
  switch (kind) {
    case 'PROGRAM':
      return phrase('Create a program');
    case 'WORKOUT':
      return phrase('Create a workout');
    case 'MEAL_PLAN':
      return hasWebEditor ? phrase('Open the web editor') : phrase('Open the meal planner');
    case 'RUN_PLAN':
      return hasWebEditor ? phrase('Open the web editor') : phrase('Make a run plan');
  }
}

/** The first exercises of an item, and how many more it has. */
export function libraryItemExercisePreview(
  { exercises = [], exerciseCount = 0 }: Pick<CoachingLibraryItem, 'exercises' | 'exerciseCount'>,
  max = 4,
) {
  if (exercises.length === 0) return null;
  const shown = exercises.slice(0, max);
  const total = Math.max(exerciseCount, exercises.length);
  return { exercises: shown, remaining: Math.max(0, total - shown.length) };
}
