import { type ActivityRecord, getActivity, ICON_LIST, isRecordableActivity } from './catalogue.ts';
import { createActivitySearchGlyph, toWords } from './activitySearchGlyph.ts';

const getActivitySearchGlyph = createActivitySearchGlyph(
  ICON_LIST.map(({ id, label, popularity }) => ({ id, label: label.source, popularity })),
);

/**
 * The activity that is searched for among exercises, if it can be recorded. A "Standing Calf Raise" has nothing to do
 * with Stand Up Paddling, so the whole search must mean the activity, and name it in full.
 */
export function findSearchedActivity(search: string): ActivityRecord | null {
  const words = toWords(search);
  const activity = getActivity(getActivitySearchGlyph(search));
  const isMeant =
    activity !== undefined &&
    words.every((word) => getActivitySearchGlyph(word) === activity.id) &&
    toWords(activity.label.source).length <= words.length;
  return isMeant && isRecordableActivity(activity.id) ? activity : null;
}
