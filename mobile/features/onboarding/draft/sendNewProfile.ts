import { createGymLocation } from '@corvanta/shared/src/api/client/createGymLocation.generated';
import { updateCreatorProfile } from '@corvanta/shared/src/api/client/updateCreatorProfile.generated';
import { updateCurrentUserInfo } from '@corvanta/shared/src/api/client/updateCurrentUserInfo.generated';
import { toast } from '#/components/toast/toast';
import { createOrFindGymForGooglePlace } from '#/features/gyms/gym-search/createOrFindGymForGooglePlace';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { isTransientFailure } from '#/lib/client/authFailures';
import { getT } from '#/lib/localization/chosenLanguage';
import { refreshCurrentUser } from '#/lib/session/currentUser';
import { changeUserSettings } from '#/lib/session/userSettings';
import { createTurns } from '#/lib/turns/createTurns';
import { dropPictures, sendFace, sendPicture } from './keptPicture';
import { dropNewProfile, readNewProfile, settleNewProfile } from './newProfile';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const inTurn = createTurns();

/** Sends what waits for this person. Whatever has arrived isn't sent again, and a refusal ends the wait. */
export const sendNewProfile = (userId: string) =>
  inTurn(async () => {
    // Whatever the person has saved in their profile meanwhile waits no longer.
    const waiting = () => readNewProfile(userId) ?? { userId };
    const { displayName } = waiting();
    if (displayName && !(await isSettled(() => updateCreatorProfile('me', { displayName })))) return;
    await settleNewProfile(userId, 'displayName');
    const { userName } = waiting();
    if (userName && !(await isSettled(() => updateCurrentUserInfo({ userName }), tellHandleRefused))) return;
    await settleNewProfile(userId, 'userName');
    const { gym, gymName } = waiting();
    const isGymSettled = await isSettled(async () => {
      const gymLocationId = gym
        ? await createOrFindGymForGooglePlace(gym)
        : gymName &&
          (
            await createGymLocation(
              { locationName: gymName },
              // The phone may close the app before the answer is there.
              { once: { id: encodeURIComponent(gymName) } },
            )
          ).data.gymLocationId;
      if (gymLocationId) void changeUserSettings({ gymLocationId });
    });
    if (!isGymSettled) return;
    await settleNewProfile(userId, 'gym', 'gymName');
    const { picture, avatarSeed } = waiting();
    const isPictureSettled = await isSettled(async () => {
      const mediaAssetId = picture ? await sendPicture(picture) : avatarSeed && (await sendFace(avatarSeed));
      const isWanted = waiting().picture === picture && waiting().avatarSeed === avatarSeed;
      if (mediaAssetId && isWanted) await updateCreatorProfile('me', { profilePhoto: { mediaAssetId } });
    });
    if (!isPictureSettled) return;
    await dropNewProfile();
    await dropPictures();
    await refreshCurrentUser().catch(reportUnexpected);
  });

/** It may have been free, or nobody could say, when the person chose it. */
const tellHandleRefused = (refusal: unknown) =>
  toast.error(
    getT()('Your new handle could not be saved'),
    getT()('{reason} You can choose another one in your profile.', { reason: getErrorMessage(refusal) }),
  );

/** False while the server can't be reached. */
async function isSettled(
  send: () => Promise<unknown>,
  onRefused?: (refusal: unknown) => void,
): Promise<boolean> {
  try {
    await send();
    return true;
  } catch (failure) {
    if (isTransientFailure(failure)) return false;
    onRefused?.(failure);
    return true;
  }
}
