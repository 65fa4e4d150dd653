import { createDebugFlag } from '#/lib/flags/createDebugFlag';

/** Shows the app as it is for somebody without squads. */
export const emulatedNoSquads = createDebugFlag('mobile-debug-emulate-no-squads');
