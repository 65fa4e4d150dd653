import { useEffect } from 'react';
import { onChatReset } from './chatStore';
import { refreshContacts } from './loading';

/** Fetches the person's contacts once they can be seen, and again when the session arrives and empties the store. */
export function useFreshContacts(isShown = true) {
  useEffect(() => {
    if (!isShown) return undefined;
    void refreshContacts();
    return onChatReset(() => void refreshContacts());
  }, [isShown]);
}
