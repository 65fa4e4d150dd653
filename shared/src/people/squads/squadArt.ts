/*
 * Supplies a squad's pictures: its stored images with the gym's photos as fallback, and a drawn
 * icon and banner colours derived from a seed. Equal seeds give equal drawings, so the look stays
 * stable without being stored.
 */
import { getMediaAssetImageUrl } from '../../media/mediaAssetImage.ts';
import type { CreatorSquad } from './CreatorSquad.ts';

/**
 * Adding, removing or reordering pairs changes the colours of existing squads, since the hash
 * picks by position.
 */
const BANNERS = [
  ['#172554', '#312E81'],
  ['#14532D', '#0F766E'],
  ['#7F1D1D', '#7C2D12'],
  ['#4A044E', '#581C87'],
  ['#0F172A', '#1F2937'],
  ['#78350F', '#9A3412'],
] as const;
const ICON_GROUNDS = '0a0a0a,111827,1e1b4b,14532d,1c1917';

interface Seeded {
  squadId?: string | null | undefined;
  squadName?: string | null | undefined;
}

/** What a squad's drawn pictures are made of, so that they are always the same. */
export const getSquadVisualSeed = ({ squadId, squadName }: Seeded) => squadId ?? squadName ?? 'squad';

/** Where the service that draws icons has a squad's. */
export const toSquadIconAddress = (service: string, seed: string) =>
  `${service}/9.x/shapes/png?seed=${encodeURIComponent(seed)}&backgroundColor=${ICON_GROUNDS}`;

export function getSquadBannerColors(seed: string): readonly [string, string] {
  let hash = 0;
  // The remainder keeps the hash below 2 ** 32, so multiplying by 31 stays exact. For 'a' the hash
  // is 97, and 97 % 6 = 1 picks the second pair.
  for (let index = 0; index < seed.length; index += 1) hash = (hash * 31 + seed.charCodeAt(index)) % 2 ** 32;
  return BANNERS[hash % BANNERS.length] ?? BANNERS[0];
}

const iconOf = ({ icon, gymLocation }: CreatorSquad) => icon ?? gymLocation?.profilePhoto ?? null;
const bannerOf = ({ banner, gymLocation }: CreatorSquad) => banner ?? gymLocation?.bannerPhoto ?? null;

export const getSquadIconUri = (squad: CreatorSquad, width = 320) =>
  getMediaAssetImageUrl(iconOf(squad), width);
export const getSquadBannerUri = (squad: CreatorSquad, width = 1280) =>
  getMediaAssetImageUrl(bannerOf(squad), width);

export const getSquadThumbs = (squad: CreatorSquad) => ({
  iconThumb: iconOf(squad)?.thumbHash ?? null,
  bannerThumb: bannerOf(squad)?.thumbHash ?? null,
});
