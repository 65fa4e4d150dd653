/*
 * Registers the page about the user's data in the demo gallery, under a group of its own name and
 * accent.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { YourDataPage } from './your-data/YourDataPage';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a20-your-data',
    title: 'Your data',
    subtitle: 'Manage permissions, sharing and your account',
    icon: 'shield-checkmark-outline',
    accent: '#14B8A6',
    group: 'Trust and the offer',
    kind: 'value',
    component: YourDataPage,
  },
];
