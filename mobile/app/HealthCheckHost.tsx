import { useLocalization } from '#/lib/localization/useLocalization';
import { useEffect, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useQuietMoment } from '#/components/sheet/quietMoment';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { refreshHealth } from '#/lib/health-check/healthCheck';
import {
  type RequiredUpdate,
  requiredUpdate,
  subscribeRequiredUpdatePreview,
} from '#/lib/health-check/requiredUpdate';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { openInAppBrowser } from '#/platform/in-app-browser/inAppBrowser';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Asks the server whether it still takes this version, and tells the person when it doesn't. */
export function HealthCheckHost() {
  const needed = useExternalStore(requiredUpdate);
  const [preview, setPreview] = useState<RequiredUpdate | null>(null);
  const [dismissed, setDismissed] = useState<RequiredUpdate | null>(null);
  const mayTell = useQuietMoment(needed !== null && needed !== dismissed);
  const shown = preview ?? (mayTell ? needed : null);

  useEffect(() => {
    void refreshHealth();
    return onAppPhaseChange((phase) => {
      if (phase === 'active') void refreshHealth();
    });
  }, []);
  useEffect(() => subscribeRequiredUpdatePreview(setPreview), []);

  if (!shown) return null;
  const dismiss = () => {
    setPreview(null);
    setDismissed(needed);
  };
  return (
    <Modal animationType="fade" onRequestClose={dismiss}>
      <UpdateNotice update={shown} onDismiss={dismiss} />
    </Modal>
  );
}

/** The app works without the server, so the person may go on without the update. */
function UpdateNotice({ update, onDismiss }: { update: RequiredUpdate; onDismiss: () => void }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <Icon name="arrow-up-circle-outline" size={56} color="primary" />
      <Text variant="h2" align="center">
        {t('Time for an update')}
      </Text>
      <Text variant="bodyLarge" color="textSecondary" align="center" style={styles.text}>
        {t('Corvanta {current} can no longer talk to our server. Version {minimum} or newer can.', {
          current: update.currentVersion,
          minimum: update.minimumVersion,
        })}
      </Text>
      <Button
        title={t('Get the update')}
        size="lg"
        onPress={() => openInAppBrowser(update.updateUrl).catch(reportUnexpected)}
      />
      <Button title={t('Not now')} variant="outline" onPress={onDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing['2xl'],
    gap: spacing.lg,
  },
  text: { maxWidth: 360 },
});
