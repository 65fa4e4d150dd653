import { phrase } from '@corvanta/shared/src/localization/phrase';
import { Image } from '#/components/image/Image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import type { IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { healthPlatform } from '#/platform/health/health';
import {
  healthAccess,
  type HealthPermissionSnapshot,
  requestPlatformHealthPermissions,
} from './healthAccess';
import { HEALTH_LOGO } from './healthLogoFor';
import { useHealthConnected } from './useHealthConnected';
import { useHealthSharing } from './useHealthSharing';

interface HealthPermissionsContentProps {
  /** The two ways on, where this is a step of several. */
  onContinue?: (() => void) | undefined;
  onSkip?: (() => void) | undefined;
}

const COMES_IN = [
  ['footsteps-outline', phrase('Steps, distance, energy and water')],
  ['watch-outline', phrase('Workouts from your watch and other apps')],
  ['restaurant-outline', phrase('Meals from other apps')],
] as const satisfies (readonly [IconName, unknown])[];

const GOES_OUT = [
  ['barbell-outline', phrase('Your workouts, runs and rides')],
  ['nutrition-outline', phrase('What you eat')],
] as const satisfies (readonly [IconName, unknown])[];

/** Once people were asked, they change their mind there. */
const WITH_SETTINGS: readonly HealthPermissionSnapshot['status'][] = ['granted', 'partial', 'denied'];

/** Connects the phone's health platform, and asks who may see what comes from it. */
export function HealthPermissionsContent({ onContinue, onSkip }: HealthPermissionsContentProps) {
  const { t } = useLocalization();
  const { message, status } = useExternalStore(healthAccess);
  const isConnected = useHealthConnected();
  const [isAsking, setIsAsking] = useState(false);
  const { showAlert, alertProps } = useAlertDialog();
  const sharing = useHealthSharing(() =>
    showAlert({
      title: t('Could not confirm privacy'),
      description: t('Check your connection and try again.'),
    }),
  );
  const ask = async () => {
    setIsAsking(true);
    await requestPlatformHealthPermissions();
    setIsAsking(false);
  };
  const isNext = !isConnected || !onContinue;
  return (
    <View style={styles.content}>
      <Card style={styles.card} testID="health-access">
        <View style={styles.head}>
          <Image source={HEALTH_LOGO} style={styles.logo} />
          <View style={styles.texts}>
            <Text variant="h4">{t('Health Connect')}</Text>
            <Text variant="bodySmall" color={isConnected ? 'success' : 'textSecondary'}>
              {isConnected ? t('Connected') : t('Not connected')}
            </Text>
          </View>
        </View>
        <Text color="textSecondary">{t(message)}</Text>
        {status !== 'granted' && (
          <Button
            title={isConnected ? t('Allow the rest') : t('Connect')}
            variant={isNext ? 'primary' : 'secondary'}
            loading={isAsking}
            onPress={ask}
          />
        )}
        {WITH_SETTINGS.includes(status) && (
          <Button
            title={t('Open Health Connect')}
            icon="open-outline"
            variant="outline"
            onPress={healthPlatform.openSettings}
          />
        )}
      </Card>
      {onContinue && (
        <Button title={t('Continue')} variant={isConnected ? 'primary' : 'secondary'} onPress={onContinue} />
      )}
      {onSkip && !isConnected && <Button title={t('Not now')} variant="outline" onPress={onSkip} />}
      <MenuSection title={t('Comes in')} margin="mx-0" marginBottom="mb-0">
        {COMES_IN.map(([icon, label]) => (
          <ListItem key={icon} icon={icon} title={t(label)} />
        ))}
      </MenuSection>
      <MenuSection title={t('Goes out')} margin="mx-0" marginBottom="mb-0">
        {GOES_OUT.map(([icon, label]) => (
          <ListItem key={icon} icon={icon} title={t(label)} />
        ))}
      </MenuSection>
      <MenuSection title={t('Privacy')} margin="mx-0" marginBottom="mb-0">
        <SettingsSwitchRow
          title={t('Share workouts from other apps')}
          description={t('Everybody can see them, like what you record here. Off, they are yours alone.')}
          value={sharing.isShared}
          disabled={sharing.isSaving}
          onValueChange={(isShared) => void sharing.saveSharing(isShared)}
        />
      </MenuSection>
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl },
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  logo: { width: 48, height: 48 },
  texts: { flex: 1 },
});
