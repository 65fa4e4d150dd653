import type { SocialAccount } from '@corvanta/shared/src/account/socialAccounts';
import { changeAccount, requireAccount, toCreatorProfile } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readRecord, readText } from '../api/input.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';

const MOST_LETTERS = 60;
const LONGEST_BIO = 500;
const MOST_ACCOUNTS = 20;

/** What people change of how others see them: only what is sent. */
export const ownProfile: ServerModule = {
  routes: (api, context) => {
    const assets = openMediaAssets(context);

    serve(api, 'updateCreatorProfile', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      if (requirePerson(context, userId, creatorProfileId).userId !== userId) {
        throw new Refusal(404, 'This profile is not yours.', 'unknown_profile');
      }
      const body = readRecord(request.body);
      const readPicture = (name: string) =>
        assets.readPicture(userId, readText(readRecord(body[name]), 'mediaAssetId'));
      const changes = {
        ...('displayName' in body && { displayName: readName(body) }),
        ...('bio' in body && { bio: readBio(body.bio) }),
        ...('profileVisibility' in body && { profileVisibility: readMask(body.profileVisibility) }),
        ...('socialMediaAccounts' in body && { socialMediaAccounts: readAccounts(body) }),
        ...('profilePhoto' in body && { profilePhoto: readPicture('profilePhoto') }),
        ...('profileBanner' in body && { profileBanner: readPicture('profileBanner') }),
      };
      const { settings } = requireAccount(context, userId);
      const creatorProfile = { ...settings.creatorProfile, ...changes };
      changeAccount(context, userId, { settings: { ...settings, creatorProfile } });
      return answer(withAddresses(toCreatorProfile(requireAccount(context, userId)), request));
    });
  },
};

function readName(body: Record<string, unknown>) {
  const name = readText(body, 'displayName').trim();
  if (name.length > MOST_LETTERS) throw badInput('displayName', 'is too long');
  return name;
}

/** An empty one takes it away. */
function readBio(bio: unknown): string {
  if (typeof bio !== 'string' || bio.length > LONGEST_BIO) throw badInput('bio', 'is no text of this length');
  return bio.trim();
}

function readMask(mask: unknown): number {
  if (typeof mask !== 'number' || !Number.isSafeInteger(mask) || mask < 0) {
    throw badInput('profileVisibility', 'is no set of sections');
  }
  return mask;
}

function readAccounts(body: Record<string, unknown>): SocialAccount[] {
  const accounts = readList(body, 'socialMediaAccounts').map(readRecord);
  if (accounts.length > MOST_ACCOUNTS) throw badInput('socialMediaAccounts', 'are too many');
  return accounts.map((account) => ({
    socialMediaPlatformCode: readText(account, 'socialMediaPlatformCode').trim(),
    socialMediaAccountUsername: readText(account, 'socialMediaAccountUsername').trim().slice(0, 100),
  }));
}
