import type { ReactNode } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

type DrawDoor = (color: string) => ReactNode;

/** The way into the chat inbox. The chat feature says how it is drawn; until then headers do without. */
const door = createExternalStore<DrawDoor | null>({ initialValue: null });

export const registerInboxDoor = (draw: DrawDoor) => void door.set(draw);

export const useInboxDoor = () => useExternalStore(door);
export const InboxDoor = ({ color }: { color: string }) => useInboxDoor()?.(color) ?? null;
