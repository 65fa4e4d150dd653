import type { DemoScreen } from '../kit/DemoScreen';
import { TOGETHER_ACCENT } from './honest-odds/study.table';
import { TeamOddsDemo } from './honest-odds/TeamOddsDemo';
import { VariantLineOnly } from './honest-odds/VariantLineOnly';
import { VariantOneNumber } from './honest-odds/VariantOneNumber';
import { VariantTwoPaths } from './honest-odds/VariantTwoPaths';

const group = 'Honest odds: the research on training together';
const accent = TOGETHER_ACCENT;

export const demos: readonly DemoScreen[] = [
  {
    id: 'a21-one-number',
    title: 'One number',
    subtitle: 'A single-stat invitation with supporting research',
    icon: 'people-outline',
    accent,
    group,
    component: VariantOneNumber,
  },
  {
    id: 'a21-two-paths',
    title: 'Two paths',
    subtitle: 'Choose how you want to train',
    icon: 'git-branch-outline',
    accent,
    group,
    component: VariantTwoPaths,
  },
  {
    id: 'a21-line-only',
    title: 'Line only',
    subtitle: 'A visual introduction to shared progress',
    icon: 'trending-up-outline',
    accent,
    group,
    component: VariantLineOnly,
  },
  {
    id: 'a21-team-odds',
    title: 'Training together',
    subtitle: 'A fuller introduction to training with others',
    icon: 'stats-chart-outline',
    accent,
    group,
    component: TeamOddsDemo,
  },
];
