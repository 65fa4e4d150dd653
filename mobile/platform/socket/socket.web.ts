import { toBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import { followSocket, type Socket, type SocketOptions, toSocketAddress } from './socketModel';

/** The address may also be a path on the page's own server. */
export function openSocket(address: string, options: SocketOptions): Socket {
  const { protocols = [], token } = options;
  const whole = address.startsWith('/') ? `${location.origin}${address}` : address;
  const offered = token === undefined ? protocols : [...protocols, toBearerProtocol(token)];
  return followSocket(new WebSocket(toSocketAddress(whole), offered), options);
}
