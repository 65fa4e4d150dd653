import { getInstallReferrer } from '#/platform/app-info/appInfo';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { buildSquadAppLink, parseSquadShareLink } from './squadLinks';

const READ_KEY = 'cv-install-referrer-invite-read';

/** The squad whose invitation led to the store, as a link that the app opens. */
export function squadLinkFromInstallReferrer(referrer: string | null | undefined): string | null {
  const read = (name: string) => new RegExp(`(?:^|[?&])${name}=([^&#]*)`).exec(referrer ?? '')?.[1];
  const code = read('cv_squad');
  if (!code) return null;
  const squad = parseSquadShareLink(`corvanta://squads/${read('cv_ref') || 'shared'}/${code}`);
  return squad && buildSquadAppLink(squad.shareCode, squad.username);
}

/** The links that came with the installation. They are returned once. After a failure the next start tries again. */
export async function readInstallReferrerLinks(): Promise<string[]> {
  try {
    if (await keyValueStore.get(READ_KEY)) return [];
    const link = squadLinkFromInstallReferrer(await getInstallReferrer());
    await keyValueStore.set(READ_KEY, '1');
    return link ? [link] : [];
  } catch {
    return [];
  }
}
