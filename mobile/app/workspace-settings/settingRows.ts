import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ComponentType } from 'react';
import { CoachSetupContent } from '#/features/coaching/practice/CoachSetup';
import { CloseFriendsRow, DropVisibilityRow, ImportDropsRow } from '#/features/drops/settingRows';
import { ImportDiaryRow } from '#/features/food/diary-import/ImportDiaryRow';
import { MealsPerDayRow } from '#/features/food/dietary-profile/MealsPerDayRow';
import { EatingWindowRow, NutritionGoalsRow } from '#/features/food/targets/targetSettingRows';
import { PrivacyZonesRow } from '#/features/activity/privacy-zones/PrivacyZonesRow';
import { HeartRateSettings } from '#/features/activity/heart-rate/HeartRateSettings';
import { GarminRow } from '#/features/health/garmin/GarminRow';
import { HealthAccessRow } from '#/features/health/access/HealthAccessRow';
import { HealthTrendsRow } from '#/features/health/wearable/HealthTrendsRow';
import { DietRow } from '#/features/onboarding/nutrition/DietRow';
import { MovingTourRow } from '#/features/tours/guided-tours/MovingTourRow';
import { WalkthroughsRow } from '#/features/tours/guided-tours/WalkthroughsRow';
import { WeightWheelRow } from '#/components/amount-keyboard/WeightWheelRow';
import { PeekSensitivityRow } from '#/features/training/partner-session/PeekSensitivityRow';
import { ShakeToolsRow } from '#/features/training/quick-tools/ShakeToolsRow';
import {
  ScreenOnRow,
  SmartTargetsRow,
  TimerStartRow,
} from '#/features/training/workout-screen/preferenceRows';
import { GutCheckRow } from '#/features/food/food-statistics/gut-check/GutCheckRow';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

/** What people set in each workspace, in this order. A feature adds its row: a `ListItem` or a switch. */
export const SETTING_ROWS: Record<WorkspaceKey, readonly ComponentType[]> = {
  workout: [
    SmartTargetsRow,
    TimerStartRow,
    ScreenOnRow,
    WeightWheelRow,
    PeekSensitivityRow,
    ShakeToolsRow,
    WalkthroughsRow,
    MovingTourRow,
  ],
  nutrition: [NutritionGoalsRow, MealsPerDayRow, EatingWindowRow, DietRow, ImportDiaryRow, GutCheckRow],
  goals: [],
  activity: [PrivacyZonesRow, HealthAccessRow, GarminRow, HealthTrendsRow],
  coaches: [],
  chat: [],
  poop: [DropVisibilityRow, CloseFriendsRow, ImportDropsRow],
  corvantawords: [],
  gyms: [],
};

/** What needs sections of its own stands above the rows. */
export const SETTING_PANELS: Partial<Record<WorkspaceKey, ComponentType>> = {
  activity: HeartRateSettings,
  coaches: CoachSetupContent,
};

/** What the settings of a workspace are about, where there is more to say. */
export const SETTING_DESCRIPTIONS: Partial<Record<WorkspaceKey, Phrase>> = {
  coaches: phrase('Your clients, squads, library and setup.'),
};
