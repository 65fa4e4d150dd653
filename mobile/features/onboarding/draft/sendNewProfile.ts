import { createGymLocation } from '@corvanta/shared/src/api/client/createGymLocation.generated';
import { updateCreatorProfile } from '@corvanta/shared/src/api/client/updateCreatorProfile.generated';
import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { createOrFindGymForGooglePlace } from '#/features/gyms/gym-search/createOrFindGymForGooglePlace';
import { isTransientFailure } from '#/lib/client/authFailures';
import { refreshCurrentUser } from '#/lib/session/currentUser';
import { changeUserSettings } from '#/lib/session/userSettings';
import { createTurns } from '#/lib/turns/createTurns';
import { dropPictures, sendFace, sendPicture } from './keptPicture';
import { dropNewProfile, keepNewProfile, readNewProfile } from './newProfile';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const inTurn = createTurns();

/** Sends what waits for this person. Whatever has arrived isn't sent again, and a refusal ends the wait. */
export const sendNewProfile = (userId: string) =>
  inTurn(async () => {
    const { displayName, userName, picture, avatarSeed, ...place } = readNewProfile(userId) ?? { userId };
    const { gym, gymName } = place;
    if (displayName && !(await isSettled(() => updateCreatorProfile('me', { displayName })))) return;
    if (userName && !(await isSettled(() => updateCurrentUserInfo({ userName })))) return;
    const look = { userId, ...(picture && { picture }), ...(avatarSeed && { avatarSeed }) };
    await keepNewProfile({ ...place, ...look });
    const isGymSettled = await isSettled(async () => {
      const gymLocationId = gym
        ? await createOrFindGymForGooglePlace(gym)
        : gymName && (await createGymLocation({ locationName: gymName })).data.gymLocationId;
      if (gymLocationId) void changeUserSettings({ gymLocationId });
    });
    if (!isGymSettled) return;
    await keepNewProfile(look);
    const isPictureSettled = await isSettled(async () => {
      const mediaAssetId = picture ? await sendPicture(picture) : avatarSeed && (await sendFace(avatarSeed));
      if (mediaAssetId) await updateCreatorProfile('me', { profilePhoto: { mediaAssetId } });
    });
    if (!isPictureSettled) return;
    await dropNewProfile();
    await dropPictures();
    await refreshCurrentUser().catch(reportUnexpected);
  });

/** False while the server can't be reached. */
async function isSettled(send: () => Promise<unknown>): Promise<boolean> {
  try {
    await send();
    return true;
  } catch (failure) {
    return !isTransientFailure(failure);
  }
}
