import { useExternalStore } from '#/lib/stores/useExternalStore';
import { diagnosticsLogEnabled, setDiagnosticsLogEnabled } from './diagnosticsLog';

/** For the settings: whether the log is on, and its switch. */
export const useDiagnosticsLogEnabled = () => ({
  enabled: useExternalStore(diagnosticsLogEnabled),
  setEnabled: setDiagnosticsLogEnabled,
});
