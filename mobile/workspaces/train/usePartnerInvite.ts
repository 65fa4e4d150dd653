import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { trainTogetherRequests } from '#/shell/requests/trainTogether';

/** Opens the way into a friend's workout for whoever came with an invitation, once. */
export function usePartnerInvite() {
  const navigation = useNavigation<NavigationProp<MainTabParams, 'WorkoutTab'>>();
  const { params } = useRoute<RouteProp<MainTabParams, 'WorkoutTab'>>();
  const code = params?.partnerSessionCode;
  useEffect(() => {
    if (!code) return;
    trainTogetherRequests.ask({ mode: 'join', code });
    // The browser's address goes, too: a reload is no new invitation.
    const { routes, ...state } = navigation.getState();
    const withoutCode = { ...params, partnerSessionCode: undefined };
    const others = routes.map(({ path: _path, ...route }) =>
      route.name === 'WorkoutTab' ? { ...route, params: withoutCode } : route,
    );
    navigation.reset({ ...state, routes: others as typeof routes });
  }, [code, navigation, params]);
}
