import { type FriendSuggestion, mergeFriendSuggestions } from '@corvanta/shared/src/people/friendSuggestions';
import { useEffect, useMemo, useState } from 'react';
import { useGetBuddySuggestions } from '#/lib/api/hooks/useGetBuddySuggestions.generated';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import {
  dismissedPeople,
  dismissSuggestion,
  emulatedLoneliness,
  findContactSuggestions,
  onSuggestionsInvalidated,
} from './friendSuggestions';

const WANTED = { limit: 20, minMutuals: 2 };
const NONE: FriendSuggestion[] = [];

interface Options {
  enabled: boolean;
  ownCreatorProfileId?: string | null | undefined;
}

/** People whom the person may know: from their contacts, and friends of friends. */
export function useFriendSuggestions({ enabled: isWanted, ownCreatorProfileId = null }: Options) {
  const isLonely = useExternalStore(emulatedLoneliness);
  const enabled = isWanted && !isLonely;
  const { data, mutate } = useGetBuddySuggestions(WANTED, {
    shouldFetch: enabled,
    query: { revalidateOnFocus: false, dedupingInterval: 60_000 },
  });
  const [run, setRun] = useState(0);
  const [fromContacts, setFromContacts] = useState(NONE);
  const [needsPermission, setNeedsPermission] = useState(false);
  const dismissed = useExternalStore(dismissedPeople);

  useEffect(
    () =>
      onSuggestionsInvalidated(() => {
        setRun((count) => count + 1);
        void mutate();
      }),
    [mutate],
  );
  useEffect(() => {
    if (!enabled) return;
    let isCurrent = true;
    void findContactSuggestions().then((result) => {
      if (!isCurrent) return;
      setNeedsPermission(result.kind === 'needs-permission');
      setFromContacts(result.kind === 'matched' ? result.suggestions : NONE);
    });
    return () => {
      isCurrent = false;
    };
  }, [enabled, run]);

  const suggestions = useMemo(
    () =>
      mergeFriendSuggestions(fromContacts, data?.data ?? [], {
        excludeIds: new Set(dismissed),
        ownCreatorProfileId,
      }),
    [data, dismissed, fromContacts, ownCreatorProfileId],
  );
  return { needsPermission: isWanted && (isLonely || needsPermission), suggestions, dismissSuggestion };
}
