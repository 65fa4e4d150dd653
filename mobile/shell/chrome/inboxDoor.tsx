import type { ReactNode } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** The way into the chat inbox. Headers do without until the chat says how it is drawn. */
const door = createSlot<{ draw?: (color: string) => ReactNode }>({});

export const registerInboxDoor = door.fill;

export const useInboxDoor = () => door.use().draw;
export const InboxDoor = ({ color }: { color: string }) => useInboxDoor()?.(color) ?? null;
