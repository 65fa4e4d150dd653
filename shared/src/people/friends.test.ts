import { expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import { regionFromLocale } from '../localization/regionFromLocale.ts';
import { hashContactIdentifiers, sha256Hex } from './contactDigests.ts';
import {
  describeSuggestionReason,
  type FriendSuggestion,
  mergeFriendSuggestions,
} from './friendSuggestions.ts';

test.each([
  ['the same address, however it is written', [' Ann@Example.COM '], [], ['ann@example.com']],
  ['no address', ['ann'], [], []],
  ['a number of the region', [], ['(415) 555-2671', '+1 415 555 2671'], ['+14155552671']],
  ['a number of another country', [], ['+49 30 901820'], ['+4930901820']],
  ['no number', [], ['ask Bob', '12'], []],
])('contacts are known by the digest of %s', (_, emails, phoneNumbers, expected) => {
  expect(hashContactIdentifiers({ emails, phoneNumbers }, 'US')).toEqual(expected.map(sha256Hex));
});

test('the region is found in a locale with a script, too', () => {
  expect(['de-DE', 'zh-Hans-CN', 'en', 'nonsense-'].map(regionFromLocale)).toEqual(['DE', 'CN', null, null]);
});

const person = (creatorProfileId: string) => ({
  creatorProfileId,
  username: creatorProfileId,
  displayName: creatorProfileId,
  avatarUrl: null,
  isVerified: false,
});

test('somebody who is in the contacts and suggested stands once, with both reasons', () => {
  const merged = mergeFriendSuggestions(
    [{ match: person('ann'), contactName: 'Annie' }],
    [
      { ...person('bo'), mutualFollowerCount: 2 },
      { ...person('ann'), followsYou: true },
      person('me'),
      person('gone'),
    ],
    { excludeIds: new Set(['gone']), ownCreatorProfileId: 'me' },
  );
  expect(merged).toEqual([
    { match: person('ann'), contactName: 'Annie', followsYou: true },
    { match: { ...person('bo'), mutualFollowerCount: 2 }, mutualFollowerCount: 2 },
  ]);
});

const mutualFollowers = [{ displayName: 'Ann Lee' }, { displayName: ' Bo Ray' }];

test.each<[string, Partial<FriendSuggestion>]>([
  ['In your contacts as Annie', { contactName: 'Annie', mutualFollowers }],
  ['Followed by Ann and 2 others', { mutualFollowers, mutualFollowerCount: 3 }],
  ['Followed by Ann and Bo', { mutualFollowers }],
  ['Followed by Ann', { mutualFollowers, mutualFollowerCount: 1 }],
  ['Follows you', { mutualFollowers, mutualFollowerCount: 0, followsYou: true }],
  ['@cy', {}],
])('%s', (expected, ties) => {
  const reason = describeSuggestionReason({ match: person('cy'), ...ties });
  expect(reason && inEnglish(reason)).toBe(expected);
});
