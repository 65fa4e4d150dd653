import type { FeedComment } from '@corvanta/shared/src/reactions/FeedComment';
import type { FastifyRequest } from 'fastify';
import { openAccess } from '../../access/access.ts';
import { requireAccount } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import { commentsSchema, openComments, type StoredComment } from '../../reactions/comments.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readRecord, readText } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { notify, withdrawComment } from '../../notifications/notify.ts';
import { openProfiles } from '../../access/profiles.ts';
import { Refusal } from '../../api/refusal.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { type FeedTarget, openFeedItems } from './feedItems.ts';

const LONGEST_COMMENT = 2000;
/** So much of a comment is in the notification of it. */
const TOLD_LENGTH = 140;

/** People talk about what others did and wrote. */
export const talk: ServerModule = {
  schema: commentsSchema,

  routes: (api, context) => {
    const comments = openComments(context);
    const items = openFeedItems(context);
    const rows = openSyncRows(context);
    const access = openAccess(context);
    const { toPublicProfile } = openProfiles(context);

    const readTarget = (request: FastifyRequest) => {
      const caller = authenticate(request);
      const { feedItemId } = request.params as { feedItemId: string };
      return { caller, target: items.requireTarget(caller.userId, feedItemId) };
    };

    const canDelete = (callerId: string, { userId }: StoredComment, { ownerId }: FeedTarget) =>
      [userId, ownerId].some((owner) =>
        access.may(callerId, 'write', { subject: 'comments', userId: owner }),
      );

    const toComment = (
      callerId: string,
      { userId, ...comment }: StoredComment,
      target: FeedTarget,
    ): FeedComment => ({
      ...comment,
      creatorProfile: toPublicProfile(callerId, requireAccount(context, userId)),
      canDelete: canDelete(callerId, { userId, ...comment }, target),
    });

    /** The owner's devices hear how many comments a workout has. */
    const tellOwner = (callerId: string, { id, kind }: FeedTarget) => {
      if (kind === 'WORKOUT') rows.sendAgain(items.requireWorkoutRow(callerId, id));
    };

    /** The owner hears of each comment, and whoever has written there hears what the owner answers. */
    const listListeners = (callerId: string, { id, kind, ownerId }: FeedTarget) =>
      ownerId === callerId
        ? comments.listOthers(id, callerId).filter((other) => items.isVisible(other, id, kind))
        : [ownerId];

    /** Who doesn't see what a comment stands under doesn't see it either. */
    const requireComment = (request: FastifyRequest) => {
      const { userId } = authenticate(request);
      const { commentId } = request.params as { commentId: string };
      const comment = comments.find(commentId);
      if (!comment) throw new Refusal(404, 'This comment is not there.', 'unknown_comment');
      return { userId, comment, target: items.requireTarget(userId, comment.feedItemId) };
    };

    serve(api, 'getFeedComments', (request) => {
      const { caller, target } = readTarget(request);
      const page = readPage(request.query);
      const listed = comments
        .list(target.id, target.ownerId, page)
        .map((comment) => toComment(caller.userId, comment, target));
      return answerPage(withAddresses(listed, request), comments.count(target.id, target.ownerId), page);
    });
    serve(api, 'getFeedCommentCount', (request) => {
      const { target } = readTarget(request);
      return answer(comments.count(target.id, target.ownerId));
    });

    serve(api, 'createFeedComment', (request) => {
      const { caller, target } = readTarget(request);
      const body = readRecord(request.body);
      const text = readText(body, 'text').trim();
      if (text.length > LONGEST_COMMENT) throw badInput('text', 'is too long');
      return inTransaction(context, () => {
        const { comment, isNew } = comments.add(caller.userId, target.id, text, newId(request));
        if (isNew) tellOwner(caller.userId, target);
        for (const listener of isNew ? listListeners(caller.userId, target) : []) {
          notify(context, listener, {
            notificationType: 'Comment',
            relatedEntityId: target.id,
            ...(target.kind === 'WORKOUT' && { workoutId: target.id }),
            metadata: {
              feedItemType: target.kind,
              commentId: comment.commentId,
              text: text.slice(0, TOLD_LENGTH),
            },
            actorCreatorProfileId: caller.creatorProfileId,
          });
        }
        return answer(withAddresses(toComment(caller.userId, comment, target), request));
      });
    });

    serve(api, 'getFeedComment', (request) => {
      const { userId, comment, target } = requireComment(request);
      return answer(withAddresses(toComment(userId, comment, target), request));
    });

    serve(api, 'deleteFeedComment', (request) => {
      const { userId, comment, target } = requireComment(request);
      if (!canDelete(userId, comment, target)) {
        throw new Refusal(403, 'Only its writer can delete this comment.', 'not_your_comment');
      }
      inTransaction(context, () => {
        comments.remove(comment.commentId);
        const { commentId, feedItemId, text } = comment;
        withdrawComment(context, { commentId, feedItemId, told: text.slice(0, TOLD_LENGTH) });
        tellOwner(userId, target);
      });
      return answer();
    });
  },
};
