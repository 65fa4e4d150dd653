import type { Translate } from '../../localization/phrase.ts';
import { amountText } from '../../units/numberText.ts';
import type { CreatorSquad } from './CreatorSquad.ts';

interface ChatChoice {
  /** Asked for by a link or another screen. */
  openSquadId?: string | null | undefined;
  pickedChatSquadId?: string | null | undefined;
  squads: readonly CreatorSquad[];
  unreadBySquadId?: ReadonlyMap<string, number> | undefined;
}

/** Whose chat is shown: the one asked for, the last one picked, one with news, or simply the first. */
export function resolveActiveChatSquadId({
  openSquadId,
  pickedChatSquadId,
  squads,
  unreadBySquadId,
}: ChatChoice): string | null {
  if (openSquadId) return openSquadId;
  const picked = squads.find(({ creatorSquadId: id }) => id && id === pickedChatSquadId);
  const unread = squads.find(({ creatorSquadId: id }) => id && (unreadBySquadId?.get(id) ?? 0) > 0);
  const usual = squads.find(({ creatorSquadId: id, isHomeTeam }) => id && !isHomeTeam);
  return (picked ?? unread ?? usual ?? squads[0])?.creatorSquadId ?? null;
}

/** What stands under a squad's name. */
export function formatSquadChatSubtitle(
  description: string | null | undefined,
  memberCount: number | null | undefined,
  t: Translate,
): string {
  const count = memberCount ?? 0;
  // The number stays beside its word.
  const members = count > 0 && `${amountText(count)}\u00a0${count === 1 ? t('member') : t('members')}`;
  return [description?.trim(), members].filter(Boolean).join(' · ');
}

/** The squad whose chat is on top, and the one that stays below it until the new one is ready. */
export interface SquadChatLayers {
  shownId: string | null;
  underId: string | null;
}

export const EMPTY_SQUAD_CHAT_LAYERS: SquadChatLayers = { shownId: null, underId: null };

export function nextSquadChatLayers(layers: SquadChatLayers, shownId: string | null): SquadChatLayers {
  if (shownId === layers.shownId) return layers;
  return shownId === null ? EMPTY_SQUAD_CHAT_LAYERS : { shownId, underId: layers.shownId };
}

export const clearUnderSquadChatLayer = (layers: SquadChatLayers, readyId: string): SquadChatLayers =>
  readyId === layers.shownId && layers.underId !== null ? { ...layers, underId: null } : layers;
