import { useEffect, useRef } from 'react';
import { toast } from '#/components/toast/toast';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { refusedSaves } from '#/lib/retry/createSureSave';

/** Tells the person once when the device stops saving what they record, and once when it saves again. */
export function RefusedSavesHost() {
  const { t } = useLocalization();
  const isRefusing = useStorePart(refusedSaves, (saves) => saves.length > 0);
  const wasRefusing = useRef(false);
  useEffect(() => {
    if (isRefusing === wasRefusing.current) return;
    wasRefusing.current = isRefusing;
    if (!isRefusing) {
      toast.success(t('Saving works again'));
      return;
    }
    toast.error(
      t("This device can't save what you log"),
      t('It may be full. Leave the app open: it keeps trying.'),
    );
  }, [isRefusing, t]);
  return null;
}
