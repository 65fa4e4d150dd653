import type { DemoScreen } from '../kit/DemoScreen';
import { ChainGuardDemo } from './routine/ChainGuardDemo';
import { StreakSeedDemo } from './routine/StreakSeedDemo';

const group = 'Building a routine';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a03-streak-seed',
    title: 'Streak seed',
    subtitle: 'Start a routine with one achievable day',
    icon: 'flame-outline',
    accent: '#F97316',
    group,
    component: StreakSeedDemo,
  },
  {
    id: 'a03-chain-guard',
    title: 'Chain guard',
    subtitle: 'Keep momentum with room for rest',
    icon: 'shield-checkmark-outline',
    accent: '#EF4444',
    group,
    component: ChainGuardDemo,
  },
];
