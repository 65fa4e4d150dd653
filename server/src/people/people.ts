import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { withAddresses } from '../exercises/content.ts';
import { readChoice, readRecord } from '../input.ts';
import { answerPage, readPage } from '../routes/paging.ts';
import { serve } from '../routes/route.ts';
import { FOLLOW_ORDERS, followsSchema, openFollows, type Side } from './follows.ts';
import { openProfiles } from './profiles.ts';

/** People, and whom they follow. */
export const people: ServerModule = {
  schema: followsSchema,

  routes: (api, context) => {
    const follows = openFollows(context);
    const profiles = openProfiles(context);

    const readPerson = (request: FastifyRequest) => {
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      return profiles.requirePerson(authenticate(request).userId, creatorProfileId);
    };
    const answerList = (request: FastifyRequest, personId: string, side: Side) => {
      const caller = authenticate(request);
      const { sortBy = 'createdAt', sortOrder = 'desc' } = readRecord(request.query);
      const query = { sortBy, sortOrder };
      const order = {
        sortBy: readChoice(query, 'sortBy', FOLLOW_ORDERS),
        isDescending: readChoice(query, 'sortOrder', ['asc', 'desc']) === 'desc',
      };
      const page = readPage(request.query);
      const listed = follows
        .list(personId, side, order, page)
        .map((person) => profiles.toPublicProfile(caller.userId, person));
      return answerPage(withAddresses(listed, request), follows.count(personId, side), page);
    };

    serve(api, 'getCreatorProfile', (request) =>
      answer(
        withAddresses(profiles.toPublicProfile(authenticate(request).userId, readPerson(request)), request),
      ),
    );
    serve(api, 'followCreatorProfile', (request) => {
      follows.follow(authenticate(request).userId, readPerson(request).userId);
      return answer();
    });
    serve(api, 'unfollowCreatorProfile', (request) => {
      follows.unfollow(authenticate(request).userId, readPerson(request).userId);
      return answer();
    });
    serve(api, 'getCurrentUserBuddies', (request) =>
      answerList(request, authenticate(request).userId, 'following'),
    );
    serve(api, 'getCreatorProfileFollowers', (request) =>
      answerList(request, readPerson(request).userId, 'followers'),
    );
    serve(api, 'getCreatorProfileFollowing', (request) =>
      answerList(request, readPerson(request).userId, 'following'),
    );
  },
};
