import type { OrgNicheEnum } from '../api/valueSets/orgNicheEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { ADDRESS_TOO_SHORT, type AddressState, isLongEnough, takenReason } from './addressState.ts';
import { slugify } from './gymAddress.ts';
import { isHex } from './onAccentFor.ts';
import type { NewOrg } from './OrgDetail.ts';
import { cleanMonogram, parseFloorCapacity } from './orgFields.ts';

/** A new gym as somebody types it. */
export interface CreateOrgDraft {
  name: string;
  shortName: string;
  /** As typed. While it is blank, the name gives the address. */
  slug: string;
  niche: OrgNicheEnum;
  city: string;
  region: string;
  brandAccent: string;
  monogram: string;
  floorCapacity: string;
}

export const draftSlug = ({ slug, name }: Pick<CreateOrgDraft, 'slug' | 'name'>) =>
  slugify(slug.trim() || name);

export const UNREADABLE_COLOUR = phrase('The color is # and six digits or letters up to F, like #0F766E.');

export function createOrgRequest(draft: CreateOrgDraft, { timeZone }: { timeZone: string }): NewOrg {
  const shortName = draft.shortName.trim();
  const city = draft.city.trim();
  const region = draft.region.trim();
  const monogram = cleanMonogram(draft.monogram);
  return {
    name: draft.name.trim(),
    timeZone,
    ...(shortName && { shortName }),
    slug: draftSlug(draft),
    niche: draft.niche,
    ...(city && { city }),
    ...(region && { region }),
    ...(isHex(draft.brandAccent) && { brandAccent: draft.brandAccent.toLowerCase() }),
    ...(monogram && { monogram }),
  };
}

/** The first reason why the gym can't be created yet. */
export function createBlocker(draft: CreateOrgDraft, address: AddressState): Phrase | undefined {
  if (!draft.name.trim()) return phrase('Give your gym a name to create it.');
  const slug = draftSlug(draft);
  if (!isLongEnough(slug)) return ADDRESS_TOO_SHORT;
  return (
    takenReason(address, slug) ??
    parseFloorCapacity(draft.floorCapacity).error ??
    (draft.brandAccent && !isHex(draft.brandAccent) ? UNREADABLE_COLOUR : undefined)
  );
}
