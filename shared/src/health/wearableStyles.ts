import { phrase } from '../localization/phrase.ts';

export const METRIC_STYLE = {
  sleep: { icon: 'moon-outline', color: '#5C6BC0' },
  hrv: { icon: 'pulse-outline', color: '#14B8A6' },
  restingHeartRate: { icon: 'heart-outline', color: '#EF4444' },
  bodyBattery: { icon: 'battery-half-outline', color: '#3B82F6' },
  stress: { icon: 'speedometer-outline', color: '#F59E0B' },
} as const;

/** The stages of a night, from the deepest sleep on. */
export const STAGE_STYLE = {
  deep: { label: phrase('Deep'), color: '#3F51B5' },
  light: { label: phrase('Light', 'sleep'), color: '#7986CB' },
  rem: { label: phrase('REM'), color: '#AB47BC' },
  awake: { label: phrase('Awake'), color: '#F06292' },
} as const;
