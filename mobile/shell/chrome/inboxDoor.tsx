import type { ReactNode } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** The button that opens the chat inbox. Headers show none until the chat feature has filled this slot. */
const door = createSlot<{ draw?: (color: string) => ReactNode }>({});

export const registerInboxDoor = door.fill;

export const useInboxDoor = () => door.use().draw;
export const InboxDoor = ({ color }: { color: string }) => useInboxDoor()?.(color) ?? null;
