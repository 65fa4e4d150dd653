import { createStoredSwitch } from '../stores/createStoredSwitch';

/** A switch for developers, off at first. */
export const createDebugFlag = (key: string) => createStoredSwitch(key, false);
