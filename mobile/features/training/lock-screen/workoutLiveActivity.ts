import { reporter } from '#/lib/reporting/reporter';
import { createTurns } from '#/lib/turns/createTurns';
import type { LiveActivityModule } from '#/platform/live-activity/LiveActivityModule';
import type { WorkoutActivityState } from '#/platform/live-activity/WorkoutActivityState';

/** Shows training on the lock screen, one card at a time. Whatever fails here never reaches the training. */
export function createWorkoutLiveActivity(module: LiveActivityModule) {
  const inTurn = createTurns();
  let shown: { activityId: string; text: string } | null = null;

  const safely = (reason: string, work: () => Promise<void>) =>
    inTurn(async () => {
      try {
        await work();
      } catch (error) {
        reporter.captureException(error, { tags: { feature: 'lock-screen', cause: reason } });
      }
    });

  async function end() {
    if (!shown) return;
    const { activityId } = shown;
    shown = null;
    await module.end(activityId);
  }

  return {
    /** Shows this state, or no card for null. What is there already isn't sent again. */
    syncWorkoutLiveActivitySafely: (build: () => WorkoutActivityState | null, reason: string) =>
      safely(reason, async () => {
        const state = build();
        if (!state) return end();
        const text = JSON.stringify(state);
        if (shown?.text === text) return;
        if (shown && shown.activityId !== state.activityId) await end();
        await module.show(state);
        shown = { activityId: state.activityId, text };
      }),
    endWorkoutLiveActivitySafely: (reason: string) => safely(reason, end),
  };
}
