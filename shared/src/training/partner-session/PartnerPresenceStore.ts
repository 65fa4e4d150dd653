/*
 * Keeps the state of a live session in memory: the partners, and what they type, log and focus in
 * each cell. A mutator changes the underlying maps first, then rebuilds the derived snapshots and
 * tells listeners, so the order inside each one matters. Typing and focus changes reach cell
 * listeners alone, while partners, logged values and session state reach the global ones. Getters
 * hand out the stored references, which is why derived objects are replaced and never edited in
 * place.
 */
import { createListeners } from '../../utils/createListeners.ts';
import { assignPartnerSides, assignPlayerColors, type Player, UNKNOWN_PLAYER_COLOR } from './players.ts';
import type { PartnerContribution, PartnerSide, SessionPartner } from './SessionPartner.ts';

interface PartnerTyping {
  partnerId: string;
  text: string;
  measurementCode: string;
}

/** What one partner has in a cell. */
export interface PartnerCellEntry {
  partnerId: string;
  color: string;
  /** What they are typing, as their own field shows it. */
  liveText: string | null;
  /** What they logged, in stored units. */
  committedValue: number | null;
  focused: boolean;
  measurementCode: string;
}

/** A cell as partners fill it. The fields beside `entries` are those of whoever was there last. */
export interface PartnerCellState extends PartnerCellEntry {
  entries: readonly PartnerCellEntry[];
}

export interface ContributionEntry {
  cellKey: string;
  contribution: PartnerContribution;
}

/**
 * Insertion order carries meaning: the last entry belongs to whoever wrote last.
 */
type ByPartner<Value> = Map<string, Value>;

export type PartnerPresenceStore = ReturnType<typeof createPartnerPresenceStore>;

/**
 * Who is in a live session, and what they type and log in which cell. A key press of a partner tells the listeners of
 * one cell. What readers are given is replaced when it changes, so they compare by identity.
 */
export function createPartnerPresenceStore(now: () => number = Date.now) {
  const globalListeners = createListeners();
  const reactionListeners = createListeners<[emoteId: string, partnerId: string | null]>();
  const cellListeners = new Map<string, Set<() => void>>();

  let active = false;
  // These are the partners as they were handed in; `partners` below holds the same people in the
  // same order with their session colours.
  let rawPartners: readonly SessionPartner[] = [];
  let partners: readonly SessionPartner[] = [];
  let selfPlayer: Player | null = null;
  let selfColor: string | null = null;
  let partnerSides: Readonly<Record<string, PartnerSide>> = {};
  let focusMap: Readonly<Record<string, string>> = {};
  let sessionVolumes: Readonly<Record<string, number>> | null = null;
  let localFocusCellKey: string | null = null;
  // Kept as a flat list so that the getter returns the same array until a contribution changes.
  let contributionEntries: readonly ContributionEntry[] = [];
  const contributions = new Map<string, ByPartner<PartnerContribution>>();
  const liveTyping = new Map<string, ByPartner<PartnerTyping>>();
  const cellSnapshots = new Map<string, PartnerCellState>();

  const emitGlobal = () => void globalListeners.tell();
  const emitCell = (cellKey: string) => {
    for (const listener of cellListeners.get(cellKey) ?? []) listener();
  };
  const colorOf = (partnerId: string) =>
    partners.find(({ id }) => id === partnerId)?.color ?? UNKNOWN_PLAYER_COLOR;

  // Recomputes one cell from typing, logged values, focus and colours, then tells its listeners;
  // callers must have updated those first. Focus alone makes no snapshot: a cell without typing or
  // logged values loses its own.
  function rebuildCell(cellKey: string) {
    const typing = liveTyping.get(cellKey);
    const logged = contributions.get(cellKey);
    const lastTyping = [...(typing?.values() ?? [])].at(-1);
    // Typing outranks logging, and the committed value is then the typist's own. If b logged 80
    // and a types "6", the cell shows a with "6" and a committed value of null. With nobody
    // typing, the last to log stands for the cell.
    const primary = lastTyping ? logged?.get(lastTyping.partnerId) : [...(logged?.values() ?? [])].at(-1);
    const partnerId = lastTyping?.partnerId ?? primary?.partnerId;
    if (partnerId === undefined) {
      cellSnapshots.delete(cellKey);
      return emitCell(cellKey);
    }
    const filled = new Set([...(typing?.keys() ?? []), ...(logged?.keys() ?? [])]);
    // Known partners come first in list order, so entries don't jump about as people type. Ids
    // that aren't in the list follow, and the Set below removes the repeats.
    const ids = [...partners.map(({ id }) => id).filter((id) => filled.has(id)), ...filled];
    const entries = [...new Set(ids)].map((id): PartnerCellEntry => {
      const [typed, done] = [typing?.get(id), logged?.get(id)];
      return {
        partnerId: id,
        color: colorOf(id),
        liveText: typed?.text ?? null,
        committedValue: done?.value ?? null,
        focused: focusMap[id] === cellKey,
        measurementCode: done?.measurementCode ?? typed?.measurementCode ?? '',
      };
    });
    // Here `focused` is true if anybody's focus is on the cell, while in an entry it concerns that
    // partner alone. The snapshot is stored before the listeners are told, so they read the new
    // one.
    cellSnapshots.set(cellKey, {
      partnerId,
      color: colorOf(partnerId),
      liveText: lastTyping?.text ?? null,
      committedValue: primary?.value ?? null,
      focused: Object.values(focusMap).includes(cellKey),
      measurementCode: primary?.measurementCode ?? lastTyping?.measurementCode ?? '',
      entries,
    });
    emitCell(cellKey);
  }

  // Also tells the global listeners, so callers needn't do that themselves.
  function rebuildContributionEntries() {
    contributionEntries = [...contributions].flatMap(([cellKey, byPartner]) =>
      [...byPartner.values()].map((contribution) => ({ cellKey, contribution })),
    );
    emitGlobal();
  }

  // Covers typing and logged values but not focus; a caller that cares about a focused cell has to
  // add it.
  const cellsOf = (partnerIds: ReadonlySet<string>) =>
    [...new Set([...contributions.keys(), ...liveTyping.keys()])].filter((cellKey) =>
      [...partnerIds].some((id) => contributions.get(cellKey)?.has(id) || liveTyping.get(cellKey)?.has(id)),
    );

  // Must run after each change of the partners or of the person's own player. It rebuilds the
  // cells whose colours changed but leaves telling the global listeners to the caller.
  function rebuildPartnerPresentation() {
    const sides = assignPartnerSides(rawPartners);
    const isSameSides =
      sides.size === Object.keys(partnerSides).length &&
      [...sides].every(([id, side]) => partnerSides[id] === side);
    // The old object stays when no side has changed, so readers that compare by identity see no
    // difference.
    if (!isSameSides) partnerSides = Object.fromEntries(sides);

    // The person takes part in the colour order, though the sides above are shared out among
    // partners only.
    const colors = assignPlayerColors(selfPlayer ? [selfPlayer, ...rawPartners] : rawPartners);
    selfColor = (selfPlayer && colors.get(selfPlayer.id)) ?? null;
    const before = new Map(partners.map((partner) => [partner.id, partner]));
    partners = rawPartners.map((partner) => {
      const color = colors.get(partner.id) ?? partner.color;
      return color === partner.color ? partner : { ...partner, color };
    });
    // A newly joined partner has no earlier colour and so counts as recoloured. Cells they filled
    // before joining thereby swap the fallback colour for theirs.
    const recoloured = partners.filter(({ id, color }) => before.get(id)?.color !== color);
    for (const cellKey of cellsOf(new Set(recoloured.map(({ id }) => id)))) rebuildCell(cellKey);
  }

  // Setting an existing Map key keeps its old place, hence the delete first: after a, b and a
  // again the order is b, a.
  function put<Value>(map: Map<string, ByPartner<Value>>, cellKey: string, partnerId: string, value: Value) {
    const inCell: ByPartner<Value> = map.get(cellKey) ?? new Map();
    inCell.delete(partnerId); // whoever comes last stands last
    map.set(cellKey, inCell.set(partnerId, value));
  }

  const store = {
    subscribeGlobal: globalListeners.add,
    subscribeReaction: reactionListeners.add,
    subscribeCell(cellKey: string, listener: () => void) {
      const listeners = cellListeners.get(cellKey) ?? new Set();
      cellListeners.set(cellKey, listeners.add(listener));
      return () => {
        listeners.delete(listener);
        // The identity check matters when an unsubscribe runs twice: by then a newer subscriber
        // may have a fresh set under the same key, which must stay.
        if (listeners.size === 0 && cellListeners.get(cellKey) === listeners) cellListeners.delete(cellKey);
      };
    },

    /** Whether a session that people see, or the demo, is live. */
    getActive: () => active,
    getPartners: () => partners,
    getPartnerSides: () => partnerSides,
    getFocusMap: () => focusMap,
    getSelfColor: () => selfColor,
    /** Kilograms of the sets that each partner has done. */
    getSessionVolumes: () => sessionVolumes,
    getLocalFocus: () => localFocusCellKey,
    getContributionEntries: () => contributionEntries,
    getCellState: (cellKey: string) => cellSnapshots.get(cellKey) ?? null,
    getContribution(cellKey: string, partnerId?: string | null): PartnerContribution | null {
      const inCell = contributions.get(cellKey);
      // Without a partner id this is the contribution of whoever logged last in the cell.
      return (partnerId ? inCell?.get(partnerId) : [...(inCell?.values() ?? [])].at(-1)) ?? null;
    },
    // Clearing a contribution can leave an empty inner map behind, so the sizes count and not the
    // number of cells.
    hasContributions: () => [...contributions.values()].some(({ size }) => size > 0),

    setActive(isActive: boolean) {
      if (active === isActive) return;
      active = isActive;
      emitGlobal();
    },
    setSelfPlayer(player: Player) {
      if (selfPlayer?.id === player.id && selfPlayer.joinedAt === player.joinedAt) return;
      selfPlayer = player;
      rebuildPartnerPresentation();
      emitGlobal();
    },
    setLocalFocus(cellKey: string | null) {
      if (localFocusCellKey === cellKey) return;
      localFocusCellKey = cellKey;
      emitGlobal();
    },

    /** Adds a partner, or takes up what has changed of them. */
    join(partner: SessionPartner) {
      const known = rawPartners.find(({ id }) => id === partner.id);
      // Compares with the partner as handed in, not the recoloured copy, whose session colour
      // could make an unchanged partner look changed.
      if (known && isSamePartner(known, partner)) return;
      rawPartners = known
        ? rawPartners.map((one) => (one === known ? partner : one))
        : [...rawPartners, partner];
      rebuildPartnerPresentation();
      emitGlobal();
    },
    /** Removes a partner with everything of theirs. */
    leave(partnerId: string) {
      if (!rawPartners.some(({ id }) => id === partnerId)) return;
      // Collected before anything is deleted, because the search reads the very maps that are
      // emptied below. The rebuild at the end then sees neither the partner nor their data and
      // focus.
      const cells = new Set(cellsOf(new Set([partnerId])));
      const focused = focusMap[partnerId];
      if (focused !== undefined) cells.add(focused);
      for (const map of [contributions, liveTyping]) {
        for (const [cellKey, inCell] of map) {
          if (inCell.delete(partnerId) && inCell.size === 0) map.delete(cellKey);
        }
      }
      rawPartners = rawPartners.filter(({ id }) => id !== partnerId);
      rebuildPartnerPresentation();
      focusMap = Object.fromEntries(Object.entries(focusMap).filter(([id]) => id !== partnerId));
      rebuildContributionEntries();
      for (const cellKey of cells) rebuildCell(cellKey);
    },

    setFocus(partnerId: string, cellKey: string | null) {
      const before = focusMap[partnerId] ?? null;
      if (before === cellKey) return;
      const { [partnerId]: _left, ...others } = focusMap;
      focusMap = cellKey === null ? others : { ...others, [partnerId]: cellKey };
      // Both the cell left behind and the one entered are rebuilt, since the focus flag changes in
      // each.
      for (const changed of [before, cellKey]) if (changed !== null) rebuildCell(changed);
    },
    setLiveTyping(cellKey: string, partnerId: string, text: string, measurementCode: string) {
      // The same text returns before `put`, so a repeated message neither tells anybody nor moves
      // the partner to the last place.
      if (liveTyping.get(cellKey)?.get(partnerId)?.text === text) return;
      put(liveTyping, cellKey, partnerId, { partnerId, text, measurementCode });
      rebuildCell(cellKey);
    },
    clearLiveTyping(cellKey: string, partnerId: string) {
      if (liveTyping.get(cellKey)?.delete(partnerId)) rebuildCell(cellKey);
    },
    /** Nobody types into two cells at once: what stands half-typed anywhere else would hide what was logged there. */
    clearTypingElsewhere(partnerId: string, cellKey: string | null) {
      // A null cell key clears the partner's typing everywhere. Only inner maps shrink here, so
      // the loop over the outer keys isn't disturbed.
      for (const other of liveTyping.keys()) if (other !== cellKey) store.clearLiveTyping(other, partnerId);
    },

    // There is no check for an equal value: logging 80 twice renews the time, makes the partner
    // the last to log and tells the listeners again. Typing isn't cleared, so live text goes on
    // standing for the cell until it is cleared separately.
    logValue(cellKey: string, logged: Omit<PartnerContribution, 'loggedAt'>) {
      put(contributions, cellKey, logged.partnerId, { ...logged, loggedAt: now() });
      rebuildContributionEntries();
      rebuildCell(cellKey);
    },
    clearContribution(cellKey: string, partnerId: string) {
      if (!contributions.get(cellKey)?.delete(partnerId)) return;
      rebuildContributionEntries();
      rebuildCell(cellKey);
    },
    setSessionVolumes(volumes: Readonly<Record<string, number>>) {
      const ids = Object.keys(volumes);
      // Compared value by value, so a new object with equal volumes is dropped. Null means that
      // none were set yet, which differs from an empty record.
      const isSame =
        sessionVolumes !== null &&
        ids.length === Object.keys(sessionVolumes).length &&
        ids.every((id) => sessionVolumes?.[id] === volumes[id]);
      if (isSame) return;
      sessionVolumes = volumes;
      emitGlobal();
    },
    // Reactions are passed on and not kept, so somebody who subscribes later doesn't hear them.
    emitReaction: (emoteId: string, partnerId: string | null = null) =>
      void reactionListeners.tell(emoteId, partnerId),

    /** Forgets everything. Listeners stay. */
    reset() {
      // The keys are gathered before the maps are cleared, as afterwards nothing would tell which
      // cells had content.
      const cells = new Set([...contributions.keys(), ...liveTyping.keys(), ...cellSnapshots.keys()]);
      active = false;
      [rawPartners, partners] = [[], []];
      [selfPlayer, selfColor, localFocusCellKey, sessionVolumes] = [null, null, null, null];
      [partnerSides, focusMap] = [{}, {}];
      for (const map of [contributions, liveTyping, cellSnapshots]) map.clear();
      rebuildContributionEntries();
      // The snapshots are already gone, so it is enough to tell the listeners, who then read null.
      for (const cellKey of cells) emitCell(cellKey);
    },
  };
  return store;
}

/**
 * A field of a partner that is in neither list doesn't count as a change, so a join that differs
 * in that field alone is ignored.
 */
const COMPARED = ['name', 'color', 'avatarUri', 'gender', 'status', 'joinedAt'] as const;
const STATS = ['durationSeconds', 'exerciseCount', 'setCount'] as const;

const isSamePartner = (one: SessionPartner, other: SessionPartner) =>
  COMPARED.every((field) => one[field] === other[field]) &&
  STATS.every((field) => one.completionStats?.[field] === other.completionStats?.[field]);
