import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  buildSteps,
  demoValue,
  simulateTyping,
  typingDurationMs,
} from '@corvanta/shared/src/training/partner-session/demoScript';
import type { PartnerPresenceStore } from '@corvanta/shared/src/training/partner-session/PartnerPresenceStore';
import { formatPartnerValue } from '@corvanta/shared/src/training/partner-session/partnerValue';
import type {
  CompletionStats,
  SessionPartner,
} from '@corvanta/shared/src/training/partner-session/SessionPartner';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { haptics } from '#/lib/haptics/haptics';
import { DEMO_PARTNER, DEMO_PARTNER_2 } from './demoPartners';

interface PartnerDemoOptions {
  store: PartnerPresenceStore;
  getExercises: () => readonly WorkoutDataEntry[];
  getMeasurementSystem: () => MeasurementSystem;
  /** The second comes a little later. */
  partnerCount?: 1 | 2;
  onComplete?: () => void;
}

const FIRST_SCRIPT_MS = 900;
const SECOND_JOINS_MS = 1400;
const SECOND_SCRIPT_MS = 3500;
const BEFORE_TYPING_MS = 650;
const BEFORE_COMMIT_MS = 450;
const NEXT_CELL_MS = 1150;
const TYPING = { cps: 5 };

/** Shows a session with made-up partners. They fill the cells of the open workout as real ones would, and need no network. */
export function createPartnerDemo({
  store,
  getExercises,
  getMeasurementSystem,
  partnerCount = 1,
  onComplete = () => {},
}: PartnerDemoOptions) {
  const timers = new Set<ReturnType<typeof setTimeout>>();
  const at = (delayMs: number, act: () => void) => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      act();
    }, delayMs);
    timers.add(timer);
  };

  /** Gives when the partner has finished. */
  function runScript(partner: SessionPartner, startMs: number, stats: CompletionStats): number {
    const steps = buildSteps(getExercises());
    let now = startMs;
    for (const [index, step] of steps.entries()) {
      const { cellKey, measurementCode } = step;
      const value = demoValue(step, partner === DEMO_PARTNER ? 'first' : 'second');
      const { text, unit } = formatPartnerValue(measurementCode, getMeasurementSystem(), value);
      const frames = simulateTyping(text, TYPING);
      const typingMs = now + BEFORE_TYPING_MS;
      const committedMs = typingMs + typingDurationMs(frames) + BEFORE_COMMIT_MS;
      at(now, () => store.setFocus(partner.id, cellKey));
      for (const frame of frames) {
        const shown = frame.text && unit ? `${frame.text} ${unit}` : frame.text;
        at(typingMs + frame.atMs, () => store.setLiveTyping(cellKey, partner.id, shown, measurementCode));
      }
      at(committedMs, () => {
        store.logValue(cellKey, { partnerId: partner.id, value, measurementCode });
        store.clearLiveTyping(cellKey, partner.id);
        haptics.selection();
      });
      if (partner === DEMO_PARTNER && index === 1) {
        at(committedMs + 450, () => store.emitReaction('gas_up', partner.id));
      }
      if (partner === DEMO_PARTNER && index === steps.length - 1) {
        at(committedMs + 650, () => store.emitReaction('high_five', partner.id));
      }
      now = committedMs + NEXT_CELL_MS;
    }
    at(now, () => {
      store.setFocus(partner.id, null);
      store.join({ ...partner, status: 'completed', completionStats: stats });
    });
    return now;
  }

  return {
    start() {
      store.setActive(true);
      store.setSelfPlayer({ id: 'demo-self', joinedAt: 0 });
      store.join(DEMO_PARTNER);
      if (partnerCount === 2) at(SECOND_JOINS_MS, () => store.join(DEMO_PARTNER_2));
      const exercises = getExercises();
      if (buildSteps(exercises).length === 0) return onComplete();
      const counted = exercises.filter(
        ({ exerciseCode, exerciseData }) => exerciseCode && exerciseData?.length,
      );
      const setCount = counted.reduce((sum, { exerciseData = [] }) => sum + exerciseData.length, 0);
      const stats = {
        durationSeconds: Math.max(900, counted.length * 60 + setCount * 90),
        exerciseCount: counted.length,
        setCount,
      };
      const ends = [runScript(DEMO_PARTNER, FIRST_SCRIPT_MS, stats)];
      if (partnerCount === 2) ends.push(runScript(DEMO_PARTNER_2, SECOND_SCRIPT_MS, stats));
      at(Math.max(...ends) + 200, onComplete);
    },
    stop() {
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
    },
  };
}
