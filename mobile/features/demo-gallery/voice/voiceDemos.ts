import type { ComponentType } from 'react';
import type { DemoScreen } from '../kit/DemoScreen';
import { CurrentDockDemo } from './current/CurrentDockDemo';

type Entry = Pick<DemoScreen, 'id' | 'title' | 'subtitle' | 'icon'> & {
  component: ComponentType<{ onClose: () => void }>;
};

const ENTRIES: Entry[] = [
  {
    id: 'v00-current-dock',
    title: 'Current dock',
    subtitle: 'What ships today: the barbell capsule above the tab bar',
    icon: 'mic-outline',
    component: CurrentDockDemo,
  },
];

/** Ways to show that the assistant listens. All of them play the same sessions. */
export const demos: readonly DemoScreen[] = ENTRIES.map((entry) => ({
  ...entry,
  accent: '#FFBF00',
  group: 'Voice listening',
  kind: 'voice',
}));
