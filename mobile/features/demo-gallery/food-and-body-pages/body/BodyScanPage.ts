import { createValuePage } from '../../page-kit/createValuePage';
import { ScanComparison } from './ScanComparison';
import { ScanHero } from './ScanHero';

export const BodyScanPage = createValuePage({
  title: 'The body scan',
  lead: 'Scales weigh everything at once: muscle, water and lunch. Photos from the same four sides show what has changed.',
  accent: '#0EA5E9',
  Hero: ScanHero,
  sections: [
    {
      title: 'Then and now',
      body: 'Each part of your body gets a score from 0 to 100, and you see what became of it since the last time.',
      Drawing: ScanComparison,
      note: 'An example. One point more or less means nothing: light, clothes and posture do as much.',
    },
    {
      title: 'Five minutes, every few weeks',
      facts: [
        {
          icon: 'phone-portrait-outline',
          title: 'Lean your phone against something',
          line: 'At the height of your hips, two metres away, with a plain wall behind you.',
        },
        {
          icon: 'timer-outline',
          title: 'Turn, and stand still',
          line: 'Front, back, left and right. A timer gives you time to take your place.',
        },
        {
          icon: 'shirt-outline',
          title: 'Sports clothes are fine',
          line: 'Tight ones show more. Your face need not be on the photos.',
        },
      ],
    },
    {
      title: 'What it is, and what it isn’t',
      facts: [
        {
          icon: 'eye-outline',
          title: 'An estimate',
          line: 'A server looks at the photos and guesses. It measures nothing, and no doctor looks at them. Where none can judge them, the app says so and shows no score.',
        },
        {
          icon: 'lock-closed-outline',
          title: 'Yours alone',
          line: 'The photos are kept on the server, and only you see them.',
        },
      ],
      quote: 'No score says what you are worth.',
    },
    {
      title: 'Leave it, if it does you no good',
      body: 'Some people are happier without photos and numbers of their body. Your training counts the same.',
    },
  ],
  closing: {
    title: 'Take the first one today',
    body: 'It shows nothing yet. In three months you will be glad to have it.',
    action: 'Continue',
  },
});
