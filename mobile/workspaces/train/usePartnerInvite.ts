import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { trainTogetherRequests } from '#/shell/requests/trainTogether';

/** Opens the way into a friend's workout for whoever came with an invitation, once. */
export function usePartnerInvite() {
  const navigation = useNavigation<NavigationProp<MainTabParams, 'WorkoutTab'>>();
  const code = useRoute<RouteProp<MainTabParams, 'WorkoutTab'>>().params?.partnerSessionCode;
  // The tabs write their own first state after this has been drawn, over whatever was changed until then.
  const [isDrawn, setIsDrawn] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- once
  useEffect(() => setIsDrawn(true), []);
  useEffect(() => {
    if (!code || !isDrawn) return;
    trainTogetherRequests.ask({ mode: 'join', code });
    // The browser's address goes, too: a reload is no new invitation.
    const { routes, ...state } = navigation.getState();
    const others = routes.map(({ path: _path, ...route }) =>
      route.name === 'WorkoutTab'
        ? { ...route, params: { ...route.params, partnerSessionCode: undefined } }
        : route,
    );
    navigation.reset({ ...state, routes: others as typeof routes });
  }, [code, isDrawn, navigation]);
}
