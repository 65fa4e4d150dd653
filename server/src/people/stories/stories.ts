import { type StoryItem, toStoryGroup, toStoryItem } from '@corvanta/shared/src/people/stories/storyGroups';
import { openAccess } from '../../access/access.ts';
import { findAccount, requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { openClaps } from '../../reactions/claps.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { openFeedItems } from '../feed/feedItems.ts';
import { badInput, readRecord } from '../../api/input.ts';
import { openFollows } from '../../access/follows.ts';
import { Refusal } from '../../api/refusal.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { openStoryMarks, storyMarksSchema } from './storyMarks.ts';

const HOUR = 3_600_000;
const USUAL_HOURS = 24;
const MOST_HOURS = 48;
const MOST_PEOPLE = 30;
/** The latest stories that are looked through for those of a day. */
const LATEST = { number: 1, size: 200, offset: 0 };
const EVERYBODY = { number: 1, size: 500, offset: 0 };

/** The photos and videos of workouts and activities, which friends see for a day and their owner for good. */
export const stories: ServerModule = {
  schema: storyMarksSchema,

  routes: (api, context) => {
    const items = openFeedItems(context);
    const follows = openFollows(context);
    const claps = openClaps(context);
    const marks = openStoryMarks(context);
    const access = openAccess(context);

    const ownerOf = (userId: string) => {
      const account = requireAccount(context, userId);
      // Who answers a story writes to its owner.
      const creatorProfile = { ...toCreatorProfile(account), userId };
      return { creatorProfileId: account.creatorProfileId, creatorProfile };
    };

    /** Whoever may see it in the feed may see it here. */
    const requireStory = (callerId: string, feedItemId: string) => {
      const target = items.requireTarget(callerId, feedItemId);
      if (target.kind === 'POST') throw new Refusal(404, 'This story is not there.', 'unknown_story');
      return target;
    };

    const requireOwn = (callerId: string, feedItemId: string) => {
      const { id, kind, ownerId } = requireStory(callerId, feedItemId);
      const subject = kind === 'WORKOUT' ? 'workouts' : 'activities';
      if (access.may(callerId, 'write', { subject, userId: ownerId })) return id;
      throw new Refusal(404, 'This story is not there.', 'unknown_story');
    };

    serve(api, 'getFeedStories', (request) => {
      const { userId } = authenticate(request);
      const query = readRecord(request.query);
      const hours = Math.min(Number(query.hours) || USUAL_HOURS, MOST_HOURS);
      const limit = Math.min(Number(query.limit) || MOST_PEOPLE, MOST_PEOPLE);
      const since = new Date(context.now() - hours * HOUR).toISOString();
      const followed = follows.listFollowed(userId);
      const byPerson = new Map<string, StoryItem[]>();
      const found = items.list(userId, followed, { since, withMedia: true, page: LATEST });
      for (const item of found.items) {
        const story = toStoryItem(item);
        if (!story || !item.creatorProfileId || marks.isHidden(story.feedItemId)) continue;
        byPerson.set(item.creatorProfileId, [...(byPerson.get(item.creatorProfileId) ?? []), story]);
      }
      const groups = followed.flatMap((ownerId) => {
        const owner = ownerOf(ownerId);
        return toStoryGroup(owner, false, byPerson.get(owner.creatorProfileId) ?? []) ?? [];
      });
      const latestFirst = groups.toSorted(
        (a, b) => Date.parse(b.latestEventDateTime) - Date.parse(a.latestEventDateTime),
      );
      return answer(withAddresses(latestFirst.slice(0, limit), request));
    });

    serve(api, 'getMyStoryArchive', (request) => {
      const { userId } = authenticate(request);
      const page = readPage(request.query);
      const found = items.list(userId, [userId], { withMedia: true, page });
      const own = found.items.flatMap((item) => {
        const story = toStoryItem(item);
        return story ? { ...story, hiddenFromStory: marks.isHidden(story.feedItemId) } : [];
      });
      return answerPage(withAddresses(own, request), found.totalCount, page);
    });

    serve(api, 'recordStoryView', (request) => {
      const { userId } = authenticate(request);
      const { id, ownerId } = requireStory(userId, (request.params as { feedItemId: string }).feedItemId);
      if (ownerId !== userId) marks.see(id, userId);
      return answer();
    });

    serve(api, 'getStoryActivity', (request) => {
      const { userId } = authenticate(request);
      const id = requireOwn(userId, (request.params as { feedItemId: string }).feedItemId);
      const cheers = new Map(claps.list(id, EVERYBODY).map((one) => [one.userId, one.count] as const));
      const views = marks.listViews(id, EVERYBODY.size);
      const viewers = new Set(views.map((view) => view.userId));
      const others = [...cheers.keys()].flatMap((one) =>
        viewers.has(one) ? [] : { userId: one, viewedAt: null },
      );
      const people = [...views, ...others].flatMap(({ userId: value, viewedAt }) => {
        const account = findAccount(context, { column: 'user_id', value });
        return account
          ? { creatorProfile: toCreatorProfile(account), viewedAt, claps: cheers.get(value) ?? 0 }
          : [];
      });
      return answer(withAddresses(people, request));
    });

    serve(api, 'setStoryHidden', (request) => {
      const { userId } = authenticate(request);
      const id = requireOwn(userId, (request.params as { feedItemId: string }).feedItemId);
      const { hidden } = readRecord(request.body);
      if (typeof hidden !== 'boolean') throw badInput('hidden', 'must be true or false');
      marks.setHidden(id, userId, hidden);
      return answer();
    });
  },
};
