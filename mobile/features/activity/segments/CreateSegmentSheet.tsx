import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { toLngLat } from '@corvanta/shared/src/routes/routeGeometry';
import { measureStretch, type Stretch, toPickableWay } from '@corvanta/shared/src/segments/pickStretch';
import { LEAST_SEGMENT_M, type Segment } from '@corvanta/shared/src/segments/Segment';
import { formatSegmentDistance } from '@corvanta/shared/src/segments/segmentFormat';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import useSWR from 'swr';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { SegmentRouteMap } from '#/components/map/SegmentRouteMap';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { MenuSection } from '#/components/rows/MenuSection';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useDebounce } from '#/hooks/useDebounce';
import { useGetFitnessActivityById } from '#/lib/api/hooks/useGetFitnessActivityById.generated';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { ElevationRangeStrip } from './create/ElevationRangeStrip';
import { SegmentStats } from './detail/SegmentStats';
import { createSegment, previewSegment } from './segmentCalls';
import { useRefreshSegments } from './useSegments';

interface CreateSegmentSheetProps {
  /** One that others may see, with its way. */
  activity: FitnessActivity;
  visible: boolean;
  onClose: () => void;
}

/** Cuts a segment out of a recorded way. */
export function CreateSegmentSheet({ activity, visible, onClose }: CreateSegmentSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('New segment')}
      subtitle={t('Everybody can see it, and race along it.')}
      showCloseButton
      keyboardAvoiding
      deferContent
    >
      <StretchForm activity={activity} onClose={onClose} />
    </BottomSheet>
  );
}

const AS_IT_CAME = { revalidateOnFocus: false, shouldRetryOnError: false, keepPreviousData: true };

function StretchForm({ activity, onClose }: Pick<CreateSegmentSheetProps, 'activity' | 'onClose'>) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const refreshSegments = useRefreshSegments();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const color = useRouteColor(activity.activityType);
  const { fitnessActivityId, routePolyline } = activity;
  const known = useGetFitnessActivityById(fitnessActivityId).data?.data;
  // Lists leave the heights out.
  const elevationProfile = known?.elevationProfile ?? activity.elevationProfile;
  const way = useMemo(
    () => toPickableWay(routePolyline, elevationProfile),
    [elevationProfile, routePolyline],
  );
  const places = useMemo(() => way.points.map(toLngLat), [way]);
  const [stretch, setStretch] = useState<Stretch>(() => middleOf(places.length));
  const [name, setName] = useState('');
  const [isSaving, setSaving] = useState(false);

  const { startDistanceMeters, endDistanceMeters, ...figures } = measureStretch(way, stretch);
  const isLongEnough = figures.distanceMeters >= LEAST_SEGMENT_M;
  const cut = { fitnessActivityId, startDistanceMeters, endDistanceMeters };
  const settled = useDebounce(stretch);
  const { data: preview, error } = useSWR(
    isLongEnough && settled === stretch ? ['segment-preview', cut] : null,
    () => previewSegment(cut),
    AS_IT_CAME,
  );
  const isCurrent = settled === stretch;
  const duplicates = isCurrent ? (preview?.duplicates ?? []) : [];

  const open = ({ segmentId }: Segment) => {
    onClose();
    navigation.navigate('SegmentDetail', { segmentId });
  };
  const save = async () => {
    setSaving(true);
    try {
      const created = await createSegment({ ...cut, name: name.trim() });
      if ('segment' in created) {
        haptics.success();
        void refreshSegments();
        return open(created.segment);
      }
      toast.info(t('This stretch is a segment already.'));
    } catch (failure) {
      haptics.error();
      toast.error(getErrorMessage(failure, t('Check your connection and try again.')));
    }
    setSaving(false);
  };
  return (
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <SegmentRouteMap
        height={180}
        way={places}
        places={places.slice(stretch.start, stretch.end + 1)}
        color={color}
      />
      <ElevationRangeStrip
        profile={way.profile}
        value={stretch}
        onChange={setStretch}
        describe={(index) => formatSegmentDistance(way.profile[index]?.distanceMeters ?? 0, isImperial)}
      />
      <SegmentStats
        stretch={figures}
        effort={isCurrent ? preview?.effort : null}
        effortLabel={t('Your time')}
      />
      {duplicates.length > 0 ? (
        <View style={styles.known}>
          <Text variant="bodySmall" color="textSecondary">
            {t('This stretch is a segment already.')}
          </Text>
          <MenuSection margin="mx-0">
            {duplicates.map((segment) => (
              <ListItem
                key={segment.segmentId}
                icon="flag-outline"
                title={segment.name}
                subtitle={formatSegmentDistance(segment.distanceMeters, isImperial)}
                showChevron
                onPress={() => open(segment)}
              />
            ))}
          </MenuSection>
        </View>
      ) : (
        <>
          <FormInput
            label={t('Name')}
            placeholder={t('Up to the church')}
            value={name}
            onChangeText={setName}
          />
          {!isLongEnough && (
            <Text variant="bodySmall" color="textSecondary">
              {t('A segment needs {distance} or more.', {
                distance: formatSegmentDistance(LEAST_SEGMENT_M, isImperial),
              })}
            </Text>
          )}
          {isLongEnough && error && (
            <Text variant="bodySmall" color="error">
              {getErrorMessage(error, t('Check your connection and try again.'))}
            </Text>
          )}
          <Button
            title={t('Create segment')}
            loading={isSaving}
            disabled={!isLongEnough || !name.trim()}
            onPress={save}
          />
        </>
      )}
    </ScrollView>
  );
}

/** Where people begin to look for their stretch. */
const middleOf = (count: number): Stretch => ({
  start: Math.floor(count * 0.35),
  end: Math.floor(count * 0.65),
});

const styles = StyleSheet.create({
  form: { gap: spacing.lg, padding: spacing.lg },
  known: { gap: spacing.sm },
});
