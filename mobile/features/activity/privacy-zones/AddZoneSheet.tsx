import { createPrivacyZone } from '@corvanta/shared/src/api/client/createPrivacyZone.generated';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { PRIVACY_ZONE_RADII } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import { formatZoneRadius } from '@corvanta/shared/src/activity/routes/zoneShapes';
import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { findHere } from '#/lib/places/findHere';
import { useAuth } from '#/lib/session/useAuth';
import { ZoneMap } from './ZoneMap';

interface AddZoneSheetProps {
  visible: boolean;
  onClose: () => void;
  onAdded: () => unknown;
}

export const AddZoneSheet = ({ visible, onClose, onAdded }: AddZoneSheetProps) => {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('New privacy zone')}
      showCloseButton
      keyboardAvoiding
      deferContent
    >
      {visible && <ZoneForm onAdded={onAdded} />}
    </BottomSheet>
  );
};

const EMPTY = { place: null as LngLat | null, radiusMeters: PRIVACY_ZONE_RADII[1] ?? 400, name: '' };

/** A place, from the device or pressed on the map, and how far around it nobody shall see. */
function ZoneForm({ onAdded }: Pick<AddZoneSheetProps, 'onAdded'>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { fields, change, forget, draftId } = useDraft('privacyZone', EMPTY);
  const { place, radiusMeters, name } = fields;
  const { guard, isBusy: isSaving } = useSubmitGuard(draftId);
  const zones = useMemo(
    () => (place ? [{ longitude: place[0], latitude: place[1], radiusMeters }] : []),
    [place, radiusMeters],
  );
  const takeHere = async () => {
    try {
      change({ place: await findHere() });
    } catch {
      toast.info(t('Corvanta may not see where you are. Tap the place on the map instead.'));
    }
  };
  const save = () =>
    guard(async (once) => {
      const [zone] = zones;
      if (!zone) return;
      try {
        await createPrivacyZone({ ...zone, ...(name.trim() && { name: name.trim() }) }, { once });
        forget();
        leave();
        void onAdded();
      } catch (failure) {
        toast.error(getErrorMessage(failure, t('Check your connection and try again.')));
      }
    });
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <ZoneMap
        zones={zones}
        label={t('Tap the middle of the zone')}
        onPress={(pressed) => change({ place: pressed })}
      />
      <Button variant="secondary" icon="locate" title={t('Use where I am')} onPress={takeHere} />
      <SegmentedControl
        items={PRIVACY_ZONE_RADII.map((radius) => ({
          value: String(radius),
          label: t(formatZoneRadius(radius, isImperial)),
        }))}
        value={String(radiusMeters)}
        onChange={(radius) => change({ radiusMeters: Number(radius) })}
      />
      <FormInput
        label={t('Name')}
        placeholder={t('Home')}
        value={name}
        onChangeText={(typed) => change({ name: typed })}
        maxLength={60}
      />
      <Text variant="bodySmall" color="textSecondary">
        {t(
          'Only you ever see your zones. Others miss a little more than a zone, so that nobody can guess its middle.',
        )}
      </Text>
      <Button title={t('Add zone')} disabled={!place} loading={isSaving} onPress={save} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ form: { gap: spacing.lg, padding: spacing.lg } });
