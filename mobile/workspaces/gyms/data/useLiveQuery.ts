import { useIsFocused } from '@react-navigation/native';

const EVERY_MS = 20_000;

/** For what others at the gym change meanwhile. A hidden page and a sleeping app ask nothing. */
export function useLiveQuery() {
  const isFocused = useIsFocused();
  return { refreshInterval: isFocused ? EVERY_MS : 0, revalidateOnFocus: true } as const;
}
