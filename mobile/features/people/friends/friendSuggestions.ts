import { dismissBuddySuggestion } from '@corvanta/shared/src/api/client/dismissBuddySuggestion.generated';
import { getCreatorProfiles } from '@corvanta/shared/src/api/client/getCreatorProfiles.generated';
import { getCurrentUserBuddies } from '@corvanta/shared/src/api/client/getCurrentUserBuddies.generated';
import type { FriendSuggestion } from '@corvanta/shared/src/people/friendSuggestions';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createDebugFlag } from '#/lib/flags/createDebugFlag';
import { reporter } from '#/lib/reporting/reporter';
import { onUserChange } from '#/lib/session/userChange';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { contacts } from '#/platform/contacts/contacts';
import { type ContactSyncResult, syncAndMatchContacts } from './syncAndMatchContacts';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type SuggestionSyncResult =
  | { kind: 'matched'; suggestions: FriendSuggestion[] }
  | { kind: 'needs-permission' }
  | { kind: 'failed' };

/** The address book is left alone while a screen opens. */
const START_DELAY_MS = 1500;

const readTexts = (stored: unknown): readonly string[] =>
  Array.isArray(stored) ? stored.filter((one): one is string => typeof one === 'string') : [];

/** Whom the person doesn't want to be shown again. */
export const dismissedPeople = createPersonalStore<readonly string[]>(
  [],
  personalJson('friend-suggestions-dismissed', readTexts),
);

export function dismissSuggestion(creatorProfileId: string) {
  dismissedPeople
    .update((ids) => (ids.includes(creatorProfileId) ? ids : [...ids, creatorProfileId]))
    .catch(reportUnexpected);
  dismissBuddySuggestion(creatorProfileId).catch((error: unknown) =>
    console.warn('[FriendSuggestions] dismiss failed:', error),
  );
}

const invalidations = createListeners();
export const onSuggestionsInvalidated = invalidations.add;

let contactRun: Promise<SuggestionSyncResult> | null = null;
onUserChange(() => {
  contactRun = null;
});

/** Shows some profiles in place of the contacts, and nobody at all: for looking at the screens. */
export const emulatedSuggestions = createDebugFlag('mobile-debug-emulate-friend-suggestions');
export const emulatedLoneliness = createDebugFlag('mobile-debug-emulate-no-friends');
emulatedSuggestions.subscribe(() => invalidateFriendSuggestions());

/** All lists of suggestions look anew. */
export function invalidateFriendSuggestions() {
  contactRun = null;
  invalidations.tell();
}

export const toContactSuggestions = ({ matches, nameByHash }: ContactSyncResult): FriendSuggestion[] =>
  matches
    .filter(({ isFollowed }) => !isFollowed)
    .map((match) => {
      const contactName = match.matchedHashes.map((hash) => nameByHash.get(hash)).find(Boolean);
      return { match, ...(contactName && { contactName }) };
    });

/** The people of the address book, read once for all lists. What came to nothing is tried again the next time. */
export function findContactSuggestions(): Promise<SuggestionSyncResult> {
  if (contactRun) return contactRun;
  const run = runSync().then((result) => {
    if (result.kind !== 'matched' && contactRun === run) contactRun = null;
    return result;
  });
  contactRun = run;
  return run;
}

const SAMPLE = 4;

async function emulateSync(): Promise<SuggestionSyncResult> {
  const [profiles, buddies] = await Promise.all([
    getCreatorProfiles({ pageSize: 100 }),
    getCurrentUserBuddies({ pageSize: 100, page: 1 }),
  ]);
  const known = new Set(buddies.data.map(({ creatorProfileId }) => creatorProfileId));
  const suggestions = profiles.data
    .filter(({ creatorProfileId }) => creatorProfileId && !known.has(creatorProfileId))
    .slice(0, SAMPLE)
    .map(({ creatorProfileId, userName, displayName, profilePhoto, creatorProfileType }) => ({
      match: {
        creatorProfileId,
        username: userName ?? '',
        displayName: displayName ?? userName ?? '',
        avatarUrl: profilePhoto?.fileUrl ?? null,
        isVerified: creatorProfileType === 'verified',
      },
    }));
  return { kind: 'matched', suggestions };
}

async function runSync(): Promise<SuggestionSyncResult> {
  await new Promise((done) => setTimeout(done, START_DELAY_MS));
  try {
    if (emulatedSuggestions.getSnapshot()) return await emulateSync();
    if ((await contacts?.getPermission()) !== 'granted' || !contacts) return { kind: 'needs-permission' };
    return { kind: 'matched', suggestions: toContactSuggestions(await syncAndMatchContacts(contacts)) };
  } catch (error) {
    console.warn('[FriendSuggestions] background sync failed:', error);
    reporter.captureException(error, { tags: { screen: 'FeedFriendSuggestions' } });
    return { kind: 'failed' };
  }
}
