import { useEffect, useState } from 'react';

/** The value as it was when it last stayed unchanged for the delay. */
export function useDebounce<Value>(value: Value, delay = 400): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}
