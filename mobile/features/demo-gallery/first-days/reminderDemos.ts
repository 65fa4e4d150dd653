/*
 * Lists the two reminder demos as data, each with the component to render. They share a group but
 * have separate accents, which repeat the ACCENT constants inside the screens and have to be
 * changed together with them.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { QuietWinbackDemo } from './reminders/QuietWinbackDemo';
import { ReminderPrimingDemo } from './reminders/ReminderPrimingDemo';

const group = 'Permission priming';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a04-reminder-priming',
    title: 'Reminder priming',
    subtitle: 'Choose when a reminder would help',
    icon: 'notifications-outline',
    accent: '#8B5CF6',
    group,
    component: ReminderPrimingDemo,
  },
  {
    id: 'a04-quiet-winback',
    title: 'Quiet win-back',
    subtitle: 'A quieter reminder option, on your terms',
    icon: 'moon-outline',
    accent: '#0F766E',
    group,
    component: QuietWinbackDemo,
  },
];
