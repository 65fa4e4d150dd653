import { type RefObject, useLayoutEffect, useRef } from 'react';

/** The value of the latest draw, for handlers that outlive the draw that made them. */
export function useLatest<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
