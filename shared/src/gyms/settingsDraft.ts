import type { OrgNicheEnum } from '../api/valueSets/orgNicheEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { isRecord } from '../utils/isRecord.ts';
import { ADDRESS_TOO_SHORT, type AddressState, isLongEnough, takenReason } from './addressState.ts';
import { UNREADABLE_COLOUR } from './createOrgDraft.ts';
import { slugify } from './gymAddress.ts';
import { isHex, onAccentFor } from './onAccentFor.ts';
import type { OrgDetail } from './OrgDetail.ts';
import { cleanMonogram, parseFloorCapacity } from './orgFields.ts';

/** Whatever a gym may leave empty. */
export const OPTIONAL_TEXTS = [
  'city',
  'region',
  'tagline',
  'addressLine',
  'postalCode',
  'contactEmail',
  'phone',
  'websiteUrl',
] as const;
type OptionalText = (typeof OPTIONAL_TEXTS)[number];

/** A gym's settings as somebody edits them. */
export interface SettingsDraft extends Record<OptionalText, string> {
  name: string;
  shortName: string;
  slug: string;
  niche: OrgNicheEnum;
  brandAccent: string;
  monogram: string;
  timeZone: string;
  floorCapacity: string;
  /** An address or a picture as text. Empty for none. */
  logo: string;
  demoMode: boolean;
}

type Brand = Record<string, unknown>;

/** Only what has changed. */
export interface SettingsPatch extends Partial<Record<OptionalText, string>> {
  name?: string;
  shortName?: string;
  slug?: string;
  niche?: OrgNicheEnum;
  monogram?: string;
  brandAccent?: string;
  timeZone?: string;
  brand?: Brand;
  clearBrand?: true;
  /** 0 for none. */
  floorCapacity?: number;
  demoMode?: boolean;
}

const isShown = (logo: unknown): logo is string =>
  typeof logo === 'string' && /^(https:\/\/|data:image\/)/.test(logo);

export const currentLogo = ({ brand, markUrl }: Pick<OrgDetail, 'brand' | 'markUrl'>): string =>
  [brand?.mark, brand?.logo].find(isShown) ?? markUrl ?? '';

export function settingsDraftFrom(org: OrgDetail): SettingsDraft {
  const { name, shortName, slug, niche, brandAccent, monogram, timeZone } = org;
  const texts = Object.fromEntries(OPTIONAL_TEXTS.map((key) => [key, org[key] ?? ''])) as Record<
    OptionalText,
    string
  >;
  return {
    name,
    shortName,
    slug,
    niche,
    brandAccent,
    monogram,
    timeZone,
    ...texts,
    floorCapacity: org.floorCapacity ? String(org.floorCapacity) : '',
    logo: currentLogo(org),
    demoMode: org.demoMode ?? false,
  };
}

/** Compare with the record that the draft was made of: a newer one would take back what others have changed. */
export function settingsPatch(org: OrgDetail, draft: SettingsDraft): SettingsPatch {
  const name = draft.name.trim();
  const shortName = draft.shortName.trim();
  const slug = slugify(draft.slug);
  const monogram = cleanMonogram(draft.monogram);
  const accent = draft.brandAccent.toLowerCase();
  const capacity = parseFloorCapacity(draft.floorCapacity);
  const texts = OPTIONAL_TEXTS.map((key) => [key, draft[key].trim()] as const);
  return {
    ...(name && name !== org.name && { name }),
    ...(shortName !== org.shortName && { shortName }),
    ...(isLongEnough(slug) && slug !== org.slug && { slug }),
    ...(draft.niche !== org.niche && { niche: draft.niche }),
    ...(monogram !== org.monogram && { monogram }),
    ...(hasNewAccent(org, draft) && { brandAccent: accent }),
    ...Object.fromEntries(texts.filter(([key, text]) => text !== (org[key] ?? ''))),
    ...(draft.timeZone && draft.timeZone !== org.timeZone && { timeZone: draft.timeZone }),
    ...brandChange(org, draft),
    ...(!capacity.error &&
      (capacity.value ?? 0) !== (org.floorCapacity ?? 0) && { floorCapacity: capacity.value ?? 0 }),
    ...(draft.demoMode !== (org.demoMode ?? false) && { demoMode: draft.demoMode }),
  };
}

const hasNewAccent = (org: OrgDetail, { brandAccent }: SettingsDraft) =>
  isHex(brandAccent) && brandAccent.toLowerCase() !== org.brandAccent.toLowerCase();

/** The gym's brand with a new colour or logo in it. All else that it holds stays. */
export function brandChange(
  org: OrgDetail,
  draft: SettingsDraft,
): { brand: Brand } | { clearBrand: true } | undefined {
  const hasNewLogo = draft.logo !== currentLogo(org);
  const kit = isRecord(org.brand?.kit) ? org.brand.kit : undefined;
  const newKit = hasNewAccent(org, draft) && kit && withAccent(kit, draft.brandAccent.toLowerCase());
  if (!hasNewLogo && !newKit) return undefined;

  const { logo: _logo, mark: _mark, ...withoutLogo } = org.brand ?? {};
  const brand: Brand = {
    ...(hasNewLogo ? withoutLogo : org.brand),
    ...(hasNewLogo && draft.logo && { logo: draft.logo, mark: draft.logo }),
    ...(newKit && { kit: newKit }),
  };
  return Object.keys(brand).length > 0 ? { brand } : { clearBrand: true };
}

function withAccent({ accentLight: _accentLight, ...kit }: Record<string, unknown>, accent: string) {
  return { ...kit, accent, ...(kit.onAccent !== undefined && { onAccent: onAccentFor(accent) }) };
}

/** The first reason why the settings can't be saved. `current` is the address that the gym has. */
export function settingsBlocker(
  draft: SettingsDraft,
  address: AddressState,
  current: string,
): Phrase | undefined {
  if (!draft.name.trim()) return phrase('Your gym needs a name.');
  const slug = slugify(draft.slug);
  if (!isLongEnough(slug)) return ADDRESS_TOO_SHORT;
  return (
    (slug === current ? undefined : takenReason(address, slug)) ??
    parseFloorCapacity(draft.floorCapacity).error ??
    (isHex(draft.brandAccent) ? undefined : UNREADABLE_COLOUR)
  );
}
