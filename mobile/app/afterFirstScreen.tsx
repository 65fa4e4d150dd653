import { useRoute } from '@react-navigation/native';
import { createElement, useEffect } from 'react';
import { micPress } from '#/components/docked/micPress';
import { database } from '#/db/database';
import { useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { keepTrying } from '#/lib/retry/keepTrying';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { createLazyValue } from '#/lib/stores/createLazyValue';
import { trainTogetherRequests } from '#/shell/requests/trainTogether';
import { EarlyRequest } from './EarlyRequest';
import { LazyContent } from './screens/LazyContent';
import type { RootScreenName } from './screens/route';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const RETRY_MS = 5000;
const SIGNS_IN_WITHIN_MS = 5000;

/**
 * This part grows with every feature. The first signed-in screen doesn't need it, so the browser fetches it
 * afterwards.
 */
const laterParts = createLazyValue(async () => (await import('./laterParts')).laterParts);

export function LaterHosts() {
  const parts = useExternalStore(laterParts);
  const { isAuthenticated } = useAuth();
  const isTrainReady = useWorkoutPresence() !== 'unknown';
  const isDue = isTrainReady || !isAuthenticated;
  useEffect(() => {
    if (!isDue) return undefined;
    let isOver = false;
    void untilDue(isAuthenticated).then(() => {
      if (!isOver) void keepTrying(() => laterParts.getAhead(true), RETRY_MS);
    });
    return () => {
      isOver = true;
    };
  }, [isAuthenticated, isDue]);
  if (parts.at === 'ready') return <parts.value.AppHosts />;
  return (
    <>
      <EarlyRequest requests={micPress} onAsked={laterParts.warm} />
      <EarlyRequest requests={trainTogetherRequests} onAsked={laterParts.warm} />
    </>
  );
}

async function untilDue(isAuthenticated: boolean) {
  if (!isAuthenticated) {
    // Whoever signs in by a slow line needs Train first, and its records come last.
    await database.open().catch(reportUnexpected);
    await new Promise((resolve) => setTimeout(resolve, SIGNS_IN_WITHIN_MS));
  }
  await new Promise<void>((resolve) => scheduleIdleTask(resolve, 2000));
}

/** Draws the screen that the route names. */
export function RootScreen() {
  const { name } = useRoute();
  return (
    <LazyContent value={laterParts}>
      {({ rootScreens }) => createElement(rootScreens[name as RootScreenName])}
    </LazyContent>
  );
}
