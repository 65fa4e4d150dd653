import { changeAccount, requireAccount, toCreatorProfile } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../answer.ts';
import { withAddresses } from '../content/content.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readRecord, readText } from '../input.ts';
import { openMediaAssets } from '../media/mediaAssets.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';

const MOST_LETTERS = 60;

/** What people change of how others see them. */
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
      const changes = {
        ...('displayName' in body && { displayName: readName(body) }),
        ...('profilePhoto' in body && {
          profilePhoto: assets.readOwn(userId, readText(readRecord(body.profilePhoto), 'mediaAssetId')).asset,
        }),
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
