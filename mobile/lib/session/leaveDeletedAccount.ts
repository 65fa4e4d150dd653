import { tryDecodeJwtClaims } from '#/lib/client/jwtClaims';
import { getAccessToken } from '#/lib/client/tokens';
import { restartApp } from '#/platform/restart/restartApp';
import { noteDeletedAccount, peekDeletedAccount } from './deletedAccount';
import { signOut } from './signOut';
import { getLastPerson } from './userCache';

/** Signs out and begins the app anew, which first removes what the person had on this device. */
export async function leaveDeletedAccount(userId: string) {
  await noteDeletedAccount(userId);
  await beginAnew();
}

async function beginAnew() {
  await signOut();
  await restartApp();
}

/**
 * The person has deleted their account on another device. Resolves once this is noted, so that a refused token may go. The
 * data of anybody but the token's owner stays.
 */
export async function followDeletedAccount() {
  const userId = await getLastPerson();
  const owner = tryDecodeJwtClaims(getAccessToken())?.sub ?? userId;
  if (userId === null || owner !== userId || peekDeletedAccount() !== null) return;
  await noteDeletedAccount(userId);
  void beginAnew();
}
