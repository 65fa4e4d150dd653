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

/** Await this before showing a session. It lets the device put another person's data away first. */
export async function makeRoomFor(userId: string) {
  await prepareForPeople();
  const lastPerson = await getLastPerson();
  if (lastPerson === userId) return;
  // Until all data has been put away, no person counts as the last one. So even the same person's return finishes
  // the work.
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

/** Shows a session with what the device knows, until the server can be asked. */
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

/** Fetches the person's record again. Rejects when the server can't be reached. */
export async function refreshCurrentUser() {
  const before = sessionState.getSnapshot().authData;
  if (!before) return;
  const { data } = await fetchCurrentUser();
  const { authData } = sessionState.getSnapshot();
  if (!authData || data.userId !== authData.userInfo.userId) return;
  // Changes made during the fetch are newer than the answer. The next answer brings the rest.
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

/** Updates what depends on the signed-in person outside the screens. */
function takeUser(user: UserInfo) {
  setCurrentMeasurementSystem(user.measurementSystem);
  setAuthReporterUser(user);
  identifyAnalyticsUser(user.userId);
}
