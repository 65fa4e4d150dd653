/** Only web addresses are opened or played, because the text comes from somebody else. */
export const toWebAddress = (address: unknown) =>
  typeof address === 'string' && /^https?:\/\//i.test(address.trim()) ? address.trim() : null;
