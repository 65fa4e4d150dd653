import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { expect, it } from 'vitest';
import { buildProfileEditorPayload } from './editorPayload';

const account = (socialMediaPlatformCode: string, socialMediaAccountUsername: string) => ({
  socialMediaPlatformCode,
  socialMediaAccountUsername,
});

const opened: PublicProfile = {
  creatorProfileId: 'mia',
  displayName: 'Mia',
  bio: 'Runs.',
  profileVisibility: 47,
  socialMediaAccounts: [account('X', 'mia'), account('TWITCH', 'mia')],
};
/** What another device has saved since. */
const stored: PublicProfile = {
  ...opened,
  displayName: 'Mia K.',
  profileVisibility: 46,
  socialMediaAccounts: [account('TWITCH', 'mia'), account('YOUTUBE', 'mia')],
};
const untouched = {
  displayName: 'Mia',
  bio: 'Runs.',
  visibility: {},
  pendingPhotoAssetId: null,
  pendingBannerAssetId: null,
  socialMediaAccounts: [account('X', 'mia'), account('TWITCH', 'mia')],
};

it.each([
  ['nothing that was left alone', {}, {}],
  ['no blank name', { displayName: '  ' }, {}],
  ['an emptied text', { bio: ' ' }, { bio: '' }],
  ['a new picture', { pendingPhotoAssetId: 'p1' }, { profilePhoto: { mediaAssetId: 'p1' } }],
  [
    'a switched section beside those that another device has switched',
    { visibility: { linkTree: true } },
    { profileVisibility: 62 },
  ],
  [
    'changed accounts beside those that another device has changed',
    { socialMediaAccounts: [account('X', 'mia'), account('TWITCH', ' '), account('TIKTOK', ' @mia ')] },
    { socialMediaAccounts: [account('YOUTUBE', 'mia'), account('TIKTOK', 'mia')] },
  ],
])('sends %s', (_what, changes, sent) => {
  expect(buildProfileEditorPayload(opened, stored, { ...untouched, ...changes })).toEqual(sent);
});

it('sends what was put back after a lost answer, and leaves the rest to other devices', () => {
  const sent = { bio: 'Swims.', socialMediaAccounts: [] };
  const now = { ...stored, ...sent };
  expect(buildProfileEditorPayload(opened, now, untouched, sent)).toEqual({
    bio: 'Runs.',
    socialMediaAccounts: untouched.socialMediaAccounts,
  });
});
