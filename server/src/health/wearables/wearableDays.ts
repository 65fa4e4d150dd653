/*
 * Makes up daily health records for a user whose watch has measured something. The span that the
 * connection store reports becomes local calendar days, reaches back before the day of connecting,
 * and gets its figures from each day's distance to that day, so reading twice gives the same
 * records.
 */
import { GARMIN_CREDIT, GARMIN_PROVIDER_ID } from '@corvanta/shared/src/health/garminNames';
import type { WearableHealthDay } from '@corvanta/shared/src/health/WearableHealth';
import { datesBetween, healthWindow } from '@corvanta/shared/src/health/wearableSnapshot';
import { daysBetween, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { ServerContext } from '../../context.ts';
import { openConnections } from './connections.ts';

const toDay = (instant: number) => toLocalYmd(new Date(instant));

/** What somebody's watch has measured, as long as it was connected. */
export function readWearableDays(context: ServerContext, userId: string): WearableHealthDay[] {
  const measured = openConnections(context).findMeasured(userId);
  return measured ? makeWearableDays(toDay(measured.from), toDay(measured.until)) : [];
}

const NIGHTS_BEFORE = 30;
const SOURCE = { provider: GARMIN_PROVIDER_ID, attribution: GARMIN_CREDIT };

/** Made-up figures: those of the month before the watch was connected, and of every day since. */
export function makeWearableDays(connectedOn: string, today: string): WearableHealthDay[] {
  const { startDate } = healthWindow(connectedOn, NIGHTS_BEFORE);
  return datesBetween(startDate, today).flatMap((date) => {
    const age = daysBetween(date, connectedOn);
    // Such a day gets no record at all, so the list can have gaps between dates.
    const isCharging = age % 13 === 8;
    return isCharging ? [] : [makeDay(date, age)];
  });
}

function makeDay(date: string, age: number): WearableHealthDay {
  // One number drives all figures, so they agree with each other: at 1 the stress is 34 - 11 = 23,
  // at -1 it is 45.
  const swing = Math.sin(age * 1.9) * 0.7 + Math.sin(age * 0.4) * 0.3; // from -1 to 1: how well the person slept
  const around = (middle: number, spread: number) => ({
    ...SOURCE,
    value: Math.round(middle + spread * swing),
  });
  const wasOffAtNight = age % 9 === 5;
  const battery = { ...SOURCE, high: Math.round(82 + 14 * swing), low: Math.round(19 + 9 * swing) };
  const stress = around(34, -11);
  // Sleep, hrv and resting heart rate need the night; battery and stress remain.
  if (wasOffAtNight) return { date, bodyBattery: battery, stress };
  // Rounded before they are added, so that the parts sum exactly to durationMinutes.
  const [deepMinutes, remMinutes] = [Math.round(74 + 22 * swing), Math.round(96 + 19 * swing)];
  const lightMinutes = Math.round(262 + 38 * swing);
  return {
    date,
    sleep: {
      ...SOURCE,
      durationMinutes: deepMinutes + remMinutes + lightMinutes,
      deepMinutes,
      lightMinutes,
      remMinutes,
      awakeMinutes: Math.round(19 - 12 * swing),
    },
    hrv: around(56, 12),
    restingHeartRate: around(53, -4),
    bodyBattery: battery,
    stress,
  };
}
