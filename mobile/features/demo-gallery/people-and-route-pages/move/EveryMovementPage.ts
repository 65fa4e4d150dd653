import { createValuePage } from '../../page-kit/createValuePage';
import { Counters } from './Counters';
import { DriftHero } from './DriftHero';
import { Families } from './Families';
import { RecorderCards } from './RecorderCards';
import { SplitPanels } from './SplitPanels';

export const EveryMovementPage = createValuePage({
  title: 'Every kind of movement',
  lead: 'A walk with the dog is training, too. So are an hour of dancing and a morning in the kayak. All of it belongs into one history.',
  accent: '#FF6B4A',
  Hero: DriftHero,
  sections: [
    { title: 'Two ways to record', Drawing: SplitPanels },
    { title: 'More than you will ever do', Drawing: Counters },
    {
      title: 'The families',
      Drawing: Families,
      note: 'Lifting is logged as a workout, set by set. Some of the others, such as a sauna, come from a watch.',
    },
    { title: 'Three recorders', Drawing: RecorderCards },
    {
      title: 'One history',
      body: 'Runs, swims and workouts stand together, week by week. Your week shows how much you moved, whatever it was.',
      facts: [
        {
          icon: 'watch-outline',
          title: 'From your watch, too',
          line: 'What a connected watch or your phone’s health data has recorded joins in.',
        },
        {
          icon: 'cloud-offline-outline',
          title: 'Nothing gets lost',
          line: 'A recording is kept on your phone first, also when the app closes in the middle of it.',
        },
      ],
      quote: 'The best kind is the one that you do again.',
    },
  ],
  closing: {
    title: 'What are you up to?',
    body: 'Open Cardio under Train, choose an activity, and go.',
    action: 'Continue',
  },
});
