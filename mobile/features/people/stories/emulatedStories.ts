import { createDebugFlag } from '#/lib/flags/createDebugFlag';

/** Makes stories of any rows of the feed, to try the row of faces without real ones. */
export const emulatedStories = createDebugFlag('mobile-debug-emulate-stories');
