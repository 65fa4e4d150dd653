import { useEffect, useState } from 'react';
import { cancelAnimation, makeMutable, type SharedValue } from 'react-native-reanimated';

/** Animated numbers by their names. They are made once, and stand still when the effect has gone. */
export function useCelebrationValues<Name extends string>(factory: () => Record<Name, number>) {
  const [values] = useState(() => {
    const made = Object.entries<number>(factory()).map(([name, initial]) => [name, makeMutable(initial)]);
    return Object.fromEntries(made) as Record<Name, SharedValue<number>>;
  });
  useEffect(
    () => () => {
      for (const value of Object.values<SharedValue<number>>(values)) cancelAnimation(value);
    },
    [values],
  );
  return values;
}
