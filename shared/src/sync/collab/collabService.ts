/** Where the collaboration service stands, beside the server's operations. */
export const COLLAB_PATH = '/collab';
/** The name of the protocol in which it talks about documents. */
export const COLLAB_PROTOCOL = 'corvanta.collab';

/** A workout that people train together, for those who are signed in; or a room of a game, which guests may enter, too. */
export type SharedDocumentKind = 'session' | 'room';
