import type { ComponentType } from 'react';
import type { DemoScreen } from '../kit/DemoScreen';
import { CurrentDockDemo } from './current/CurrentDockDemo';
import { EmberDemo } from './ember/EmberDemo';
import { IslandDemo } from './island/IslandDemo';
import { LedgerDemo } from './ledger/LedgerDemo';
import { LyricDemo } from './lyric/LyricDemo';
import { StrungDockDemo } from './strung/StrungDockDemo';
import { TabBarVoiceDemo } from './tab-bar/TabBarVoiceDemo';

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
  {
    id: 'a27-strung-dock',
    title: 'Strung dock',
    subtitle: 'The dock redrawn around a live wave, with the number first in every receipt',
    icon: 'pulse-outline',
    component: StrungDockDemo,
  },
  {
    id: 'a22-island',
    title: 'Island',
    subtitle: 'The mic’s seat swells into a small dark island; nothing near the thumbs',
    icon: 'mic-circle-outline',
    component: IslandDemo,
  },
  {
    id: 'a23-ember',
    title: 'Ember',
    subtitle: 'The mic is the whole UI: a pilot-light glow and one quiet line beside it',
    icon: 'flame-outline',
    component: EmberDemo,
  },
  {
    id: 'a24-ledger',
    title: 'Ledger',
    subtitle: 'The session as a short running log, each entry with its own Undo',
    icon: 'list-outline',
    component: LedgerDemo,
  },
  {
    id: 'a25-lyric',
    title: 'Lyric',
    subtitle: 'Your words, large and calm, condensing into a receipt and then out of the way',
    icon: 'text-outline',
    component: LyricDemo,
  },
  {
    id: 'a26-tab-bar',
    title: 'Tab bar',
    subtitle: 'The tabs fold into the bar’s left cap and the bar carries the line',
    icon: 'albums-outline',
    component: TabBarVoiceDemo,
  },
];

/** Ways to show that the assistant listens. All of them play the same sessions. */
export const demos: readonly DemoScreen[] = ENTRIES.map((entry) => ({
  ...entry,
  accent: '#FFBF00',
  group: 'Voice listening',
  kind: 'voice',
}));
