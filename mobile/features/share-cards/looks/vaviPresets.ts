import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { presetArcadeCabinet } from './presetArcadeCabinet';
import { presetBoardingPass } from './presetBoardingPass';
import { presetBroadsheet } from './presetBroadsheet';
import { presetCollage } from './presetCollage';
import { presetHandheldLcd } from './presetHandheldLcd';
import { presetHoloCard } from './presetHoloCard';
import { presetScrapbook } from './presetScrapbook';
import { presetTourPoster } from './presetTourPoster';
import { presetVectorArcade } from './presetVectorArcade';

/** The looks, in the order in which people see them. */
export const vaviPresets: readonly VaviPreset[] = [
  presetArcadeCabinet,
  presetBoardingPass,
  presetBroadsheet,
  presetHoloCard,
  presetTourPoster,
  presetHandheldLcd,
  presetVectorArcade,
  presetCollage,
  presetScrapbook,
];
