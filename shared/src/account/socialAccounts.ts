/** Somebody's account on another network. */
export interface SocialAccount {
  socialMediaPlatformCode: string;
  socialMediaAccountUsername?: string | null;
}

/** Where the networks keep people's pages. The first host is the one that links lead to. */
const SOCIAL_PROFILE_HOSTS: Readonly<Record<string, readonly string[]>> = {
  INSTAGRAM: ['instagram.com'],
  TIKTOK: ['tiktok.com'],
  YOUTUBE: ['youtube.com'],
  TWITCH: ['twitch.tv'],
  X: ['x.com', 'twitter.com'],
  TWITTER: ['x.com', 'twitter.com'],
  SNAPCHAT: ['snapchat.com'],
  FACEBOOK: ['facebook.com', 'fb.com'],
  THREADS: ['threads.net', 'threads.com'],
  LINKEDIN: ['linkedin.com'],
  GITHUB: ['github.com'],
  PINTEREST: ['pinterest.com'],
};

/** What stands before the name in an address. */
const PATHS: Readonly<Record<string, string>> = {
  TIKTOK: '@',
  YOUTUBE: '@',
  THREADS: '@',
  SNAPCHAT: 'add/',
  LINKEDIN: 'in/',
};

const NOT_NAMES = new Set(['add', 'in', 'c', 'user']);

const toHandle = (name: string) => name.trim().replace(/^@/, '').toLowerCase();

const hostsOf = ({ socialMediaPlatformCode }: SocialAccount) =>
  SOCIAL_PROFILE_HOSTS[socialMediaPlatformCode.toUpperCase()] ?? [];

/** The page of an account, or null for a network that isn't known. */
export function socialAccountUrl(account: SocialAccount): string | null {
  const name = account.socialMediaAccountUsername?.trim().replace(/^@/, '');
  const [host] = hostsOf(account);
  // Many paste the page's address.
  if (name && hostsOf(account).includes(readProfileLink(name)?.host ?? '')) {
    const { pathname, search } = new URL(name);
    return `https://${host}${pathname}${search}`;
  }
  const path = PATHS[account.socialMediaPlatformCode.toUpperCase()] ?? '';
  return name && host ? `https://${host}/${path}${encodeURIComponent(name)}` : null;
}

function readProfileLink(link: string): { host: string; handle: string } | null {
  try {
    const { hostname, pathname } = new URL(link);
    const [first = '', second = ''] = pathname.split('/').filter(Boolean);
    const handle = toHandle(decodeURIComponent(NOT_NAMES.has(first.toLowerCase()) ? second : first));
    return handle ? { host: hostname.toLowerCase().replace(/^(www|m|mobile)\./, ''), handle } : null;
  } catch {
    return null;
  }
}

/** Whether a link on a profile only repeats one of the person's accounts. */
export function isSocialProfileDuplicate(
  { url }: { url?: string | null },
  accounts: readonly SocialAccount[],
): boolean {
  const page = url ? readProfileLink(url) : null;
  return (
    page !== null &&
    accounts.some(
      (account) =>
        hostsOf(account).includes(page.host) &&
        toHandle(account.socialMediaAccountUsername ?? '') === page.handle,
    )
  );
}

export const withoutSocialProfileDuplicates = <Link extends { url?: string | null }>(
  links: readonly Link[],
  accounts: readonly SocialAccount[] | null | undefined,
): Link[] => links.filter((link) => !isSocialProfileDuplicate(link, accounts ?? []));
