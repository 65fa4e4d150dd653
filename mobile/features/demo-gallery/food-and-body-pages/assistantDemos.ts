import type { DemoScreen } from '../kit/DemoScreen';
import { AskAnythingPage } from './assistant/AskAnythingPage';
import { GeneratedForYouPage } from './assistant/GeneratedForYouPage';

const group = 'Claude in Corvanta';
const accent = '#06B6D4';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a18-ask-anything',
    title: 'Ask mid-session',
    subtitle: 'Everyday help with training, food and goals',
    icon: 'chatbubble-ellipses-outline',
    accent,
    group,
    kind: 'value',
    component: AskAnythingPage,
  },
  {
    id: 'a18-generated-for-you',
    title: 'Generated for you',
    subtitle: 'Turn an idea into a plan you can use',
    icon: 'sparkles-outline',
    accent,
    group,
    kind: 'value',
    component: GeneratedForYouPage,
  },
];
