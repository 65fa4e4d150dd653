/*
 * Draws nothing and runs the uploads for as long as it is mounted. Once a user is known and the
 * session is server-authoritative, it sends everything at once, then again on each return to the
 * app and each reconnection.
 */
import { useEffect } from 'react';
import { subscribeReconnect } from '#/lib/connectivity/connectivity';
import { useAuth } from '#/lib/session/useAuth';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { syncPendingRecordedRuns } from './recordedRuns';
import {
  syncPendingRecordedDance,
  syncPendingRecordedStudioSessions,
  syncPendingRecordedSwimSessions,
} from './recordedSessions';
import { deleteUnwantedActivities } from './unwantedActivities';

function sendEverything() {
  // Nothing is awaited, so the five run side by side. Repeated calls are cheap for recordings, as
  // a sweep that is still running is joined, not doubled.
  void deleteUnwantedActivities();
  void syncPendingRecordedRuns();
  void syncPendingRecordedDance();
  void syncPendingRecordedStudioSessions();
  void syncPendingRecordedSwimSessions();
}

/** Sends what was recorded without a connection, whenever the person returns to the app or the network is back. */
export function RecordingUploadsHost() {
  const { authData, isServerAuthoritative } = useAuth();
  const userId = authData?.userInfo.userId;
  const canSend = userId !== undefined && isServerAuthoritative;
  useEffect(() => {
    if (!canSend) return;
    sendEverything();
    const stopFollowingPhase = onAppPhaseChange((phase) => phase === 'active' && sendEverything());
    const stopFollowingNetwork = subscribeReconnect(sendEverything);
    return () => {
      stopFollowingPhase();
      // The user's id is listed too, so a change of account starts a new round even if canSend
      // stays true.
      stopFollowingNetwork();
    };
  }, [canSend, userId]);
  return null;
}
