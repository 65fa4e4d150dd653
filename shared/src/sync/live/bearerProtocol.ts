const PREFIX = 'bearer.';

/**
 * Browsers send no headers of ours when they open a socket, so the access token goes along as the name of a
 * subprotocol. The server never chooses that one.
 */
export const toBearerProtocol = (token: string) => `${PREFIX}${token}`;

/** The token among the offered subprotocols: the text of the header "Sec-WebSocket-Protocol". */
export const readBearerProtocol = (offered = '') =>
  offered
    .split(',')
    .map((name) => name.trim())
    .find((name) => name.startsWith(PREFIX))
    ?.slice(PREFIX.length);
