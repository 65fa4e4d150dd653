import { DebugMenuScreen } from '#/features/debug/menu/DebugMenuScreen';
import { DemoGalleryScreen } from '#/features/demo-gallery/registry/DemoGalleryScreen';
import { DemoScreenHost } from '#/features/demo-gallery/registry/DemoScreenHost';

/**
 * All that stands behind the hidden menu's code. It is one script, which browsers fetch when somebody opens a part of
 * it, and keep no copy of for times without a network.
 */
export const hiddenParts = {
  screens: {
    DebugMenu: DebugMenuScreen,
    DemoGallery: DemoGalleryScreen,
    DemoScreen: DemoScreenHost,
  },
};
