import { deleteGarminData } from '@corvanta/shared/src/api/client/deleteGarminData.generated';
import { disconnectWearable } from '@corvanta/shared/src/api/client/disconnectWearable.generated';
import {
  BODY_BATTERY_NAME,
  GARMIN_CONNECT_NAME,
  GARMIN_PROVIDER_ID,
} from '@corvanta/shared/src/health/garminNames';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSWRConfig } from 'swr';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import type { QueryKey } from '#/lib/api/apiQuery';
import { useGetGarminStatus } from '#/lib/api/hooks/useGetGarminStatus.generated';
import { getWearableHealthDailyQueryKey } from '#/lib/api/hooks/useGetWearableHealthDaily.generated';
import { getApiErrorDetails } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { connectGarmin } from './connectGarmin';
import { deletionSummary } from './deletionSummary';

const [{ url: DAILY_HEALTH }] = getWearableHealthDailyQueryKey();
const isDailyHealth = (key: unknown) => Array.isArray(key) && (key as QueryKey)[0].url === DAILY_HEALTH;

type Task = 'connect' | 'disconnect' | 'delete';

/** Connects a person's watch through its maker's service, and takes all of that back. */
export function GarminScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { data, error, mutate } = useGetGarminStatus();
  const { mutate: changeCached } = useSWRConfig();
  const { showAlert, alertProps } = useAlertDialog();
  const [running, setRunning] = useState<Task | null>(null);
  const [isAsking, setAsking] = useState(false);
  const status = data?.data;

  const run = async (task: Task, work: () => Promise<void>) => {
    if (running) return;
    setRunning(task);
    try {
      await work();
    } catch (failure) {
      showAlert(explain(failure));
    }
    await mutate().catch(() => {});
    // What was read before is no longer true, and after a deletion nobody may see it.
    void changeCached(isDailyHealth, undefined);
    setRunning(null);
  };

  const explain = (failure: unknown) => {
    const { status: code, message } = getApiErrorDetails(failure);
    if (code === 409) {
      return {
        title: t('Your deletion is still finishing'),
        description: t(
          'Your Garmin data is still being deleted. You can connect again once it finishes, usually within a few minutes.',
        ),
      };
    }
    if (code === 426) {
      return {
        title: t('Update Corvanta to connect Garmin'),
        description: t(
          'This version of the app is too old to connect {name}. Update Corvanta from the App Store or Google Play, then connect again.',
          { name: GARMIN_CONNECT_NAME },
        ),
      };
    }
    return {
      title: t("We couldn't reach {name}", { name: GARMIN_CONNECT_NAME }),
      description: message || t('Check your connection and try again in a moment.'),
    };
  };

  const connect = async () => {
    const outcome = await connectGarmin();
    await mutate().catch(() => {});
    if (outcome === 'connected') {
      haptics.success();
      showAlert({
        title: t("You're connected to Garmin"),
        description: t(
          'New activities and health data start flowing in from today. Check below for what Garmin is sharing.',
        ),
      });
    }
    if (outcome === 'incomplete') {
      showAlert({
        title: t("Garmin didn't finish connecting"),
        description: t(
          'We came back from {name} without a connection. Give it another try, and make sure you tap Agree at the end.',
          { name: GARMIN_CONNECT_NAME },
        ),
      });
    }
  };
  const disconnect = async () => {
    await disconnectWearable(GARMIN_PROVIDER_ID);
  };
  const deleteAll = async () => {
    const { data: deletion } = await deleteGarminData();
    if (!deletion) return;
    const { title, description } = deletionSummary(deletion);
    showAlert({ title: t(title), description: t(description) });
  };

  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={GARMIN_CONNECT_NAME} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        {!status && error && <ErrorState onRetry={() => mutate()} />}
        {!status && !error && <Bone height={180} borderRadius={16} />}
        {status && (
          <Card style={styles.card}>
            <View style={styles.head}>
              <Icon name="watch-outline" size={32} color={status.connected ? 'success' : 'textSecondary'} />
              <View style={styles.fill}>
                <Text variant="h4">{GARMIN_CONNECT_NAME}</Text>
                <Text variant="bodySmall" color={status.connected ? 'success' : 'textSecondary'}>
                  {status.connected ? t('Connected') : t('Not connected')}
                </Text>
              </View>
            </View>
            <Text color="textSecondary">
              {status.deletionPending
                ? t('Your Garmin data is still being deleted. It finishes on its own.')
                : t('Your watch sends its data there, and with your consent Corvanta reads it.')}
            </Text>
            {!status.connected && (
              <Button
                title={t('Connect')}
                loading={running === 'connect'}
                onPress={() => run('connect', connect)}
              />
            )}
          </Card>
        )}
        <MenuSection title={t('What Garmin shares')} margin="mx-0" marginBottom="mb-0">
          <ListItem
            icon="moon-outline"
            title={t('Sleep and its stages')}
            showChevron
            onPress={() => navigation.navigate('HealthTrends')}
          />
          <ListItem icon="pulse-outline" title={t('Heart rate variability and resting pulse')} />
          <ListItem
            icon="battery-half-outline"
            title={t('{battery} and stress', { battery: BODY_BATTERY_NAME })}
          />
        </MenuSection>
        {status && (
          <MenuSection title={t('Your data')} margin="mx-0" marginBottom="mb-0">
            {status.connected && (
              <ListItem
                icon="unlink-outline"
                title={t('Disconnect')}
                subtitle={t('Nothing new comes in.')}
                disabled={running !== null}
                onPress={() => run('disconnect', disconnect)}
              />
            )}
            <ListItem
              icon="trash-outline"
              iconColor="error"
              titleColor="error"
              title={t('Delete all Garmin data')}
              subtitle={t('Everything that Garmin has sent us, and the connection.')}
              disabled={running !== null || status.deletionPending}
              onPress={() => setAsking(true)}
            />
          </MenuSection>
        )}
      </ScrollView>
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Delete all Garmin data?')}
        description={t('Your Garmin activities, nights and recovery leave Corvanta for good.')}
        confirmText={t('Delete')}
        onConfirm={() => {
          setAsking(false);
          return run('delete', deleteAll);
        }}
        onClose={() => setAsking(false)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.md, gap: spacing.xl },
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
