import { SecretDebugKeypadSheet } from '#/features/debug/access/SecretDebugKeypadSheet';
import { ZivCallLabScreen } from '#/features/debug/call-lab/ZivCallLabScreen';
import { InboxHeaderLabScreen } from '#/features/debug/designs/InboxHeaderLabScreen';
import { NativeCompareLabScreen } from '#/features/debug/designs/NativeCompareLabScreen';
import { WorkoutPosterCardLabScreen } from '#/features/debug/designs/WorkoutPosterCardLabScreen';
import { ExerciseSyncDebugScreen } from '#/features/debug/device/ExerciseSyncDebugScreen';
import { ActivityIconShowcaseScreen } from '#/features/debug/falling/ActivityIconShowcaseScreen';
import { IntroPhysicsPlaygroundScreen } from '#/features/debug/falling/IntroPhysicsPlaygroundScreen';
import { OnboardingShowcaseScreen } from '#/features/debug/falling/OnboardingShowcaseScreen';
import { UserLabSheet } from '#/features/debug/people/UserLabSheet';
import { FpsOverlay } from '#/features/debug/timing/FpsOverlay';
import { InteractionLabScreen } from '#/features/debug/timing/InteractionLabScreen';
import {
  NativeCompareHeaderNative,
  NativeCompareHeaderOurs,
} from '#/features/debug/designs/NativeCompareHeaderScreens';
import { DebugMenuScreen } from '#/features/debug/menu/DebugMenuScreen';
import { DemoGalleryScreen } from '#/features/demo-gallery/registry/DemoGalleryScreen';
import { DemoScreenHost } from '#/features/demo-gallery/registry/DemoScreenHost';

/**
 * All that stands behind the hidden menu's code. It is one script, which browsers fetch when somebody opens a part of
 * it, and keep no copy of for times without a network.
 */
export const hiddenParts = {
  SecretDebugKeypadSheet,
  UserLabSheet,
  FpsOverlay,
  screens: {
    DebugMenu: DebugMenuScreen,
    ExerciseSyncDebug: ExerciseSyncDebugScreen,
    InboxHeaderLab: InboxHeaderLabScreen,
    ZivCallLab: ZivCallLabScreen,
    InteractionLab: InteractionLabScreen,
    NativeCompareLab: NativeCompareLabScreen,
    NativeCompareHeaderNative,
    NativeCompareHeaderOurs,
    WorkoutPosterCardLab: WorkoutPosterCardLabScreen,
    OnboardingShowcase: OnboardingShowcaseScreen,
    IntroPhysicsPlayground: IntroPhysicsPlaygroundScreen,
    ActivityIconShowcase: ActivityIconShowcaseScreen,
    DemoGallery: DemoGalleryScreen,
    DemoScreen: DemoScreenHost,
  },
};
