import type { DemoScreen } from '../kit/DemoScreen';
import { ATHLETE_ACCENT } from './identity/athletes.table';
import { AthleteTypeDemo } from './identity/AthleteTypeDemo';
import { CommitmentPactDemo } from './identity/CommitmentPactDemo';
import { PACT_ACCENT } from './identity/pact';

const group = 'Identity and commitment';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a09-athlete-type',
    title: 'Athlete type',
    subtitle: 'Discover a training style that suits you',
    icon: 'sparkles-outline',
    accent: ATHLETE_ACCENT,
    group,
    component: AthleteTypeDemo,
  },
  {
    id: 'a09-commitment-pact',
    title: 'Commitment pact',
    subtitle: 'Put your personal goal into words',
    icon: 'create-outline',
    accent: PACT_ACCENT,
    group,
    component: CommitmentPactDemo,
  },
];
