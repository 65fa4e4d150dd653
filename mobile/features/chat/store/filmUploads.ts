import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { ChatMessage } from './ChatState';

/** How far films are on their way to the server, by the ids of their messages. */
export const filmUploads = createExternalStore<
  Readonly<Record<string, { conversationId: string; share: number }>>
>({
  initialValue: {},
});

/** Null once it has ended. */
export const noteProgress = ({ id, conversationId }: ChatMessage, share: number | null) =>
  void filmUploads.update(({ [id]: _known, ...others }) =>
    share === null ? others : { ...others, [id]: { conversationId, share } },
  );
