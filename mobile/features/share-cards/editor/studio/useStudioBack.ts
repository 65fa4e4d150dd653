import { type RefObject, useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';
import { type BackAction, editorBackAction } from '../../chrome/editorBackAction';

type Open = Parameters<typeof editorBackAction>[0];
type Handlers = Record<Exclude<BackAction, 'leaveCard'>, () => void>;

/** Lets "back" close one thing after another before it leaves the card. */
export function useStudioBack(closeRef: RefObject<(() => boolean) | null>, open: Open, handlers: Handlers) {
  const latest = useLatest({ open, handlers });
  useEffect(() => {
    closeRef.current = () => {
      const action = editorBackAction(latest.current.open);
      if (action === 'leaveCard') return false;
      latest.current.handlers[action]();
      return true;
    };
    const stop = onBackButton(() => closeRef.current?.() ?? false);
    return () => {
      stop();
      closeRef.current = null;
    };
  }, [closeRef, latest]);
}
