import { deletePrivacyZone } from '@corvanta/shared/src/api/client/deletePrivacyZone.generated';
import { MAX_PRIVACY_ZONES, type PrivacyZone } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import { formatZoneRadius } from '@corvanta/shared/src/activity/routes/zoneShapes';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { MenuSection } from '#/components/rows/MenuSection';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetPrivacyZones } from '#/lib/api/hooks/useGetPrivacyZones.generated';
import { passIfGone } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspaceSettingsHeader } from '#/shell/chrome/WorkspaceSettingsHeader';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { AddZoneSheet } from './AddZoneSheet';
import { ZoneMap } from './ZoneMap';

/** The places that stay out of everything others get of the person's ways. */
export function PrivacyZonesScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { data, error, mutate } = useGetPrivacyZones();
  const [isAdding, setAdding] = useState(false);
  const zones = data?.data ?? undefined;
  const isFull = (zones?.length ?? 0) >= MAX_PRIVACY_ZONES;
  return (
    <ThemedBackground>
      <ScreenHeader title={t('Privacy zones')} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing.xl }]}>
        <WorkspaceSettingsHeader
          workspace="activity"
          title={t('Your home stays yours')}
          description={t('Others see your routes, distances and times without what lies in a zone.')}
        />
        {zones ? (
          <>
            {zones.length > 0 && <ZoneMap zones={zones} label={t('Your privacy zones')} />}
            {zones.length > 0 && <Zones zones={zones} refresh={() => mutate()} />}
            <Button icon="add" title={t('Add a zone')} disabled={isFull} onPress={() => setAdding(true)} />
            {isFull && (
              <Text variant="bodySmall" color="textSecondary" align="center">
                {t('You can have {count} privacy zones.', { count: MAX_PRIVACY_ZONES })}
              </Text>
            )}
          </>
        ) : error ? (
          <ErrorState title={t('Your zones could not be loaded')} onRetry={() => mutate()} />
        ) : (
          <Bone height={220} borderRadius={16} />
        )}
      </ScrollView>
      <AddZoneSheet visible={isAdding} onClose={() => setAdding(false)} onAdded={() => mutate()} />
    </ThemedBackground>
  );
}

interface ZonesProps {
  zones: readonly PrivacyZone[];
  refresh: () => Promise<unknown>;
}

function Zones({ zones, refresh }: ZonesProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { showAlert, alertProps } = useAlertDialog();
  const [marked, setMarked] = useState<PrivacyZone | null>(null);
  const remove = async () => {
    if (!marked) return;
    setMarked(null);
    haptics.medium();
    try {
      await deletePrivacyZone(marked.privacyZoneId).catch(passIfGone);
      await refresh();
    } catch (failure) {
      reportUnexpected(failure);
      void refresh().catch(reportUnexpected); // it may be gone all the same
      showAlert({
        title: t('Could not remove zone'),
        description: t('Check your connection and try again.'),
      });
    }
  };
  return (
    <>
      <MenuSection margin="mx-0" dividerInset={spacing.lg}>
        {zones.map((zone) => (
          <ListItem
            key={zone.privacyZoneId}
            icon="shield-checkmark-outline"
            title={zone.name ?? t('Privacy zone')}
            subtitle={t(formatZoneRadius(zone.radiusMeters, isImperial))}
            right={
              <IconHitboxButton
                accessibilityLabel={t('Remove {zone}', { zone: zone.name ?? t('Privacy zone') })}
                onPress={() => setMarked(zone)}
              >
                <Icon name="trash-outline" size={20} color="textSecondary" />
              </IconHitboxButton>
            }
          />
        ))}
      </MenuSection>
      <ConfirmDialog
        open={marked !== null}
        destructive
        title={t('Remove this zone?')}
        description={t('Others will see this part of the routes that you share, also of earlier ones.')}
        confirmText={t('Remove')}
        onConfirm={remove}
        onClose={() => setMarked(null)}
      />
      <AlertDialog {...alertProps} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm },
});
