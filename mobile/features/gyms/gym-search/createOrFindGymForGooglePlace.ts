import { createGymLocation } from '@corvanta/shared/src/api/client/createGymLocation.generated';
import { getGymLocations } from '@corvanta/shared/src/api/client/getGymLocations.generated';
import type { GooglePlaceDetails } from '@corvanta/shared/src/gyms/googlePlaces';
import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { uploadPlacePhoto } from '#/lib/places/placesService';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The gym that stands for a place on the map, if the server has one. */
async function findExistingGymForGooglePlace({
  placeId,
  name,
  city,
}: GooglePlaceDetails): Promise<GymLocation | null> {
  for (const search of [name, city]) {
    if (!search) continue;
    const { data } = await getGymLocations({ page: 1, pageSize: 50, search });
    const gym = data.find(({ googlePlaceId }) => googlePlaceId === placeId);
    if (gym) return gym;
  }
  return null;
}

/** Makes a place on the map one of the gyms. Resolves to the gym's id, also when somebody has named it before. */
export async function createOrFindGymForGooglePlace(place: GooglePlaceDetails): Promise<string | null> {
  const { placeId, name, photoName, address, city, state, country, postalCode, phoneNumber, websiteUrl } =
    place;
  const { latitude, longitude } = place;
  try {
    // A gym without its picture is better than none.
    const bannerPhotoUrl = photoName && (await uploadPlacePhoto(photoName).catch(reportUnexpected));
    const texts = { address, city, state, country, postalCode, phoneNumber, websiteUrl, bannerPhotoUrl };
    const gym = {
      locationName: name,
      googlePlaceId: placeId,
      latitude,
      longitude,
      ...Object.fromEntries(Object.entries(texts).filter(([, text]) => text)),
    };
    // There is one for each place on the map, which is found below if it is there already.
    const { data } = await createGymLocation(gym, { once: {} });
    return data.gymLocationId ?? null;
  } catch (failure) {
    const gym = await findExistingGymForGooglePlace(place).catch(() => null);
    if (gym?.gymLocationId) return gym.gymLocationId;
    throw failure;
  }
}
