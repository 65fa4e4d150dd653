import { useExternalStore } from '#/lib/stores/useExternalStore';
import { diagnosticsLogEnabled, setDiagnosticsLogEnabled } from './diagnosticsLog';

/** For the settings screen: whether the log is on, and a function that switches it. */
export const useDiagnosticsLogEnabled = () => ({
  enabled: useExternalStore(diagnosticsLogEnabled),
  setEnabled: setDiagnosticsLogEnabled,
});
