/*
 * Lists the two screens about the body for the gallery, as plain records that pair the texts, icon
 * and accent of an entry with the page component behind it. Both share one group name.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { BodyScanPage } from './body/BodyScanPage';
import { RecoveryAndInjuriesPage } from './body/RecoveryAndInjuriesPage';

const group = 'Body and recovery';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a19-body-scan',
    title: 'The body scan',
    subtitle: 'Compare photos and estimated measurements',
    icon: 'scan-outline',
    accent: '#0EA5E9',
    group,
    kind: 'value',
    component: BodyScanPage,
  },
  {
    id: 'a19-recovery-and-injuries',
    title: 'Recovery and injuries',
    subtitle: 'Keep recovery and limitations in view',
    icon: 'bandage-outline',
    accent: '#14B8A6',
    group,
    kind: 'value',
    component: RecoveryAndInjuriesPage,
  },
];
