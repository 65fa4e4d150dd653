import type { ItemSpec, SlotState } from '../types.ts';

/** A copy under a new key, with its parts numbered by their places at every depth. */
export function renameSpec(spec: ItemSpec, key: string): ItemSpec {
  const { slots, extras, ...rest } = spec;
  const rename = (parts: readonly ItemSpec[], prefix: string) =>
    parts.map((part, index) => renameSpec(part, `${prefix}${index + 1}`));
  const renameSlot = (id: string, state: SlotState): SlotState =>
    state.fills ? { ...state, fills: rename(state.fills, `${key}.${id}`) } : { ...state };
  return {
    ...rest,
    key,
    ...(slots && {
      slots: Object.fromEntries(Object.entries(slots).map(([id, state]) => [id, renameSlot(id, state)])),
    }),
    ...(extras && { extras: rename(extras, `${key}.x`) }),
  };
}
