import type { ProgressionMode } from '@corvanta/shared/src/training/progression/ProgressionContext';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Explains smart targets once and lets the person switch them off. */
export function ProgressionIntroCard({
  onChoose,
}: {
  onChoose: (mode: ProgressionMode) => Promise<unknown>;
}) {
  const { t } = useLocalization();
  const [pending, setPending] = useState<ProgressionMode | null>(null);
  const choose = (mode: ProgressionMode) => () => {
    setPending(mode);
    void onChoose(mode).finally(() => setPending(null));
  };
  const stateOf = (mode: ProgressionMode) => ({
    flex: 1,
    size: 'sm' as const,
    loading: pending === mode,
    disabled: pending !== null,
    onPress: choose(mode),
  });
  return (
    <Card>
      <Text variant="h4">{t('Smart targets are on')}</Text>
      <Text color="textSecondary" style={styles.line}>
        {t('Hit your reps and the weight goes up.')}
      </Text>
      <View style={styles.buttons}>
        <Button title={t('Repeat last time')} variant="outline" {...stateOf('last-sets')} />
        <Button title={t('Got it')} {...stateOf('auto-progression')} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 2 },
  buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
});
