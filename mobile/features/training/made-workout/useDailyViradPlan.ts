import { useEffect, useState } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useToday } from '#/hooks/useToday';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { MadeWorkout } from './MadeWorkout';
import { onDailyPlanInvalid } from './plan/planChanges';
import { workoutWishes } from '#/features/training/workout-wishes/workoutWishesStore';

interface DailyPlan {
  /** Null until there is one. */
  plan: MadeWorkout | null;
  isBuilding: boolean;
  hasFailed: boolean;
  retry: () => void;
}

type Shown = Omit<DailyPlan, 'retry'>;

const WAITING: Shown = { plan: null, isBuilding: true, hasFailed: false };

/** The workout that is ready for today. What makes it is fetched and run when nothing else is to do. */
export function useDailyViradPlan({ enabled }: { enabled: boolean }): DailyPlan {
  const { t } = useLocalization();
  const { authData, measurementSystem } = useAuth();
  const { userId, userPrivateMeta: privateMeta } = authData?.userInfo ?? {};
  const wishes = useExternalStore(workoutWishes);
  const today = useToday();
  const isOnItsWay = useAwaitsFirstSync();
  const [revision, setRevision] = useState(0);
  const [shown, setShown] = useState(WAITING);
  const isDue = enabled && userId !== undefined;

  useEffect(() => onDailyPlanInvalid(() => setRevision((last) => last + 1)), []);

  useEffect(() => {
    if (!isDue) return;
    let isWanted = true;
    const show = (next: Shown) => isWanted && setShown(next);
    const build = async () => {
      const { buildDailyViradPlan, findDailyViradPlan } = await import('./plan/dailyPlan');
      const person = { userId, privateMeta, measurementSystem };
      // While logs may still arrive, only a workout that is there already is worth showing.
      const plan = await (isOnItsWay
        ? findDailyViradPlan(person)
        : buildDailyViradPlan(person, t, () => show(WAITING)));
      // Without exercises there is nothing to make one from; their arrival is told.
      if (plan) show({ plan, isBuilding: false, hasFailed: false });
    };
    const task = scheduleIdleTask(() => {
      void build().catch(() => show({ plan: null, isBuilding: false, hasFailed: true }));
    });
    return () => {
      isWanted = false;
      task.cancel();
    };
  }, [isDue, isOnItsWay, measurementSystem, privateMeta, revision, t, today, userId, wishes]);

  const retry = () => {
    setShown(WAITING);
    setRevision(revision + 1);
  };
  return { ...shown, isBuilding: enabled && shown.isBuilding, retry };
}
