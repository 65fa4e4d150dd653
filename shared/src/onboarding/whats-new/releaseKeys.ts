const VERSION = /^(\d+)\.(\d+)/;

const partsOf = (release: string) => release.split('.').map(Number);

/** The release that a version belongs to: "3.14.2" is of "3.14". */
export function releaseKeyFor(version: string | null | undefined): string | null {
  const [, major, minor] = VERSION.exec(version ?? '') ?? [];
  return major && minor ? `${Number(major)}.${Number(minor)}` : null;
}

/** Negative when the first one is older. */
export function compareReleaseKeys(one: string, other: string): number {
  const [major = 0, minor = 0] = partsOf(one);
  const [otherMajor = 0, otherMinor = 0] = partsOf(other);
  return major - otherMajor || minor - otherMinor;
}

export function nextReleaseKey(release: string): string {
  const [major = 0, minor = 0] = partsOf(release);
  return `${major}.${minor + 1}`;
}
