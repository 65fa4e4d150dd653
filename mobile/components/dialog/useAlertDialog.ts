import { useCallback, useMemo, useState } from 'react';

export interface AlertInfo {
  title: string;
  description?: string | undefined;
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
