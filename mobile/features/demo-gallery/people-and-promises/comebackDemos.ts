import type { DemoScreen } from '../kit/DemoScreen';
import { COMEBACK_ACCENT, WELCOME_ACCENT } from './comeback/comeback.table';
import { ComebackOfferDemo } from './comeback/ComebackOfferDemo';
import { WelcomeBackDemo } from './comeback/WelcomeBackDemo';

const group = 'Getting back into it';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a10-welcome-back',
    title: 'Welcome back',
    subtitle: 'Ease into your next session',
    icon: 'refresh-outline',
    accent: WELCOME_ACCENT,
    group,
    component: WelcomeBackDemo,
  },
  {
    id: 'a10-comeback-offer',
    title: 'Comeback offer',
    subtitle: 'Make a manageable plan for returning',
    icon: 'flame-outline',
    accent: COMEBACK_ACCENT,
    group,
    component: ComebackOfferDemo,
  },
];
