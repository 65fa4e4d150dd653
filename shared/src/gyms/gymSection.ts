const PREFIX = 'gym:';

/** The tab of Today on which a member finds a gym. */
export const gymSectionKey = (orgId: string) => PREFIX + orgId;

/** Whose section a tab is. Undefined for all other tabs. */
export const gymOrgIdOf = (tab: string): string | undefined =>
  tab.startsWith(PREFIX) ? tab.slice(PREFIX.length) : undefined;
