import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { EQUIPMENT_GROUPS } from '@corvanta/shared/src/training/equipment/equipmentGroups.table';
import { EXERCISE_TAGS } from '@corvanta/shared/src/training/exercises/exerciseTags.table';
import type { ExerciseRecency } from '#/db/exercises/exerciseRecency';
import type { LocalExercisesQuery } from '#/db/exercises/queryLocalExercises';

export type PickerTab = 'all' | 'muscle' | 'equipment' | 'tags' | 'lists';

export const PICKER_TABS: readonly PickerTab[] = ['all', 'muscle', 'equipment', 'tags', 'lists'];

export function pickerTabLabel(tab: string): Phrase {
  const labels: Readonly<Record<string, Phrase>> = {
    all: phrase('All'),
    muscle: phrase('Muscles'),
    equipment: phrase('Equipment'),
    tags: phrase('Tags'),
    lists: phrase('Lists'),
  };
  return labels[tab] ?? phrase('Special');
}

/** What the picker looks at. */
export interface PickerView {
  tab: PickerTab;
  search: string;
  recency: ExerciseRecency | null;
  /** The group that was opened on the tab. */
  group: { code: string; label: Phrase } | null;
  /** Part of an opened muscle group. */
  partCode: string | null;
}

export const FIRST_VIEW: PickerView = { tab: 'all', search: '', recency: null, group: null, partCode: null };

/** A tab that is for looking around shows its groups until one is opened or something is searched for. */
export const isBrowsing = ({ tab, search, group }: PickerView) => tab !== 'all' && !group && !search.trim();

export function toPickerQuery({ tab, search, recency, group, partCode }: PickerView): LocalExercisesQuery {
  const codes = group ? [group.code] : [];
  return {
    ...(search.trim() && { nameSearch: search.trim() }),
    ...(recency && { recency }),
    ...(tab === 'muscle' && { muscleGroupCodes: partCode ? [partCode] : codes }),
    ...(tab === 'equipment' && { equipmentGroupCodes: codes }),
    ...(tab === 'tags' && { tagCodes: codes }),
  };
}

export const EQUIPMENT_SHELVES = EQUIPMENT_GROUPS.map(({ equipmentGroupCode, equipmentGroupName }) => ({
  code: equipmentGroupCode,
  label: phraseFromData(equipmentGroupName),
}));

export const TAG_SHELVES = EXERCISE_TAGS.map((tag) => ({
  code: tag.exerciseTagCode,
  label: phraseFromData(tag.exerciseTagName),
  description: phraseFromData(tag.exerciseTagDescription),
}));
