import { useEffect } from 'react';
import { getChallengeInvites } from '#/lib/notifications/arrivingMessages';
import type { ArrivedNotification } from '#/platform/notifications/notification';
import { onNotificationTap } from '#/platform/notifications/notifications';
import { type RootStackNavigation, useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { isChatSheetOpen, toggleChatWorkspace } from '#/shell/requests/chatToggle';
import { openGymSection } from '#/shell/requests/gymSection';
import { lendNavigation } from '#/shell/navigation/navigateFromAnywhere';
import { placeOfNotification, type Screen } from './placeOfNotification';

/**
 * Brings people where a notification leads that they tapped on, also when that opened the app. Mounted once, where a
 * signed-in person is at home.
 */
export function useNotificationTaps() {
  const navigation = useRootStackNavigation();
  useEffect(() => lendNavigation(navigation), [navigation]);
  useEffect(() => onNotificationTap((tapped) => openNotification(tapped, navigation)), [navigation]);
}

function openNotification(tapped: ArrivedNotification, navigation: RootStackNavigation) {
  const place = placeOfNotification(tapped);
  switch (place?.at) {
    case 'screen':
      // The tabs are there already, below whatever covers them.
      open(place.screen, navigation);
      break;
    case 'chat':
      if (!isChatSheetOpen()) toggleChatWorkspace();
      break;
    case 'gym':
      openGymSection(place.orgId);
      break;
    case 'challenge':
      getChallengeInvites().showInvite?.(place.invite);
      break;
    case undefined:
  }
}

function open({ name, params }: Screen, navigation: RootStackNavigation) {
  // The compiler can't see that a name and its parameters stay together.
  const navigate: (name: string, params: unknown, options: { pop: boolean }) => void = navigation.navigate;
  navigate(name, params, { pop: name === 'MainTabs' });
}
