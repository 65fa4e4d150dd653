import {
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  usePreventRemove,
} from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';

interface GuardOptions {
  goStepBack?: ((leave: NavigationAction) => boolean) | undefined;
  onDiscard?: () => void;
}

/**
 * Asks before a screen with unsaved changes is left. The screen shows a `ConfirmDialog` with the `confirmDialog` that
 * this returns, and calls `allowNextNavigation` right before it leaves by itself after saving. A screen with several
 * steps passes `goStepBack`, which says whether it went back one instead; one with a draft, its `forget` as `onDiscard`.
 */
export function useUnsavedChangesGuard(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  hasUnsavedChanges: boolean,
  { goStepBack, onDiscard }: GuardOptions = {},
) {
  const { t } = useLocalization();
  const [heldLeave, setHeldLeave] = useState<NavigationAction | null>(null);
  const hasPass = useRef(false);

  usePreventRemove(hasUnsavedChanges || goStepBack !== undefined, ({ data }) => {
    if (hasPass.current) {
      hasPass.current = false;
      navigation.dispatch(data.action);
    } else if (goStepBack?.(data.action)) {
      return;
    } else if (hasUnsavedChanges) {
      setHeldLeave(data.action);
    } else {
      navigation.dispatch(data.action);
    }
  });

  return {
    allowNextNavigation: () => {
      hasPass.current = true;
    },
    confirmDialog: {
      open: heldLeave !== null,
      title: t('Discard Changes?'),
      description: t('You have unsaved changes. Are you sure you want to leave?'),
      confirmText: t('Discard'),
      destructive: true,
      onClose: () => setHeldLeave(null),
      onConfirm: () => {
        setHeldLeave(null);
        onDiscard?.();
        if (heldLeave) navigation.dispatch(heldLeave);
      },
    },
  };
}
