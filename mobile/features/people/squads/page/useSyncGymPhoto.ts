import { updateGymLocation } from '@corvanta/shared/src/api/client/updateGymLocation.generated';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { findPlacePhoto, MAPS_KEY, uploadPlacePhoto } from '#/lib/places/placesService';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useRefreshSquads } from '../data/squadQueries';

/** Takes a gym's photo from the map for the banner of its squad. */
export function useSyncGymPhoto({ creatorSquadId: squadId, name, gymLocation }: CreatorSquad) {
  const { t } = useLocalization();
  const refresh = useRefreshSquads();
  const { guard } = useSubmitGuard();
  const { gymLocationId, googlePlaceId, locationName } = gymLocation ?? {};
  if (!gymLocationId || !googlePlaceId) return undefined;
  return () =>
    guard(async () => {
      if (!MAPS_KEY) {
        toast.error(
          t('Google Maps not configured'),
          t('Set EXPO_PUBLIC_MAPS_KEY to sync photos of gyms on phones.'),
        );
        return;
      }
      try {
        const photo = await findPlacePhoto(googlePlaceId);
        if (!photo) {
          toast.error(t('No photo found'), t('No Google Maps photo was available for this gym.'));
          return;
        }
        const bannerPhotoUrl = await uploadPlacePhoto(photo);
        await updateGymLocation(gymLocationId, {
          locationName: locationName || name || 'Gym',
          bannerPhotoUrl,
        });
        await refresh(squadId);
        toast.success(t('Photo synced'), t('Banner synced from Google Maps.'));
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('Sync failed'), t('Could not sync the gym photo right now.'));
      }
    });
}
