import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Tells when the person comes back to a screen that has stayed open behind others. */
export function useOnReturn(onReturn: () => unknown) {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isFocused && wasLeft.current) void onReturn();
    wasLeft.current = !isFocused;
  }, [isFocused, onReturn]);
}
