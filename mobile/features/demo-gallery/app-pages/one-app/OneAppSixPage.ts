/*
 * Holds the text and settings of a page about the app's workspaces, and hands them to the page
 * factory once, when the module loads. The hero shows the workspaces as an arch, and the first
 * section shows them again as a pager. Both read the same table, so they agree in order and
 * number.
 */
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { createValuePage } from '../../page-kit/createValuePage';
import { OneAppHero } from './OneAppHero';
import { WorkspacePager } from './WorkspacePager';

/**
 * "Six places" is plain text, so it has to be changed by hand when the workspace table gets longer
 * or shorter. Sections differ in what they carry: a drawing, a list of facts, or words alone.
 */
export const OneAppSixPage = createValuePage({
  title: 'Your fitness, together',
  lead: 'One app for the workout, one for the food, one for the run, and none of them knows of the others. Here they are one.',
  accent: getWorkspaceMeta('workout').accent,
  Hero: OneAppHero,
  heroHeight: 240,
  sections: [
    {
      title: 'Six places',
      body: 'Each is an app of its own, with its own colour. Swipe through them.',
      Drawing: WorkspacePager,
    },
    {
      title: 'They know of each other',
      facts: [
        {
          icon: 'body-outline',
          title: 'What you trained',
          line: 'Muscles that worked hard yesterday are spared by the workout that is made for today.',
        },
        {
          icon: 'water-outline',
          title: 'What you drank',
          line: 'A glass of water that you log counts for your goal at once.',
        },
        {
          icon: 'footsteps-outline',
          title: 'What you walked',
          line: 'The same steps fill your goal, earn XP and show in your squad.',
        },
      ],
    },
    {
      title: 'Take what you need',
      body: 'You don’t have to use all of it. Under Settings you choose which places stand beside training; the others stay out of your way.',
      quote: 'If all you do is count sets, that is fine.',
    },
    {
      title: 'Without a signal, too',
      body: 'What you log is kept on your phone first. It reaches your other devices when there is a connection.',
    },
  ],
  closing: {
    title: 'Begin with one thing',
    body: 'A workout, a meal or a walk. The rest finds its way to it.',
    action: 'Continue',
  },
});
