import { todayIso } from '../utils/localDay.ts';
import type { GoalConfig } from './GoalConfig.ts';
import type { GoalInstance } from './GoalInstance.ts';

type NewConfig = Pick<GoalConfig, 'name' | 'measurementType' | 'defaultCadence'> & Partial<GoalConfig>;

/** A kind of goal of one's own. */
export const buildCustomConfig = (
  goalConfigId: string,
  creatorProfileId: string,
  input: NewConfig,
): GoalConfig => ({
  goalConfigId,
  creatorProfileId,
  name: input.name,
  description: input.description ?? null,
  category: input.category ?? null,
  measurementType: input.measurementType,
  defaultTarget: input.defaultTarget ?? null,
  defaultCadence: input.defaultCadence,
  unit: input.unit ?? null,
  iconKind: input.iconKind ?? 'IONICON',
  iconValue: input.iconValue ?? null,
  iconMediaAssetId: input.iconMediaAssetId ?? null,
  accentColor: input.accentColor ?? null,
  trackingSource: input.trackingSource ?? 'MANUAL',
  trackingConfig: input.trackingConfig ?? null,
  isPublic: input.isPublic ?? false,
  isPublished: input.isPublished ?? false,
  sourceGoalConfigId: input.sourceGoalConfigId ?? null,
  originalAuthorName: input.originalAuthorName ?? null,
});

/** A goal to track, made of its kind. */
export const buildInstanceFromConfig = (
  goalInstanceId: string,
  config: GoalConfig,
  ownerCreatorProfileId: string,
  overrides: Partial<GoalInstance> = {},
): GoalInstance => ({
  goalInstanceId,
  goalConfigId: config.goalConfigId,
  ownerCreatorProfileId,
  name: config.name,
  description: config.description ?? null,
  note: null,
  unit: config.unit ?? null,
  iconKind: config.iconKind ?? 'IONICON',
  iconValue: config.iconValue ?? null,
  iconMediaAssetId: config.iconMediaAssetId ?? null,
  accentColor: config.accentColor ?? null,
  theme: null,
  measurementType: config.measurementType,
  target: config.defaultTarget ?? null,
  cadence: config.defaultCadence,
  trackingSource: config.trackingSource ?? 'MANUAL',
  trackingConfig: config.trackingConfig ?? null,
  visibility: 'PRIVATE',
  allowJoin: false,
  startDate: todayIso(),
  endDate: null,
  memberCount: 1,
  ...overrides,
});
