import type { ProfileLinkSection } from '@corvanta/shared/src/people/profile/linkGroups';

/** What stands above a section. Links without a group would else seem to belong to the group before them. */
export const sectionHeading = (sections: readonly ProfileLinkSection[], place: number, more: string) =>
  sections[place]?.title ?? (sections[place - 1]?.title ? more : null);
