import type { ComparisonThemeFlag } from '@corvanta/shared/src/training/comparisons/comparisonItems.table';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const SECRET_MODES = ['secret', 'tesmara', 'schwifty'] as const satisfies ComparisonThemeFlag[];
export type SecretMode = (typeof SECRET_MODES)[number];

export const isSecretMode = (value: unknown): value is SecretMode =>
  SECRET_MODES.some((mode) => mode === value);

/** The modes that the person has found. Null until they have been read. */
type Found = readonly SecretMode[] | null;

const found = createPersonalStore<Found>(
  null,
  personalJson('cv-secret-modes', (stored): Found =>
    (Array.isArray(stored) ? stored : []).filter(isSecretMode),
  ),
);

const keep = (change: (modes: readonly SecretMode[]) => readonly SecretMode[]) =>
  // What the device can't keep lasts until the app is closed.
  void found.update((modes) => change(modes ?? [])).catch(reportUnexpected);

export const turnOnSecretMode = (mode: SecretMode) => keep((modes) => [...new Set([...modes, mode])]);

const reset = (mode: SecretMode) => keep((modes) => modes.filter((one) => one !== mode));

export function useSecretModes() {
  const modes = useExternalStore(found);
  const isOn = (mode: SecretMode) => modes?.includes(mode) ?? false;
  return {
    secretModeEnabled: isOn('secret'),
    tesmaraModeEnabled: isOn('tesmara'),
    schwiftyModeEnabled: isOn('schwifty'),
    isOn,
    anyUnlocked: modes !== null && modes.length > 0,
    hasLoaded: modes !== null,
    /** Locks the mode away again. */
    reset,
  };
}
