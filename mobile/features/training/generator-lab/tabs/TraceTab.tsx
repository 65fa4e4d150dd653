import { buildDebugDocument } from '@corvanta/shared/src/training/optim/labDocument';
import type {
  OptimDemoContext,
  OptimDemoInputs,
  OptimDemoResult,
} from '@corvanta/shared/src/training/optim/types';
import { StyleSheet, View } from 'react-native';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { copyText } from '#/platform/clipboard/clipboard';
import { StatLine } from '../blocks/StatLine';

interface TraceTabProps {
  inputs: OptimDemoInputs;
  context: OptimDemoContext;
  result: OptimDemoResult;
  showAlert: (info: AlertInfo) => void;
}

/** Every decision that led to the workout. */
export function TraceTab({ inputs, context, result, showAlert }: TraceTabProps) {
  const { t } = useLocalization();
  const { events, rankedCandidates, rejectedCandidates } = result;
  const copy = async () => {
    await copyText(buildDebugDocument(inputs, context, result));
    showAlert({
      title: t('Copied'),
      description: t('Full Optim input, context summary, workout, and trace copied as JSON.'),
    });
  };
  return (
    <>
      <Button variant="outline" icon="copy-outline" title={t('Copy full debug JSON')} onPress={copy} />
      <Section title={t('Decision events')}>
        {events.map((event) => (
          <Text key={event} variant="bodySmall">
            {`• ${event}`}
          </Text>
        ))}
      </Section>
      <Section
        title={t('Ranked candidates ({count})', { count: rankedCandidates.length })}
        detail={t('Every candidate that survived hard filters, in score order with all six utilities.')}
      >
        {rankedCandidates.map(({ code, name, score, primaryBucket, pool, breakdown }, index) => (
          <Card key={code} variant="outline" padding="px-4 py-2">
            <StatLine label={`#${index + 1} ${name}`} value={score.toFixed(3)} />
            <Text variant="caption" color="textSecondary">
              {[
                code,
                (primaryBucket ?? 'unmapped') + (pool ? ' · strength foundation' : ''),
                ...Object.entries(breakdown).map(([key, value]) => `${key}=${value}`),
              ].join(' · ')}
            </Text>
          </Card>
        ))}
      </Section>
      <Section
        title={t('Rejected candidates ({count})', { count: rejectedCandidates.length })}
        detail={t('Every hard-filtered catalog item and the exact reasons it did not enter ranking.')}
      >
        {rejectedCandidates.map(({ code, name, reasons }) => (
          <View key={code} style={styles.row}>
            <Text variant="bodySmall">{`${name} · ${code}`}</Text>
            <Text variant="caption" color="textSecondary">
              {reasons.join(', ')}
            </Text>
          </View>
        ))}
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ row: { gap: spacing.xs } });
