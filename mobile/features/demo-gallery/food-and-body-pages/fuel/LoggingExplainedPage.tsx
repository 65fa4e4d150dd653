/*
 * Describes the page that explains food logging as one object for createValuePage, which returns
 * the component. The order of the sections is the argument: first a tray to try, then a comparison
 * of presses, then how search behaves, then other ways in, and last a word on accuracy. Only the
 * tray reacts to presses and holds state; the diagram and the timeline draw fixed tables of their
 * own.
 */
import { createValuePage } from '../../page-kit/createValuePage';
import { FoodsHero } from './FoodsHero';
import { RaceDiagram } from './RaceDiagram';
import { SearchTimeline } from './SearchTimeline';
import { TrayTrial } from './TrayTrial';

/**
 * Only decoration for the hero. The tray takes its foods from trayFoods.table, so a change here
 * doesn't alter what can be logged below.
 */
const FOODS = ['Greek yogurt', 'Banana', 'Strawberry', 'Almonds', 'Boiled egg', 'Coffee'];

export const LoggingExplainedPage = createValuePage({
  title: 'Logging without the chore',
  lead: 'People stop writing down what they eat because it takes too long. So here it takes seconds.',
  accent: '#2FBF71',
  // The foods are bound here because the page gets a component to draw, not a finished element.
  Hero: () => <FoodsHero foods={FOODS} />,
  sections: [
    {
      title: 'Put a breakfast together',
      body: 'Foods gather in a tray, and go into your diary together. Add half a serving, and the calories follow.',
      Drawing: TrayTrial,
      note: 'This tray belongs to the page. Your diary stays as it is.',
    },
    {
      title: 'You eat the same things',
      body: 'Most people do. What you had lately is one press away, in the amount that you had.',
      Drawing: RaceDiagram,
    },
    { title: 'A search that listens', Drawing: SearchTimeline },
    {
      title: 'Or don’t search at all',
      facts: [
        {
          icon: 'barcode-outline',
          title: 'Scan the package',
          line: 'Where nobody knows a product yet, type in its label once, and you will find it from then on.',
        },
        {
          icon: 'chatbox-ellipses-outline',
          title: 'Describe it',
          line: 'Write “two eggs and toast”, and both are there, with amounts that you can change.',
        },
        {
          icon: 'mic-outline',
          title: 'Say it',
          line: 'With your hands in the dough, tell the microphone.',
        },
        {
          icon: 'flash-outline',
          title: 'Just the calories',
          line: 'A number is better than an empty day.',
        },
      ],
    },
    {
      title: 'Rough is good enough',
      body: 'Tables and packages are off by a little, and so is every spoon. What helps you is the week, not the gram.',
      note: 'If counting makes you think about food all day, leave it. The rest of the app works without it.',
    },
  ],
  closing: {
    title: 'Begin with one meal',
    body: 'Open Fuel, and add what you had last. Tomorrow it is there already.',
    action: 'Continue',
  },
});
