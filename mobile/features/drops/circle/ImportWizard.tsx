import { importPoopLogs } from '@corvanta/shared/src/api/client/importPoopLogs.generated';
import type { PoopImportResult } from '@corvanta/shared/src/drops/PoopLog';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getApiErrorDetails } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CSV_TYPES } from '#/platform/files/csvTypes';
import { pickDocuments } from '#/platform/files/documents';
import { toFormFile } from '#/platform/files/formFile';
import { Hairline } from '../pieces/pieces';
import { useRevalidatePoopData } from '../poopData';
import { closePoopPane } from '../poopPane';

const TIMEOUT_MS = 60_000;
const MOST_ERRORS = 6;

/** Brings the drops over that somebody has logged in another app. */
export function ImportWizard({ accent: _accent }: { accent: string }) {
  const { t } = useLocalization();
  const revalidatePoopData = useRevalidatePoopData();
  const { guard, isBusy } = useSubmitGuard();
  const [result, setResult] = useState<PoopImportResult | null>(null);
  const pick = () =>
    guard(async () => {
      const [file] = await pickDocuments({ types: CSV_TYPES });
      if (!file) return;
      try {
        const form = { file: await toFormFile(file) };
        setResult((await importPoopLogs(form, { timeoutMs: TIMEOUT_MS })).data ?? {});
        revalidatePoopData();
      } catch (failure) {
        toast.error(t('The file could not be imported'), getApiErrorDetails(failure).message);
      }
    });
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {result ? (
          <Card style={styles.card}>
            <ImportCounts result={result} />
            <ImportErrors result={result} />
          </Card>
        ) : (
          <EmptyState
            icon="document-text-outline"
            title={t('Bring your drops along')}
            message={t(
              'Choose the CSV file that the other app has exported. Only you will see what comes from it.',
            )}
          />
        )}
      </ScrollView>
      <BottomBar>
        {result ? (
          <Button title={t('Done')} size="lg" onPress={closePoopPane} />
        ) : (
          <Button title={t('Choose a file')} size="lg" loading={isBusy} onPress={pick} />
        )}
      </BottomBar>
    </>
  );
}

function ImportCounts({
  result: { imported = 0, duplicates = 0, failed = 0 },
}: {
  result: PoopImportResult;
}) {
  const { t } = useLocalization();
  return (
    <>
      <StatLine label={t('New drops')} value={imported} />
      <StatLine label={t('Duplicates skipped')} value={duplicates} />
      <StatLine label={t('Rows we could not read')} value={failed} isBad={failed > 0} />
    </>
  );
}

const StatLine = ({ label, value, isBad = false }: { label: string; value: number; isBad?: boolean }) => (
  <View style={styles.line}>
    <Text color="textSecondary">{label}</Text>
    <Text variant="numberSmall" color={isBad ? 'error' : 'text'}>
      {value}
    </Text>
  </View>
);

function ImportErrors({ result: { errors = [] } }: { result: PoopImportResult }) {
  const { t } = useLocalization();
  if (errors.length === 0) return null;
  const more = errors.length - MOST_ERRORS;
  return (
    <>
      <Hairline />
      {errors.slice(0, MOST_ERRORS).map(({ row = 0, reason }, index) => (
        <Text key={index} variant="caption" color="textTertiary">
          {row > 0 ? t('Row {row}: {reason}', { row, reason }) : reason}
        </Text>
      ))}
      {more > 0 && (
        <Text variant="caption" color="textTertiary">
          {t('…and {count} more.', { count: more })}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.lg, paddingBottom: spacing['2xl'] },
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
