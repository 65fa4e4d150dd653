import { useEffect, useRef, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';

/** How long a door shows as open. */
export const UNLOCK_HOLD_SECONDS = 5;
const UNLOCKING_MS = 900;

export interface DoorStatus {
  state: 'idle' | 'unlocking' | 'unlocked';
  secondsLeft: number;
}

const IDLE: DoorStatus = { state: 'idle', secondsLeft: UNLOCK_HOLD_SECONDS };

type Timers = Map<string, ReturnType<typeof setTimeout>[]>;

/** Opens doors of the demo: each unlocks, counts down and locks itself again. Nothing is sent anywhere. */
export function useDoorUnlock() {
  const [statuses, setStatuses] = useState<Readonly<Record<string, DoorStatus>>>({});
  const timers = useRef<Timers>(new Map());
  useEffect(() => {
    const pending = timers.current;
    return () => {
      for (const ofDoor of pending.values()) ofDoor.forEach(clearTimeout);
      pending.clear();
      // A screen that is only put aside comes back with the state that it had.
      setStatuses({});
    };
  }, []);

  const show = (doorId: string, status: DoorStatus) =>
    setStatuses((before) => ({ ...before, [doorId]: status }));
  const unlock = (doorId: string) => {
    // A second tap may come before the first is drawn.
    if (timers.current.has(doorId)) return;
    haptics.selection();
    show(doorId, { state: 'unlocking', secondsLeft: UNLOCK_HOLD_SECONDS });
    const open = setTimeout(() => {
      haptics.success();
      show(doorId, { state: 'unlocked', secondsLeft: UNLOCK_HOLD_SECONDS });
    }, UNLOCKING_MS);
    const countdown = Array.from({ length: UNLOCK_HOLD_SECONDS }, (_, index) => {
      const left = UNLOCK_HOLD_SECONDS - index - 1;
      return setTimeout(
        () => {
          if (left === 0) timers.current.delete(doorId);
          show(doorId, left > 0 ? { state: 'unlocked', secondsLeft: left } : IDLE);
        },
        UNLOCKING_MS + (index + 1) * 1000,
      );
    });
    timers.current.set(doorId, [open, ...countdown]);
  };
  return { unlock, statusOf: (doorId: string) => statuses[doorId] ?? IDLE };
}
