import { useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStorePart } from '#/hooks/useStorePart';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { chatStore } from '../store/chatStore';

/**
 * Takes this screen away once its conversation is gone, which may happen on another device or by an admin, and while
 * other screens lie over it. Whoever deletes it here has left the screen by then.
 */
export function useLeaveRemoved(conversationId: string | undefined) {
  const navigation = useRootStackNavigation();
  const { key } = useRoute();
  const isKnown = useStorePart(
    chatStore,
    ({ conversations }) => conversations[conversationId ?? ''] !== undefined,
  );
  const wasKnown = useRef(false);
  useEffect(() => {
    const isRemoved = wasKnown.current && !isKnown;
    wasKnown.current = isKnown;
    if (!isRemoved) return;
    const { routes, ...state } = navigation.getState();
    const others = routes.filter((route) => route.key !== key);
    if (others.length === routes.length) return;
    if (others.length === 0) navigation.popTo('MainTabs');
    else if (navigation.isFocused()) navigation.goBack();
    else navigation.reset({ ...state, routes: others, index: others.length - 1 });
  }, [isKnown, key, navigation]);
}
