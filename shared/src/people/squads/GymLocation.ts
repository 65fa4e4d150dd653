import type { MediaAsset } from '../../media/MediaAsset.ts';

/** A gym that the server knows. It may stand for a place on the map. */
export interface GymLocation {
  gymLocationId?: string;
  googlePlaceId?: string | null;
  locationName?: string | null;
  address?: string | null;
  city?: string | null;
  state?: string | null;
  postalCode?: string | null;
  profilePhoto?: MediaAsset | null;
  bannerPhoto?: MediaAsset | null;
}
