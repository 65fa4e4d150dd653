/*
 * Lists the workspaces with the words that introduce them. The hero and the pager both walk this
 * list, so its order is that of the tiles, the cards and the dots, and its length decides how
 * large the hero's tiles can be.
 */
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

export const WORKSPACES: readonly {
  /**
   * Serves as the React key as well, so a workspace may stand here only once.
   */
  key: WorkspaceKey;
  /**
   * Heads the card, and is the label that a screen reader gets for the dot.
   */
  title: string;
  body: string;
  /**
   * Each line is its own React key, so no two may be alike within a workspace.
   */
  samples: readonly string[];
}[] = [
  {
    key: 'workout',
    title: 'Train',
    body: 'Workouts, set by set, with the weights that you are ready for.',
    samples: ['A workout made for today', 'Programs over several weeks', 'Records and curves'],
  },
  {
    key: 'nutrition',
    title: 'Fuel',
    body: 'What you eat, with little typing.',
    samples: ['A diary by meals', 'Recipes and meal plans', 'A shopping list'],
  },
  {
    key: 'goals',
    title: 'Goals',
    body: 'What you want to do each day or week, ticked off on one page.',
    samples: ['Water, steps, or your own', 'Goals kept with friends', 'Streaks that bear a rest'],
  },
  {
    key: 'activity',
    title: 'Move',
    body: 'Runs, rides, hikes, swims and some sixty other things.',
    samples: ['Your way on the map', 'Routes to follow', 'Running plans'],
  },
  {
    key: 'coaches',
    title: 'Coach',
    body: 'For those who train others, and for those who are trained.',
    samples: ['Plans written for you', 'Notes on how it went', 'You decide when it ends'],
  },
  {
    key: 'chat',
    title: 'Ziv',
    body: 'Messages with your friends, and with Ziv, who answers from what you log.',
    samples: ['“What should I train?”', '“Two eggs for breakfast”', 'Groups and squads'],
  },
];
