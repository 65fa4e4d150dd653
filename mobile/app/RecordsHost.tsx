import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { database } from '#/db/database';
import { isRecordLossUntold, noteRecordLossTold } from '#/db/recordLoss';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ErrorFallback } from './ErrorFallback';

/**
 * Opens the person's records at start, and covers the app while that fails: nothing would be kept. Says so when a damaged
 * database had to be begun anew.
 */
export function RecordsHost() {
  const { t } = useLocalization();
  const [failure, setFailure] = useState<Error | null>(null);
  const [hasLostRecords, setHasLostRecords] = useState(false);
  const open = useCallback(() => {
    database
      .open()
      .then(() => setFailure(null))
      .then(isRecordLossUntold)
      .then(setHasLostRecords, setFailure);
  }, []);
  useEffect(open, [open]);

  const closeNotice = () => {
    setHasLostRecords(false);
    void noteRecordLossTold().catch(() => undefined); // it is told once more at the next start
  };

  if (!failure) {
    return (
      <AlertDialog
        open={hasLostRecords}
        title={t('Your records were damaged')}
        description={t(
          'Changes that had not been sent yet may be missing. Everything else comes back by itself.',
        )}
        onClose={closeNotice}
      />
    );
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <ErrorFallback error={failure} onRetry={open} />
    </View>
  );
}
