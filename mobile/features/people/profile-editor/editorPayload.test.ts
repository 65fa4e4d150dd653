import { decodeProfileVisibility } from '@corvanta/shared/src/creator/profileSections';
import { expect, it } from 'vitest';
import { buildProfileEditorPayload } from './editorPayload';

const untouched = {
  displayName: 'Mia',
  bio: '',
  savedBio: '',
  visibility: decodeProfileVisibility(47),
  pendingPhotoAssetId: null,
  pendingBannerAssetId: null,
  socialMediaAccounts: null,
};

it.each([
  ['nothing but the name and what others see', {}, { displayName: 'Mia', profileVisibility: 47 }],
  ['no blank name', { displayName: '  ' }, { profileVisibility: 47 }],
  ['an emptied bio', { savedBio: 'Runs.' }, { displayName: 'Mia', bio: '', profileVisibility: 47 }],
  [
    'a new picture and accounts that have a name',
    {
      pendingPhotoAssetId: 'p1',
      socialMediaAccounts: [
        { socialMediaPlatformCode: 'X', socialMediaAccountUsername: ' @mia ' },
        { socialMediaPlatformCode: 'TIKTOK', socialMediaAccountUsername: ' ' },
      ],
    },
    {
      displayName: 'Mia',
      profileVisibility: 47,
      profilePhoto: { mediaAssetId: 'p1' },
      socialMediaAccounts: [{ socialMediaPlatformCode: 'X', socialMediaAccountUsername: 'mia' }],
    },
  ],
])('sends %s', (_what, changes, sent) => {
  expect(buildProfileEditorPayload({ ...untouched, ...changes })).toEqual(sent);
});
