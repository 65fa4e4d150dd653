import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { database } from '#/db/database';
import { ErrorFallback } from './ErrorFallback';

/** Opens the person's records at start, and covers the app while that fails: nothing would be kept. */
export function RecordsHost() {
  const [failure, setFailure] = useState<Error | null>(null);
  const open = useCallback(() => {
    database.open().then(() => setFailure(null), setFailure);
  }, []);
  useEffect(open, [open]);

  if (!failure) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <ErrorFallback error={failure} onRetry={open} />
    </View>
  );
}
