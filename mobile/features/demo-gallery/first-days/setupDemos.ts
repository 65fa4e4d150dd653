import type { DemoScreen } from '../kit/DemoScreen';
import { CompletionMeterDemo } from './setup/CompletionMeterDemo';
import { ProfileStrengthDemo } from './setup/ProfileStrengthDemo';
import { METER_ACCENT, STRENGTH_ACCENT } from './setup/setupAccents';

const group = 'Your setup';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a05-completion-meter',
    title: 'Completion meter',
    subtitle: 'See what is ready and what comes next',
    icon: 'speedometer-outline',
    accent: METER_ACCENT,
    group,
    component: CompletionMeterDemo,
  },
  {
    id: 'a05-profile-strength',
    title: 'Profile strength',
    subtitle: 'Build a profile at your own pace',
    icon: 'shield-checkmark-outline',
    accent: STRENGTH_ACCENT,
    group,
    component: ProfileStrengthDemo,
  },
];
