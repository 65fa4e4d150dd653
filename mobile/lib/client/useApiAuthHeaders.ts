import { useEffect, useState } from 'react';
import { getActiveAccessToken } from './sessionTokens';
import { getAccessToken } from './tokens';

/**
 * The authorisation header for code that loads files itself, such as pictures. `ready` is true once it is known
 * whether there is one.
 */
export function useApiAuthHeaders() {
  const [answer, setAnswer] = useState<{ token: string | null }>();
  useEffect(() => {
    let isShown = true;
    const take = (token: string | null) => isShown && setAnswer({ token });
    getActiveAccessToken().then(take, () => take(getAccessToken()));
    return () => {
      isShown = false;
    };
  }, []);
  const headers = answer?.token ? { Authorization: `Bearer ${answer.token}` } : undefined;
  return { headers, ready: answer !== undefined };
}
