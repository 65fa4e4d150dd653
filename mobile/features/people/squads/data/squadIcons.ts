import { toSquadIconAddress } from '@corvanta/shared/src/people/squads/squadArt';
import { API_BASE_URL } from '#/lib/client/apiAddress';

/** The service that draws an icon for squads without a picture: from the build's settings, or the server itself. */
const SERVICE = process.env.EXPO_PUBLIC_SQUAD_ICON_URL || API_BASE_URL.replace(/\/api$/, '');

export const getSquadDicebearIconUrl = (seed: string) => toSquadIconAddress(SERVICE, seed);
