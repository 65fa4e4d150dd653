import type { PicturesByMascot } from './PicturesByMascot';
import zivLocationHome from './ziv/location-home.webp';
import zivLocationGym from './ziv/location-gym.webp';
import pinkyLocationHome from './pinky/location-home.webp';
import pinkyLocationGym from './pinky/location-gym.webp';

/** Where people train. */
export const PLACE_ART: PicturesByMascot = {
  ziv: {
    home: zivLocationHome,
    gym: zivLocationGym,
  },
  pinky: {
    home: pinkyLocationHome,
    gym: pinkyLocationGym,
  },
};
