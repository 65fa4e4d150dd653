import { keyValueStore } from '#/platform/storage/keyValueStore';
import { createOptimOutcomeStore } from './createOptimOutcomeStore';

export const { readOptimPlanRecords, recordOptimPlanStarted, attachOptimOutcome, clearOptimPlanRecords } =
  createOptimOutcomeStore(keyValueStore);
