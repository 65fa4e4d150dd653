/*
 * Lists two explanatory pages as entries for the demo gallery, with a shared group and accent.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { ProgramsExplainedPage } from './programs/ProgramsExplainedPage';
import { ViradExplainedPage } from './programs/ViradExplainedPage';

const group = 'Programs and the Virad';
/**
 * The pages name the same colour in their own files, so a new accent has to be set there as well.
 */
const accent = '#FFBF00';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a13-programs-explained',
    title: 'How programs work',
    subtitle: 'Follow a clear plan over several weeks',
    icon: 'calendar-outline',
    accent,
    group,
    kind: 'value',
    component: ProgramsExplainedPage,
  },
  {
    id: 'a13-virad-explained',
    title: 'How the Virad works',
    subtitle: 'Build a workout around your time and equipment',
    icon: 'flash-outline',
    accent,
    group,
    kind: 'value',
    component: ViradExplainedPage,
  },
];
