import { useCallback, useState } from 'react';

interface Held<Value> {
  scope: string | null;
  /** Tells a second visit of a scope from the first. */
  visit: number;
  value: Value;
}

type SetScoped<Value> = (next: Value | ((held: Value) => Value)) => void;

/**
 * State that begins anew with every scope. What was still under way for an earlier one can't write into it any more.
 */
export function useProgressionScopedState<Value>(
  scope: string | null,
  initial: Value,
): [Value, SetScoped<Value>] {
  const [held, setHeld] = useState<Held<Value>>({ scope: null, visit: 0, value: initial });
  let current = held;
  if (scope !== held.scope) {
    current = { scope, visit: held.visit + 1, value: initial };
    setHeld(current);
  }
  const { visit } = current;
  const set = useCallback<SetScoped<Value>>(
    (next) =>
      setHeld((now) => {
        if (scope === null || now.scope !== scope || now.visit !== visit) return now;
        return { ...now, value: next instanceof Function ? next(now.value) : next };
      }),
    [scope, visit],
  );
  return [scope === null ? initial : current.value, set];
}
