import type { ValueSetTable } from './valueSet.ts';

export const bodyMapValues = {
  saveMuscleDiagramPersonalizationViewPathParamsViewEnum: ['front', 'back'],
  generateMuscleDiagramBodyImagesMutationRequestViewEnum: ['front', 'back'],
  requestBodyViewEnum: ['front', 'back'],
  dataRunningViewsEnum: ['front', 'back'],
  dataRunningViewsEnum2: ['front', 'back'],
  dataRunningViewsEnum3: ['front', 'back'],
} satisfies ValueSetTable;
