const NAME = /^[a-z0-9._-]{1,40}$/i;

const INVITED_YOU_TAGLINE = 'Who invited you?';

/** What links know of an outside service for invitation pages. Its host comes from the build's settings. */
export function createInvitePages(host: string) {
  const start = new RegExp(`^(https?://)?(www\\.)?${host.replace(/[.]/g, '\\.')}(/|$)`, 'i');

  const isInvitedYouUrl = (address: string | null | undefined): boolean =>
    host !== '' && start.test(address?.trim() ?? '');

  /** The name in what somebody typed, which may be a whole address. */
  const normalizeInvitedYouUsername = (text: string): string => {
    const trimmed = text.trim();
    const rest = host ? trimmed.replace(start, '') : trimmed;
    return (rest.split(/[/?#]/)[0] ?? '').replace(/^@+/, '').trim();
  };

  return {
    isInvitedYouUrl,
    normalizeInvitedYouUsername,
    isValidInvitedYouUsername: (name: string) => NAME.test(name),
    invitedYouUrl: (text: string) =>
      `https://${host}/${encodeURIComponent(normalizeInvitedYouUsername(text))}`,
    invitedYouUsername(address: string | null | undefined): string | null {
      if (!address || !isInvitedYouUrl(address)) return null;
      const name = normalizeInvitedYouUsername(address);
      try {
        return decodeURIComponent(name) || null;
      } catch {
        return name || null;
      }
    },
    invitedYouSubtitle: (text: string) => `@${normalizeInvitedYouUsername(text)} · ${INVITED_YOU_TAGLINE}`,
  };
}
