import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const errors = createListeners<[error: unknown, isFatal: boolean]>();

export const onUncaughtError = errors.add;

/** For tests: an error that nobody caught. */
export const throwUncaught = (error: unknown, isFatal: boolean) => void errors.tell(error, isFatal);
