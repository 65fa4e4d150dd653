import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import type { FastifyRequest } from 'fastify';
import { findAccount } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { clapsSchema, openClaps } from '../../reactions/claps.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { readCount, readRecord } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { notify } from '../../notifications/notify.ts';
import { openProfiles } from '../../access/profiles.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { type FeedTarget, openFeedItems } from './feedItems.ts';

const TOLD_AS: Record<FeedTarget['kind'], NotificationTypeEnum> = {
  WORKOUT: 'WorkoutLike',
  ACTIVITY: 'ActivityClap',
  POST: 'ActivityClap',
};

/** People cheer what others did and wrote. */
export const cheers: ServerModule = {
  schema: clapsSchema,

  routes: (api, context) => {
    const claps = openClaps(context);
    const rows = openSyncRows(context);
    const items = openFeedItems(context);
    const { toPublicProfile } = openProfiles(context);

    const clap = (kind: FeedTarget['kind'], idField: string) => (request: FastifyRequest) => {
      const caller = authenticate(request);
      const count = readCount(readRecord(request.body), 'count');
      const id = (request.params as Record<string, string>)[idField] ?? '';
      const target = items.requireTarget(caller.userId, id, kind);
      // Nobody cheers themselves.
      if (target.ownerId === caller.userId) return answer(claps.read(id, caller.userId));
      return inTransaction(context, () => {
        const isFirst = claps.read(id, caller.userId).userClaps === 0;
        claps.give(id, caller.userId, count);
        if (kind === 'WORKOUT') rows.sendAgain(items.requireWorkoutRow(caller.userId, id));
        if (isFirst) {
          notify(context, target.ownerId, {
            notificationType: TOLD_AS[kind],
            relatedEntityId: id,
            ...(kind === 'WORKOUT' && { workoutId: id }),
            ...(kind === 'POST' && { metadata: { feedItemType: kind } }),
            actorCreatorProfileId: caller.creatorProfileId,
          });
        }
        return answer(claps.read(id, caller.userId));
      });
    };
    serve(api, 'clapWorkoutLog', clap('WORKOUT', 'workoutLogId'));
    serve(api, 'clapFitnessActivity', clap('ACTIVITY', 'fitnessActivityId'));
    serve(api, 'clapUserPost', clap('POST', 'userPostId'));

    serve(api, 'getFeedClaps', (request) => {
      const { userId } = authenticate(request);
      const { feedItemId } = request.params as { feedItemId: string };
      const { id } = items.requireTarget(userId, feedItemId);
      const page = readPage(request.query);
      const people = claps.list(id, page).flatMap(({ userId: value, count }) => {
        const person = findAccount(context, { column: 'user_id', value });
        return person ? { count, creatorProfile: toPublicProfile(userId, person) } : [];
      });
      return answerPage(withAddresses(people, request), claps.countPeople(id), page);
    });
  },
};
