import { useCallback, useMemo, useState } from 'react';

export interface AlertInfo {
  title: string;
  description?: string | undefined;
  /** What helps, beside "OK". It closes the dialog, too. */
  action?: { label: string; onPress: () => unknown } | undefined;
  /** Runs once the dialog is closed. */
  onClose?: (() => void) | undefined;
}

/** One alert at a time: spread `alertProps` onto an `AlertDialog` and call `showAlert`. */
export function useAlertDialog() {
  const [alertInfo, setAlertInfo] = useState<AlertInfo | null>(null);
  const dismissAlert = useCallback(() => {
    setAlertInfo(null);
    alertInfo?.onClose?.();
  }, [alertInfo]);
  const alertProps = useMemo(
    () => ({
      open: alertInfo !== null,
      onClose: dismissAlert,
      title: alertInfo?.title ?? '',
      description: alertInfo?.description,
      action: alertInfo?.action,
    }),
    [alertInfo, dismissAlert],
  );
  return {
    alertInfo,
    showAlert: setAlertInfo as (info: AlertInfo) => void,
    setAlertInfo,
    dismissAlert,
    alertProps,
  };
}
