import { useCallback } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Waits for a change, and says so when the device can't store it. Resolves to whether it is stored. */
export function useSaving() {
  const { t } = useLocalization();
  return useCallback(
    (change: Promise<unknown>): Promise<boolean> =>
      change.then(
        () => true,
        () => {
          toast.error(t('This could not be saved'), t('Please try again.'));
          return false;
        },
      ),
    [t],
  );
}
