export const USERNAME_MIN_LENGTH = 3;
export const USERNAME_MAX_LENGTH = 30;

/** A letter is asked for, so that no user name can be taken for a phone number. */
export const USERNAME_REGEX = /^(?=.*[a-z])[a-z0-9._]+$/i;

/** Whether a text meets every rule of a handle. */
export const validateUsername = (name: string) => ({
  allMet:
    name.length >= USERNAME_MIN_LENGTH && name.length <= USERNAME_MAX_LENGTH && USERNAME_REGEX.test(name),
});

/** Typed text without what a user name may not hold. */
export const sanitizeUsername = (text: string) =>
  text.replace(/[^a-z0-9._]/gi, '').slice(0, USERNAME_MAX_LENGTH);
