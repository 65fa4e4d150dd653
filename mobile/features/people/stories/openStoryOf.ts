import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { getFeedStories } from '@corvanta/shared/src/api/client/getFeedStories.generated';
import { getMyStoryArchive } from '@corvanta/shared/src/api/client/getMyStoryArchive.generated';
import {
  storyGroupForActivity,
  storyGroupForWorkout,
  type StoryGroup,
  toStoryGroup,
} from '@corvanta/shared/src/people/stories/storyGroups';
import { STORY_WINDOW_HOURS, unexpiredStoryGroups } from '@corvanta/shared/src/people/stories/storyRules';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { toast } from '#/components/toast/toast';
import { getT } from '#/lib/localization/chosenLanguage';
import { sessionState } from '#/lib/session/sessionState';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { openStories, tellStoryChange } from './openStories';

function getOwner() {
  const creatorProfile = sessionState.getSnapshot().authData?.userInfo.creatorProfile ?? null;
  return { creatorProfileId: creatorProfile?.creatorProfileId ?? '', creatorProfile };
}

/** What the person has photographed themselves, however long ago. */
async function openOwn(group: StoryGroup | null) {
  if (!group) return;
  // Only the server knows what was hidden, and only stories that still last can be.
  const isLasting = unexpiredStoryGroups([group], Date.now()).length > 0;
  const archived = isLasting ? await getMyStoryArchive({ page: 1 }).catch(() => null) : null;
  const hidden = new Set(archived?.data.flatMap((one) => (one.hiddenFromStory ? one.feedItemId : [])));
  const items = group.items.map((item) =>
    hidden.has(item.feedItemId) ? { ...item, hiddenFromStory: true } : item,
  );
  openStories({
    groups: [{ ...group, items }],
    groupIndex: 0,
    keepHiddenStories: true,
    onStoriesChanged: tellStoryChange,
  });
}
export const openOwnWorkout = (workout: Workout) => openOwn(storyGroupForWorkout(workout, getOwner()));
export const openOwnActivity = (activity: FitnessActivity) =>
  openOwn(storyGroupForActivity(activity, getOwner()));

/** Opens the stories of whoever did this workout or activity, if they still last. */
export async function openStoryOf(feedItemId: string): Promise<void> {
  const t = getT();
  try {
    const [others, own] = await Promise.all([
      getFeedStories({ hours: STORY_WINDOW_HOURS }),
      getMyStoryArchive({ page: 1 }),
    ]);
    const shown = own.data.filter(({ hiddenFromStory }) => !hiddenFromStory);
    const all = [...others.data, toStoryGroup(getOwner(), true, shown)].flatMap((group) => group ?? []);
    const group = unexpiredStoryGroups(all, Date.now()).find(({ items }) =>
      items.some((item) => item.feedItemId === feedItemId),
    );
    if (group) openStories({ groups: [group], groupIndex: 0, feedItemId });
    else toast.info(t('This story is over'));
  } catch (failure) {
    reportUnexpected(failure);
    toast.error(t('The story could not be read'), t('Check your connection and try again.'));
  }
}
