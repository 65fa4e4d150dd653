import { authenticate } from '../account/authenticate.ts';
import { findAccount, requireAccount } from '../account/accounts.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';
import { friendFinderSchema, openFriendFinder } from './friendFinder.ts';
import { openProfiles } from '../access/profiles.ts';

const MOST_DIGESTS = 10_000;

/** By name, among contacts, among friends of friends, or by an invitation. */
export const findingPeople: ServerModule = {
  schema: friendFinderSchema,

  routes: (api, context) => {
    const finder = openFriendFinder(context);
    const { toPublicProfile } = openProfiles(context);

    serve(api, 'getCreatorProfiles', (request) => {
      const { userId } = authenticate(request);
      const page = readPage(request.query);
      const found = finder.search(readOptionalText(readRecord(request.query), 'search') ?? '', page);
      const listed = found.map((person) => toPublicProfile(userId, person));
      const isWhole = found.length < page.size;
      const count = page.offset + found.length + (isWhole ? 0 : 1);
      return answerPage(withAddresses(listed, request), count, page);
    });

    serve(api, 'matchContacts', (request) => {
      const { userId } = authenticate(request);
      const hashes = readList(readRecord(request.body), 'hashes').map(String);
      if (hashes.length > MOST_DIGESTS) throw badInput('hashes', 'has too many digests');
      return answer({ matches: withAddresses(finder.match(userId, new Set(hashes)), request) });
    });

    serve(api, 'getBuddySuggestions', (request) => {
      const { userId } = authenticate(request);
      const { limit, minMutuals } = readRecord(request.query);
      const size = Math.min(Number(limit) || 20, 100);
      return answer(withAddresses(finder.suggest(userId, { least: Number(minMutuals) || 1, size }), request));
    });
    serve(api, 'dismissBuddySuggestion', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      finder.dismiss(userId, requirePerson(context, userId, creatorProfileId).userId);
      return answer();
    });

    // The code of an invitation is the handle, which leads to the profile of whoever invited.
    serve(api, 'getMyPartnerInvite', (request) => {
      const { userName, userId } = requireAccount(context, authenticate(request).userId);
      return answer({ inviteCode: userName ?? userId });
    });
    serve(api, 'getPartnerInvite', (request) => {
      const { userId } = authenticate(request);
      const { code } = request.params as { code: string };
      const inviter =
        findAccount(context, { column: 'user_name', value: code }) ??
        findAccount(context, { column: 'user_id', value: code });
      if (!inviter?.isConfirmed) throw new Refusal(404, 'This invitation is not there.', 'unknown_invite');
      return answer(withAddresses(toPublicProfile(userId, inviter), request));
    });
  },
};
