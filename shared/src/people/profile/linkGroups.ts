import type { CreatorProfileLink } from './CreatorProfileLink.ts';

export const PROFILE_LINK_GROUP_TITLE_MAX_LENGTH = 80;

export interface ProfileLinkSection {
  title: string | null;
  links: CreatorProfileLink[];
  /** Where its first link stands in the whole list. */
  startIndex: number;
}

export const normalizeLinkGroupTitle = (title: string | null | undefined): string | null =>
  title?.trim() || null;

/** Links of an invitation service stand alone, whatever group they name. */
type StandsAlone = (url: string) => boolean;

export function createLinkGroups(standsAlone: StandsAlone) {
  const groupOf = ({ url, groupTitle }: CreatorProfileLink) =>
    standsAlone(url) ? null : normalizeLinkGroupTitle(groupTitle);

  const sectionProfileLinks = (links: readonly CreatorProfileLink[]): ProfileLinkSection[] => {
    const sections: ProfileLinkSection[] = [];
    for (const [index, link] of links.entries()) {
      const title = groupOf(link);
      const last = sections.at(-1);
      if (last && title !== null && last.title === title) last.links.push(link);
      else sections.push({ title, links: [link], startIndex: index });
    }
    return sections;
  };

  return {
    sectionProfileLinks,
    profileLinkGroupTitles: (links: readonly CreatorProfileLink[]) => [
      ...new Set(sectionProfileLinks(links).flatMap(({ title }) => title ?? [])),
    ],

    /** A link that is new in its group goes behind the others there. Any other keeps its place, or comes last. */
    placeProfileLink: <Link extends CreatorProfileLink>(
      links: readonly Link[],
      placed: Link,
      editedIndex: number | null = null,
    ): Link[] => {
      const title = groupOf(placed);
      const edited = editedIndex === null ? undefined : links[editedIndex];
      if (title !== null && title !== normalizeLinkGroupTitle(edited?.groupTitle)) {
        const others = links.filter((_link, index) => index !== editedIndex);
        const last = others.findLastIndex((link) => normalizeLinkGroupTitle(link.groupTitle) === title);
        if (last !== -1) return others.toSpliced(last + 1, 0, placed);
      }
      return edited && editedIndex !== null ? links.with(editedIndex, placed) : [...links, placed];
    },
  };
}
