import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { presetBoardingPass } from './presetBoardingPass';

/** The looks, in the order in which people see them. */
export const vaviPresets: readonly VaviPreset[] = [presetBoardingPass];
