/*
 * Shows the screen where a person connects Garmin, sees what it shares, lets AI features use its
 * data, disconnects, or deletes everything. The connection hook supplies the status, the action
 * under way and the handlers, while consent has a hook of its own. The status decides which
 * sections appear: the connection card needs a loaded status, the additions a live connection, and
 * consent and deletion a connection now or earlier. Shared data and privacy links show in every
 * state.
 */
import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import { BODY_BATTERY_NAME, GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { openInAppBrowser } from '#/platform/in-app-browser/inAppBrowser';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useAiConsent } from './connection/useAiConsent';
import { useGarminConnection } from './connection/useGarminConnection';
import { CORVANTA_PRIVACY_URL, GARMIN_PRIVACY_URL } from './garminNotices';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Connects a person's watch through its maker's service, and takes all of that back. */
export function GarminScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  // Added to the content's bottom padding, so that the last section can scroll clear of the
  // system's bar.
  const { bottom } = useSafeAreaInsets();
  const { showAlert, alertProps } = useAlertDialog();
  // This hook and the consent hook get the same showAlert, so the messages of both appear in the
  // one AlertDialog at the end of the screen.
  const connection = useGarminConnection(showAlert);
  const aiConsent = useAiConsent(showAlert);
  // Only whether the deletion question is open. Pressing the row deletes nothing; that starts with
  // the confirmation.
  const [isAsking, setAsking] = useState(false);
  // running names the action under way, or is null. The value 'connect' puts the card's button
  // into its loading state, and any value at all disables disconnecting and deleting, so that
  // neither starts during another action.
  const { status, running } = connection;
  // What was measured stays after a connection has ended, and so does the say over it.
  const hasData = status && (status.connected || status.connectionStatus !== null);
  // The error and the placeholder both require that there is no status yet. Once one has loaded, a
  // later failure doesn't take the sections away. Deleting is also disabled while an earlier
  // deletion is pending, whereas disconnecting depends only on running.
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={GARMIN_CONNECT_NAME} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        {!status && connection.hasFailed && <ErrorState onRetry={connection.retry} />}
        {!status && !connection.hasFailed && <Bone height={180} borderRadius={16} />}
        {status && (
          <ConnectionCard
            status={status}
            isConnecting={running === 'connect'}
            onConnect={connection.connect}
          />
        )}
        <SharedData />
        {status?.connected && <Additions status={status} onChange={connection.connect} />}
        {hasData && (
          <MenuSection title={t('AI features')} margin="mx-0" marginBottom="mb-0">
            <SettingsSwitchRow
              title={t('Use my Garmin data')}
              description={t('While this is off, they leave out what Garmin measured.')}
              value={aiConsent.isGranted}
              onValueChange={(granted) => void aiConsent.change(granted)}
            />
          </MenuSection>
        )}
        {hasData && (
          <MenuSection title={t('Your data')} margin="mx-0" marginBottom="mb-0">
            {status.connected && (
              <ListItem
                icon="unlink-outline"
                title={t('Disconnect')}
                subtitle={t('Nothing new comes in.')}
                disabled={running !== null}
                onPress={connection.disconnect}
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
        <MenuSection title={t('Privacy')} margin="mx-0" marginBottom="mb-0">
          <LinkRow title={t('How Garmin treats your data')} url={GARMIN_PRIVACY_URL} />
          <LinkRow title={t('How Corvanta treats it')} url={CORVANTA_PRIVACY_URL} />
        </MenuSection>
      </ScrollView>
      <ConfirmDialog
        open={isAsking}
        destructive
        title={t('Delete all Garmin data?')}
        description={t('Your Garmin activities, nights and recovery leave Corvanta for good.')}
        confirmText={t('Delete')}
        onConfirm={() => {
          // Closes the question before the deletion starts, so that the dialog doesn't stay open
          // for as long as the deletion takes.
          setAsking(false);
          return connection.deleteAll();
        }}
        onClose={() => setAsking(false)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

/**
 * The card holds no state and starts nothing by itself; what it shows follows from these values.
 */
interface ConnectionCardProps {
  /**
   * Only connected and deletionPending are read from it.
   */
  status: GarminStatus;
  /**
   * True during connecting alone, so a running disconnect or deletion doesn't show as loading on
   * the button.
   */
  isConnecting: boolean;
  /**
   * The return type is unknown so that an async handler fits. The card passes it to the button and
   * doesn't use the result itself.
   */
  onConnect: () => unknown;
}

/**
 * The two flags work independently. connected sets the colours, the line under the name and
 * whether there is a button; deletionPending only swaps the paragraph. A person who is no longer
 * connected while data is still being deleted therefore sees “Not connected” together with the
 * deletion notice.
 */
function ConnectionCard({
  status: { connected, deletionPending },
  isConnecting,
  onConnect,
}: ConnectionCardProps) {
  const { t } = useLocalization();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Icon name="watch-outline" size={32} color={connected ? 'success' : 'textSecondary'} />
        <View style={styles.fill}>
          <Text variant="h4">{GARMIN_CONNECT_NAME}</Text>
          <Text variant="bodySmall" color={connected ? 'success' : 'textSecondary'}>
            {connected ? t('Connected') : t('Not connected')}
          </Text>
        </View>
      </View>
      <Text color="textSecondary">
        {deletionPending
          ? t('Your Garmin data is still being deleted. It finishes on its own.')
          : t('Your watch sends its data there, and with your consent Corvanta reads it.')}
      </Text>
      {!connected && <Button title={t('Connect')} loading={isConnecting} onPress={onConnect} />}
    </Card>
  );
}

/**
 * A fixed list that takes no status, so people can read what would be shared before they connect.
 * Only the sleep row leads somewhere, to the health trends; the other two have no onPress and no
 * chevron.
 */
function SharedData() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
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
  );
}

/** What Corvanta may add there. Only the service itself can change that. */
function Additions({ status: { features }, onChange }: { status: GarminStatus; onChange: () => unknown }) {
  // The features are shown as text and not as switches, since a tap here could not change them.
  // The last row calls onChange, for which the screen passes the same connect handler as for the
  // card's button.
  const { t } = useLocalization();
  const value = (isOn: boolean) => (isOn ? t('On') : t('Off'));
  return (
    <MenuSection title={t('What you can send to your watch')} margin="mx-0" marginBottom="mb-0">
      <ListItem icon="barbell-outline" title={t('Workouts and runs')} right={value(features.workouts)} />
      <ListItem icon="map-outline" title={t('Routes')} right={value(features.courses)} />
      <ListItem
        icon="options-outline"
        title={t('Change in {name}', { name: GARMIN_CONNECT_NAME })}
        showChevron
        onPress={onChange}
      />
    </MenuSection>
  );
}

/**
 * Nothing waits for the browser's promise, so a failure to open is caught here and reported;
 * otherwise it would be an unhandled rejection.
 */
const LinkRow = ({ title, url }: { title: string; url: string }) => (
  <ListItem icon="open-outline" title={title} onPress={() => openInAppBrowser(url).catch(reportUnexpected)} />
);

/**
 * fill serves both the whole screen and the text beside the card's icon, where it takes the width
 * that the icon leaves. In content, pageColumn is spread first so that the padding and gap after
 * it win.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.xl },
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
