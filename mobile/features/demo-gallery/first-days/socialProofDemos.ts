import type { DemoScreen } from '../kit/DemoScreen';
import { PROOF_ACCENT, RESULTS_ACCENT } from './proof/proof.table';
import { ProofWallDemo } from './proof/ProofWallDemo';
import { ResultsCarouselDemo } from './proof/ResultsCarouselDemo';

const group = 'Social proof and trust';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a02-proof-wall',
    title: 'Proof wall',
    subtitle: 'An illustrative community activity preview',
    icon: 'people-outline',
    accent: PROOF_ACCENT,
    group,
    component: ProofWallDemo,
  },
  {
    id: 'a02-results-carousel',
    title: 'Results carousel',
    subtitle: 'Goal-based examples of member progress',
    icon: 'trending-up-outline',
    accent: RESULTS_ACCENT,
    group,
    component: ResultsCarouselDemo,
  },
];
