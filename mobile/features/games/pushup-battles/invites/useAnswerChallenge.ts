/*
 * Gives the banner and the inbox the same two answers to a challenge: joining opens its screen as
 * a guest, refusing runs in the background and reports a failure instead of throwing.
 */
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { toParticipant } from '../room/localParticipant';
import { declineChallenge } from './declineChallenge';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export function useAnswerChallenge() {
  const navigation = useRootStackNavigation();
  const user = useAuth().authData?.userInfo;
  return {
    join: (roomId: string) => navigation.navigate('PushupChallenge', { roomId, role: 'guest' }),
    refuse: (roomId: string) => void declineChallenge(roomId, toParticipant(user)).catch(reportUnexpected),
  };
}
