import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { mergeChanges } from '@corvanta/shared/src/utils/mergeFields';
import { toOpenableAddress } from '@corvanta/shared/src/utils/toOpenableAddress';
import { withScheme } from '@corvanta/shared/src/utils/withScheme';

/** Whether a press on the link will lead somewhere. */
export function leadsSomewhere(typed: string): boolean {
  const address = withScheme(typed.trim());
  if (!toOpenableAddress(address) || !URL.canParse(address)) return false;
  return !/^https?:/i.test(address) || /^[^\s.]+(\.[^\s.]+)+$/.test(new URL(address).hostname);
}

/** What somebody has made of the links that they opened, over those that are stored by now, as the server takes them. */
export function joinLinks(
  opened: readonly CreatorProfileLink[],
  stored: readonly CreatorProfileLink[],
  now: readonly CreatorProfileLink[],
) {
  const toItems = (links: readonly CreatorProfileLink[]) =>
    links.map((link) => ({ id: link.creatorProfileLinkId, ...buildLinkPayload(link, 0) }));
  return mergeChanges(toItems(opened), toItems(stored), toItems(now)).map(
    ({ id: _id, ...link }, displayOrder) => ({
      ...link,
      displayOrder,
    }),
  );
}

/** A link as the server takes it, at its place in the list. */
export function buildLinkPayload(link: CreatorProfileLink, displayOrder: number) {
  const { linkType, thumbnail, accentColor } = link;
  return {
    creatorProfileLinkId: link.creatorProfileLinkId,
    title: link.title.trim(),
    subtitle: link.subtitle?.trim() || undefined,
    url: withScheme(link.url.trim()),
    groupTitle: link.groupTitle?.trim() ?? '',
    linkType,
    content: linkType === 'content' ? link.content : undefined,
    iconName: link.iconName,
    accentColor: accentColor || undefined,
    promoCode: link.promoCode?.trim() || undefined,
    thumbnail: thumbnail?.mediaAssetId ? { mediaAssetId: thumbnail.mediaAssetId } : undefined,
    removeThumbnail: link.removeThumbnail,
    openMode: link.openMode ?? 'inApp',
    layout: link.layout ?? 'standard',
    displayOrder,
    isActive: link.isActive !== false,
  };
}
