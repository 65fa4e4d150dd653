/*
 * Registers two value pages for the demo gallery, each with its card text, icon, accent and
 * component.
 */
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import type { DemoScreen } from '../kit/DemoScreen';
import { DayInTheLifePage } from './day/DayInTheLifePage';
import { OneAppSixPage } from './one-app/OneAppSixPage';

/**
 * Both entries take their group from here, so they can't drift apart in spelling. The accents are
 * looked up from the workspaces and follow a change of colour there.
 */
const group = 'What Corvanta is';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a11-one-app-six',
    title: 'Your fitness, together',
    subtitle: 'Training, food and progress in one place',
    icon: 'apps-outline',
    accent: getWorkspaceMeta('workout').accent,
    group,
    kind: 'value',
    component: OneAppSixPage,
  },
  {
    id: 'a11-day-in-the-life',
    title: 'A day with it',
    subtitle: 'Small ways to use Corvanta throughout your day',
    icon: 'partly-sunny-outline',
    accent: getWorkspaceMeta('activity').accent,
    group,
    kind: 'value',
    component: DayInTheLifePage,
  },
];
