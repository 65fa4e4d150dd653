import type { RunPlanSettings } from '@corvanta/shared/src/running/runPlanSettings';

export interface SettingsSectionProps {
  settings: RunPlanSettings;
  /** Gets a change of the settings, since another wheel may have come to rest meanwhile. */
  onChange: (change: (settings: RunPlanSettings) => RunPlanSettings) => void;
}

/** Settings that were changed here belong to the newest generation of plans. */
export const patch =
  (fields: Partial<RunPlanSettings>) =>
  (settings: RunPlanSettings): RunPlanSettings => ({ ...settings, ...fields, version: 3 });

/** An option that is not set has no field. */
export const without =
  (option: 'maxWeeklyMinutes' | 'maxLongRunMinutes' | 'bRace') =>
  ({ [option]: _gone, ...settings }: RunPlanSettings): RunPlanSettings => ({ ...settings, version: 3 });
