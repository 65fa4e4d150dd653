/*
 * Puts together the page on records, weekly volume and muscle balance, and hands its texts and
 * drawings to createValuePage. ProgressHero and VolumeBars draw from one table of weeks, so the
 * line at the top and the bars further down tell the same story. TargetRows takes its sample week
 * from the same module, while RecordSamples brings its own.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { ProgressHero } from './ProgressHero';
import { RecordSamples } from './RecordSamples';
import { TargetRows } from './TargetRows';
import { VolumeBars } from './VolumeBars';

/**
 * Several sentences lean on the sample data and have to change with it. The ten weeks of the lead
 * are the ten entries of VOLUME_WEEKS, and the note on lower bars fits weeks 4 and 7, with 6100 kg
 * and 0. "What this week says" speaks of TARGET_ROWS, where the chest has 13 sets, the back 8 and
 * the hamstrings 4.
 */
export const ProgressYouCanSeePage = createValuePage({
  title: 'Progress you can see',
  lead: 'From one day to the next, nothing seems to happen. Over ten weeks, a lot has.',
  accent: '#0EA5E9',
  Hero: ProgressHero,
  sections: [
    {
      title: 'Records',
      body: 'Each exercise remembers the best that you have done with it. A new record is marked when your workout is finished, and stays on the exercise’s page with its curve.',
      Drawing: RecordSamples,
      note: 'Warm-up sets never count as records.',
    },
    {
      title: 'Volume',
      body: 'All the weight that you have moved: kilograms times repetitions, set by set. Press a week.',
      Drawing: VolumeBars,
      note: 'A bar that is lower is no failure. Light weeks are a part of it, and so are holidays.',
    },
    {
      title: 'Muscle balance',
      body: 'A muscle grows with enough sets a week, and gains little from many more. The app counts them for you: a set for the muscle that does the work, and half a one for each that helps.',
      Drawing: TargetRows,
      facts: [
        {
          icon: 'eye-outline',
          title: 'What this week says',
          line: 'The chest has enough. Back and hamstrings are behind, so rows and Romanian deadlifts would do more than another bench press.',
        },
      ],
    },
    {
      title: 'More of it',
      facts: [
        {
          icon: 'calendar-outline',
          title: 'Consistency',
          line: 'How many of the last weeks had training in them.',
        },
        {
          icon: 'time-outline',
          title: 'Your training clock',
          line: 'When your workouts begin, and how far the strangest was off.',
        },
        {
          icon: 'git-compare-outline',
          title: 'Push and pull, upper and lower',
          line: 'Whether one side gets more of your sets.',
        },
      ],
    },
  ],
  closing: {
    title: 'It begins with one workout',
    body: 'All of this adds up by itself, on your device, from what you log.',
    action: 'Continue',
  },
});
