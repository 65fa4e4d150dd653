import type { EarlyVisit } from './EarlyVisit';

/** Phones have the whole app at once, and nothing that greets before it. */
export const showPageGreeting = (_view: unknown) => {};
export const takeEarlyVisit = (): EarlyVisit => ({ isGreeted: false, choice: null });
