import { useEffect, useState } from 'react';

const COOLDOWN_SECONDS = 30;

/** The whole seconds until a code may be sent again. It begins at once, for a code has just been sent. */
export function useCooldown() {
  const [endsAt, setEndsAt] = useState(() => Date.now() + COOLDOWN_SECONDS * 1000);
  const [secondsLeft, setSecondsLeft] = useState(COOLDOWN_SECONDS);

  useEffect(() => {
    const tick = () => {
      const left = Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));
      setSecondsLeft(left);
      if (left === 0) clearInterval(timer);
    };
    const timer = setInterval(tick, 250);
    tick();
    return () => clearInterval(timer);
  }, [endsAt]);

  return { secondsLeft, restart: () => setEndsAt(Date.now() + COOLDOWN_SECONDS * 1000) };
}
