import { DEMO_CLIENTS } from '@corvanta/shared/src/coaching/demoClients.table';
import type { CoachingDemoClient } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useGetCoachingDemoClients } from '../data/coachingReads';
import { useDemoClients } from './useDemoClients';

const ALL = 'all';

/** Made-up people with whom a coach tries everything. */
export function DemoClientsSection() {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetCoachingDemoClients();
  const { add, remove } = useDemoClients();
  const [busy, setBusy] = useState<string | null>(null);
  const [asked, setAsked] = useState<readonly CoachingDemoClient[]>([]);
  const people = data?.data ?? [];
  const present = people.filter(({ relationshipId }) => relationshipId !== null);
  const isAll = asked.length > 1;

  const run = async (key: string, work: () => Promise<void>) => {
    if (busy) return;
    setBusy(key);
    await work();
    setBusy(null);
  };
  const confirm = () => {
    setAsked([]);
    const ids = asked.flatMap(({ relationshipId }) => relationshipId ?? []);
    return run(isAll ? ALL : (asked[0]?.demoKey ?? ALL), () => remove(ids));
  };

  return (
    <Section
      title={t('Demo clients')}
      detail={t('Made-up people to try everything with. Nobody else sees them.')}
    >
      {!data && error && (
        <ErrorState title={t('The demo clients could not be loaded')} onRetry={() => mutate()} />
      )}
      {!data && !error && <Bone height={224} borderRadius={20} />}
      {data && (
        <Card style={styles.card}>
          {people.map((person) => {
            const { demoKey, displayName: name, photoUrl, relationshipId } = person;
            const line = DEMO_CLIENTS.find(({ key }) => key === demoKey)?.line;
            return (
              <View key={demoKey} style={styles.row}>
                <Avatar uri={photoUrl} name={name} isNamed size={44} />
                <View style={styles.texts}>
                  <Text variant="label">{name}</Text>
                  {line && (
                    <Text variant="bodySmall" color="textSecondary">
                      {t(line)}
                    </Text>
                  )}
                </View>
                <DemoAction
                  label={relationshipId ? t('Remove') : t('Add')}
                  accessibilityLabel={
                    relationshipId ? t('Remove {name}', { name }) : t('Add {name}', { name })
                  }
                  busy={busy === demoKey}
                  disabled={busy !== null}
                  onPress={() => (relationshipId ? setAsked([person]) : run(demoKey, () => add(demoKey)))}
                />
              </View>
            );
          })}
          {present.length === 0 && (
            <DemoAction
              isWide
              label={t('Add all three')}
              busy={busy === ALL}
              disabled={busy !== null}
              onPress={() => run(ALL, () => add(null))}
            />
          )}
          {present.length > 1 && (
            <DemoAction
              isWide
              label={t('Remove them all')}
              busy={busy === ALL}
              disabled={busy !== null}
              onPress={() => setAsked(present)}
            />
          )}
        </Card>
      )}
      <ConfirmDialog
        open={asked.length > 0}
        title={
          isAll ? t('Remove the demo clients?') : t('Remove {name}?', { name: asked[0]?.displayName ?? '' })
        }
        description={t(
          'What you planned, noted and wrote for them goes, too. You can add them anew at any time.',
        )}
        confirmText={t('Remove')}
        destructive
        onConfirm={confirm}
        onClose={() => setAsked([])}
      />
    </Section>
  );
}

interface DemoActionProps {
  label: string;
  accessibilityLabel?: string;
  busy: boolean;
  disabled: boolean;
  isWide?: boolean;
  onPress: () => unknown;
}

const DemoAction = ({
  label,
  accessibilityLabel = label,
  busy,
  disabled,
  isWide = false,
  onPress,
}: DemoActionProps) => (
  <Button
    variant="outline"
    title={label}
    accessibilityLabel={accessibilityLabel}
    loading={busy}
    disabled={disabled}
    onPress={onPress}
    style={isWide && styles.wide}
  />
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  wide: { width: '100%', alignSelf: 'center' },
});
