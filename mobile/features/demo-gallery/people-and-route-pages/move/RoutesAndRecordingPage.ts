import { createValuePage } from '../../page-kit/createValuePage';
import { FilterSketch } from './FilterSketch';
import { Readouts } from './Readouts';
import { RouteHero } from './RouteHero';
import { SourceCards } from './SourceCards';

export const RoutesAndRecordingPage = createValuePage({
  title: 'Routes and recording',
  lead: 'Press start, put the phone into your pocket, and forget it. An hour later, everything is there.',
  accent: '#FF6B4A',
  Hero: RouteHero,
  sections: [
    {
      title: 'While you move',
      body: 'Four numbers, large enough to be read at a run. A voice can say them, too. When you stand at a light, your pace waits for you.',
      Drawing: Readouts,
    },
    {
      title: 'What satellites say, and what is true',
      body: 'High houses and trees bend what your phone hears. Positions that are too rough, or that nobody could have reached so fast, are left out.',
      Drawing: FilterSketch,
      note: 'It still isn’t a measured track. Give the phone a moment under the open sky before you start.',
    },
    { title: 'Three ways to a route', Drawing: SourceCards },
    {
      title: 'Afterwards',
      facts: [
        {
          icon: 'play-circle-outline',
          title: 'Watch it again',
          line: 'Your way plays on the map, and can be saved as a film.',
        },
        {
          icon: 'trending-up-outline',
          title: 'Heights and splits',
          line: 'Where it went up, and how fast each kilometre was.',
        },
        {
          icon: 'trophy-outline',
          title: 'Segments',
          line: 'A stretch that you like, against your earlier times and those of others.',
        },
        { icon: 'download-outline', title: 'Take it along', line: 'Save it as a GPX file.' },
      ],
    },
    {
      title: 'Your home stays yours',
      body: 'Mark your home as a privacy zone, and others see your routes without what lies in it. You decide for each recording whether others see it at all.',
      quote: 'Only you know where the run began.',
    },
  ],
  closing: {
    title: 'Around the block is enough',
    body: 'Open Cardio under Train, choose a run or a walk, and press start.',
    action: 'Continue',
  },
});
