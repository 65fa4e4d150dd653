import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import {
  getSquadBannerColors,
  getSquadBannerUri,
  getSquadIconUri,
  getSquadThumbs,
  getSquadVisualSeed,
} from '@corvanta/shared/src/people/squads/squadArt';
import { useMemo } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getSquadDicebearIconUrl } from '../data/squadIcons';

/** How a squad looks wherever it is shown. */
export interface SquadVisuals {
  name: string;
  isGym: boolean;
  iconUri: string;
  iconThumb: string | null;
  bannerUri: string | null;
  bannerThumb: string | null;
  bannerColors: readonly [string, string];
  /** An organisation's sign, where it has no picture. */
  mark?: { monogram: string; accent: string; onAccent: string; markUrl: string | null };
}

export function squadVisuals(squad: CreatorSquad, fallbackName: string): SquadVisuals {
  const { creatorSquadId: squadId, name: squadName, org } = squad;
  const seed = getSquadVisualSeed({ squadId, squadName });
  const iconUri = getSquadIconUri(squad, 240);
  const bannerUri = getSquadBannerUri(squad, 720);
  const accent = org?.brandAccent;
  return {
    name: squadName || fallbackName,
    isGym: Boolean(squad.gymLocationId || squad.orgId),
    iconUri: iconUri ?? getSquadDicebearIconUrl(seed),
    bannerUri,
    ...getSquadThumbs(squad),
    bannerColors:
      accent && !bannerUri ? [accent, mixHex(accent, '#000000', 0.35)] : getSquadBannerColors(seed),
    ...(accent &&
      !iconUri && {
        mark: {
          monogram: org.monogram ?? '',
          accent,
          onAccent: org.brandOnAccent ?? '#ffffff',
          markUrl: org.markUrl ?? null,
        },
      }),
  };
}

export function useSquadVisuals(squad: CreatorSquad): SquadVisuals {
  const { t } = useLocalization();
  return useMemo(() => squadVisuals(squad, t('Untitled Squad')), [squad, t]);
}
