import type { AuthData } from '@corvanta/shared/src/account/AuthData';
import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { fetchCurrentUser } from '@corvanta/shared/src/api/client/fetchCurrentUser.generated';
import { getAccessToken } from '#/lib/client/tokens';
import { identifyAnalyticsUser } from '#/lib/reporting/productAnalytics';
import { setAuthReporterUser } from './authReports';
import { setCurrentMeasurementSystem } from './measurementSystem';
import { prepareForPeople } from './prepareForPeople';
import { type AuthRestoreMode, changeSession, sessionState } from './sessionState';
import { withChoices } from './settingChoices';
import { announceServerUser, announceUserChange } from './userChange';
import {
  cacheUserInfo,
  getLastPerson,
  getLeavingPerson,
  keepLastPerson,
  letLastPersonLeave,
} from './userCache';

/** To be awaited before a session is shown: lets the device put another person's data away first. */
export async function makeRoomFor(userId: string) {
  await prepareForPeople();
  const lastPerson = await getLastPerson();
  if (lastPerson === userId) return;
  // Until everything has changed hands nobody is the last person, so that even the same one's return puts it right.
  if (lastPerson) await letLastPersonLeave(lastPerson);
  const previousUserId = lastPerson ?? (await getLeavingPerson());
  await announceUserChange({ userId, previousUserId });
  await keepLastPerson(userId);
}

/** Shows a session that the server has given. */
export function applySession(authData: AuthData, authRestoreMode: AuthRestoreMode) {
  const userInfo = withChoices(authData.userInfo);
  changeSession({
    authData: { ...authData, userInfo },
    authRestoreMode,
    isServerAuthoritative: true,
    isRestoring: false,
    pendingVerificationEmail: null,
    pendingVerificationChannel: 'email',
  });
  takeUser(userInfo);
  void cacheUserInfo(userInfo);
  announceServerUser(authData.userInfo);
}

/** Shows what the device knows of a session until the server can be asked. */
export function applyOfflineSession(known: UserInfo, authRestoreMode: AuthRestoreMode) {
  const userInfo = withChoices(known);
  changeSession({
    authData: { accessToken: '', userInfo },
    authRestoreMode,
    isServerAuthoritative: false,
    isRestoring: false,
  });
  takeUser(userInfo);
}

/** Fetches the person's record anew; rejects when the server cannot be asked. */
export async function refreshCurrentUser() {
  const before = sessionState.getSnapshot().authData;
  if (!before) return;
  const { data } = await fetchCurrentUser();
  const { authData } = sessionState.getSnapshot();
  if (!authData || data.userId !== authData.userInfo.userId) return;
  // What was edited during the fetch is newer than the answer; the next one brings the rest.
  const isCurrent = authData.userInfo === before.userInfo;
  const userInfo = isCurrent ? withChoices(data) : authData.userInfo;
  changeSession({
    authData: { ...authData, accessToken: getAccessToken() ?? '', userInfo },
    isServerAuthoritative: true,
  });
  takeUser(userInfo);
  void cacheUserInfo(userInfo);
  if (isCurrent) announceServerUser(data);
}

/** Changes the record in the session only. What people set goes through `changeUserSettings`, which also saves it. */
export function updateUserInfo(changes: Partial<UserInfo>) {
  const { authData } = sessionState.getSnapshot();
  if (!authData) return;
  const userInfo = { ...authData.userInfo, ...changes };
  changeSession({ authData: { ...authData, userInfo } });
  takeUser(userInfo);
  void cacheUserInfo(userInfo);
}

/** What follows the signed-in person outside the screens. */
function takeUser(user: UserInfo) {
  setCurrentMeasurementSystem(user.measurementSystem);
  setAuthReporterUser(user);
  identifyAnalyticsUser(user.userId);
}
