import { phrase } from '@corvanta/shared/src/localization/phrase';
import { computeFastingState, type FastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { getT } from '#/lib/localization/chosenLanguage';
import type { WidgetPayload } from '../HomeWidget';
import type { WidgetTheme } from '../widgetTheme';

export interface FastingWidgetData extends WidgetPayload {
  status: 'active' | 'notEnabled';
  /** The hours of eating, in minutes after midnight. */
  eatStartMinutes: number | null;
  eatEndMinutes: number | null;
  phase: 'eating' | 'fasting' | null;
  phaseStartMs: number | null;
  phaseEndMs: number | null;
  /** What comes next, and when: "Eating at 12:00 PM". */
  flipLabel: string | null;
}

interface TimelineEntry {
  /** From when on the widget looks like this. */
  dateMs: number;
  props: FastingWidgetData;
}

const TIMELINE_FLIP_COUNT = 8;
const DAY_SECONDS = 86_400;

/** How the widget looks now, and after each of the next changes between eating and fasting. */
export function buildFastingTimeline(
  { eatStartMinutes, eatEndMinutes }: Pick<FastingConfig, 'eatStartMinutes' | 'eatEndMinutes'>,
  theme: WidgetTheme,
  now: number,
): TimelineEntry[] {
  const t = getT();
  const open = ((eatEndMinutes - eatStartMinutes) * 60 + DAY_SECONDS) % DAY_SECONDS || DAY_SECONDS;
  const entries: TimelineEntry[] = [];
  for (let dateMs = now; entries.length <= TIMELINE_FLIP_COUNT;) {
    // A second later, since a phase ends in the same instant in which the next begins.
    const looked = Math.floor(dateMs / 1000 + 1) * 1000;
    const { phase, secondsRemaining, flipsAtMinute } = computeFastingState(
      eatStartMinutes,
      eatEndMinutes,
      new Date(looked),
    );
    const isEating = phase === 'eating';
    const length = isEating ? open : DAY_SECONDS - open || DAY_SECONDS;
    const phaseEndMs = looked + secondsRemaining * 1000;
    const time = formatMinuteClock(flipsAtMinute);
    entries.push({
      dateMs,
      props: {
        status: 'active',
        eatStartMinutes,
        eatEndMinutes,
        phase,
        phaseStartMs: phaseEndMs - length * 1000,
        phaseEndMs,
        flipLabel: t(isEating ? phrase('Fasting at {time}', { time }) : phrase('Eating at {time}', { time })),
        lastUpdated: new Date(now).toISOString(),
        theme,
      },
    });
    if (eatStartMinutes === eatEndMinutes) break;
    dateMs = phaseEndMs;
  }
  return entries;
}

export const buildNotEnabledData = (theme: WidgetTheme, now: number): FastingWidgetData => ({
  status: 'notEnabled',
  eatStartMinutes: null,
  eatEndMinutes: null,
  phase: null,
  phaseStartMs: null,
  phaseEndMs: null,
  flipLabel: null,
  lastUpdated: new Date(now).toISOString(),
  theme,
});
