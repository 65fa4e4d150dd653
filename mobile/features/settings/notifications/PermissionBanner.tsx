import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { NotificationPermissionStatus } from '#/lib/notifications/notificationPermission';
import { openAppSettings } from '#/platform/links/appSettings';
import { canReceivePushes } from '#/platform/notifications/push';

interface PermissionBannerProps {
  status: NotificationPermissionStatus;
  isBusy: boolean;
  onAllow: () => void;
}

/** Tells that nothing below can reach the person yet, and lets them change that. */
export function PermissionBanner({ status, isBusy, onAllow }: PermissionBannerProps) {
  const { t } = useLocalization();
  if (status === 'granted') return null;
  const isRefused = status === 'denied';
  return (
    <Card style={styles.banner}>
      <Text variant="label">{t('Notifications are off')}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {!isRefused
          ? canReceivePushes
            ? t('Allow them, and reminders and messages reach you while the app is closed.')
            : t('Allow them, and reminders and messages reach you while Corvanta is open in a tab.')
          : openAppSettings
            ? t('You can allow them in the settings of your phone.')
            : t('You can allow them in the settings of your browser.')}
      </Text>
      {isRefused ? (
        openAppSettings && <Button title={t('Open settings')} onPress={openAppSettings} />
      ) : (
        <Button title={t('Allow notifications')} loading={isBusy} onPress={onAllow} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ banner: { gap: spacing.sm, marginBottom: spacing.lg } });
