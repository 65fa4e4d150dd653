import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { database } from '#/db/database';
import { isRecordLossUntold, noteRecordLossTold } from '#/db/recordLoss';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ErrorFallback } from './ErrorFallback';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/**
 * Opens the person's records at start. Covers the app while that fails, because nothing would be saved. Says so when
 * a damaged database was replaced by a new one.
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
    void noteRecordLossTold().catch(reportUnexpected); // if this fails, the next start says it once more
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
