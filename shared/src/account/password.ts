import { phrase } from '../localization/phrase.ts';

const SHORTEST_PASSWORD = 8;
const LONGEST_PASSWORD = 200;

/** Only the length matters, because rules about characters make people write their password down. */
export const isAcceptablePassword = (password: string) =>
  password.length >= SHORTEST_PASSWORD && password.length <= LONGEST_PASSWORD;

export const PASSWORD_RULE = phrase('Use at least {count} characters.', { count: SHORTEST_PASSWORD });
