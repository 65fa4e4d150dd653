import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { getFeedStories } from '@corvanta/shared/src/api/client/getFeedStories.generated';
import { getMyStoryArchive } from '@corvanta/shared/src/api/client/getMyStoryArchive.generated';
import {
  storyGroupForActivity,
  storyGroupForWorkout,
  type StoryGroup,
  toStoryGroup,
} from '@corvanta/shared/src/stories/storyGroups';
import { STORY_WINDOW_HOURS, unexpiredStoryGroups } from '@corvanta/shared/src/stories/storyRules';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { toast } from '#/components/toast/toast';
import { getT } from '#/lib/localization/chosenLanguage';
import { sessionState } from '#/lib/session/sessionState';
import { openStories } from './openStories';

function getOwner() {
  const creatorProfile = sessionState.getSnapshot().authData?.userInfo.creatorProfile ?? null;
  return { creatorProfileId: creatorProfile?.creatorProfileId ?? '', creatorProfile };
}

/** What the person has photographed themselves, however long ago. */
const openOwn = (group: StoryGroup | null) => {
  if (group) openStories({ groups: [group], groupIndex: 0, keepHiddenStories: true });
};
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
  } catch {
    toast.error(t('The story could not be read'), t('Check your connection and try again.'));
  }
}
