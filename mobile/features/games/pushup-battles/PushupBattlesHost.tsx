import { getNotifications } from '@corvanta/shared/src/api/client/getNotifications.generated';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { pushupChallenges } from '#/features/chat/conversation/pushupChallenges';
import { notificationPlaces } from '#/features/people/notifications/notificationPlaces';
import { connectLive } from '#/lib/live/live';
import { getT } from '#/lib/localization/chosenLanguage';
import { connectChallengeInvites } from '#/lib/notifications/arrivingMessages';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { challengeInviteAlert, showChallengeInviteAlert } from './invites/challengeInviteAlert';
import type { ChallengeInviteBanner } from './invites/ChallengeInviteBanner';
import { INVITE_ALERT_MAX_AGE_MS, scanChallengeInvites } from './invites/challengeInvites';
import type { ChallengeInvitePills } from './invites/ChallengeInvitePills';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

type Props<Part extends (props: never) => unknown> = Parameters<Part>[0];

const Pills = createLazyPart<Props<typeof ChallengeInvitePills>>(
  async () => (await import('./invites/ChallengeInvitePills')).ChallengeInvitePills,
);
const Banner = createLazyPart<Props<typeof ChallengeInviteBanner>>(
  async () => (await import('./invites/ChallengeInviteBanner')).ChallengeInviteBanner,
);

/** Lets people be challenged from everywhere, and hear of it wherever they are in the app. */
export function PushupBattlesHost() {
  const navigation = useRootStackNavigation();
  const userId = useAuth().authData?.userInfo.userId;
  const alert = useExternalStore(challengeInviteAlert);

  useEffect(() => {
    const takeBack = [
      pushupChallenges.fill({ startChallenge: (target) => navigation.navigate('PushupStart', { target }) }),
      notificationPlaces.fill({ ChallengeInvitePills: Pills }),
      connectChallengeInvites({
        showInvite: ({ avatarUri = null, ...invite }) => showChallengeInviteAlert({ ...invite, avatarUri }),
      }),
    ];
    return () => takeBack.forEach((empty) => empty());
  }, [navigation]);

  useEffect(() => {
    if (!userId) return undefined;
    const look = createInviteLook();
    const { disconnect } = connectLive({
      onEvent: ({ type }) => void (type === 'notifications' && look()),
      onStatus: (status) => void (status === 'connected' && look()),
    });
    void import('./results/queueBattleResult')
      .then(({ storeWaitingResults }) => storeWaitingResults())
      .catch(reportUnexpected); // it stays on the device until the next start
    return disconnect;
  }, [userId]);

  return alert && <Banner key={alert.roomId} alert={alert} />;
}

/** Browsers get no pushes: there each new notification may be a challenge. */
function createInviteLook() {
  let watermark = Date.now() - INVITE_ALERT_MAX_AGE_MS;
  return async () => {
    const answer = await getNotifications({ page: 1, pageSize: 20 }).catch(() => null);
    const scan = scanChallengeInvites(answer?.data ?? [], watermark, Date.now());
    watermark = scan.newWatermarkMs;
    if (!scan.alert) return;
    const { roomId, notification } = scan.alert;
    const { actorCreatorProfile: actor } = notification;
    const t = getT();
    const name = getCreatorDisplayName(actor, t('Somebody'));
    const avatarUri = actor?.profilePhoto?.fileUrl ?? null;
    await showChallengeInviteAlert({
      roomId,
      message: t('{name} challenges you to push-ups', { name }),
      name,
      avatarUri,
    });
  };
}
