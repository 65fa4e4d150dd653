import { useEffect, useState } from 'react';
import { createPersistentItem } from './persistentItem';
import { useExternalStore } from './useExternalStore';

/**
 * A screen's own value, kept in the device store between visits. Only the key and default of the first draw count.
 */
export function usePersistentState<Value>(key: string, defaultValue: Value) {
  const [item] = useState(() => createPersistentItem(key, defaultValue));
  useEffect(() => item.load(), [item]);
  const { value, hasLoaded } = useExternalStore(item);
  return { value, setValue: item.set, hasLoaded };
}
