import { createHealthStore } from './createHealthStore';
import { makeHealthHistory } from './healthHistory';
import type { HealthPermission, HealthPlatform } from './healthPlatform';

/** Set to "on" in the browser's local storage, the page has a health platform with two weeks of steps and workouts. */
const SETTING = 'corvanta-simulated-health';
const GRANTED = 'corvanta-simulated-health-granted';

export function findSimulatedHealth(): HealthPlatform | null {
  if (localStorage.getItem(SETTING) !== 'on') return null;
  const granted = JSON.parse(localStorage.getItem(GRANTED) ?? '[]') as HealthPermission[];
  const { platform } = createHealthStore(makeHealthHistory(new Date()), granted);
  return {
    ...platform,
    requestPermissions: (wanted) => {
      localStorage.setItem(GRANTED, JSON.stringify(wanted));
      return platform.requestPermissions(wanted);
    },
  };
}
