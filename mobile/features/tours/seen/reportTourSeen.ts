import { changeUserSettings, getUserSetting } from '#/lib/session/userSettings';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/**
 * Tells the account what its owner has seen, now or once there is a connection, so that no other device explains it
 * again. The account's list as it is given stays until the server answers, so it is given whole.
 */
export function reportToursSeen(ids: readonly string[]) {
  const known = getUserSetting('seenTourIds') ?? [];
  void changeUserSettings({ seenTourIds: [...new Set([...known, ...ids])] }).catch(reportUnexpected);
}

export const reportTourSeen = (id: string) => reportToursSeen([id]);
