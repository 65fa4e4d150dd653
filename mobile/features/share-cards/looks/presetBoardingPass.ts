import { phrase } from '@corvanta/shared/src/localization/phrase';
import { dataLine } from '@corvanta/shared/src/share-cards/dataLine';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';

export const presetBoardingPass: VaviPreset = {
  id: 'boarding-pass',
  name: phrase('Boarding pass'),
  category: 'travel',
  backgroundColor: '#F3EFE6',
  layers: [
    {
      id: 'photo',
      type: 'photo',
      rect: { x: 60, y: 60, width: 960, height: 1200 },
      zIndex: 0,
      borderRadius: 40,
      label: phrase('Photo'),
    },
    dataLine({
      id: 'title',
      fields: ['workoutTitle'],
      font: { family: 'CV-ClashDisplay', size: 96, weight: 400, color: '#14213D' },
      rect: { x: 60, y: 1320, width: 960, height: 220 },
      maxLines: 2,
      align: 'left',
    }),
  ],
};
