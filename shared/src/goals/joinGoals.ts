import { joinRecords } from '../utils/joinChanges.ts';
import type { GoalInstance } from './GoalInstance.ts';

/** Joins two changes of one goal, where what makes sense only together comes from one of them. */
export const joinGoals = joinRecords<GoalInstance>(
  ['measurementType', 'unit', 'target', 'cadence', 'trackingSource', 'trackingConfig', 'theme'],
  ['iconKind', 'iconValue', 'iconMediaAssetId'],
  ['startDate', 'endDate'],
);
