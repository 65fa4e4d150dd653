/*
 * Settles the collaboration service's two addresses once, on loading, from the environment or else
 * from the API's address.
 */
import { COLLAB_PATH } from '@corvanta/shared/src/sync/collab/collabService';
import { API_BASE_URL } from '#/lib/client/apiAddress';
import { pageOrigin } from '#/platform/app-info/appInfo';
import { toSocketAddress } from '#/platform/socket/socketModel';

/**
 * An empty variable counts as unset. A final '/api' or '/api/' gives way to COLLAB_PATH.
 */
const SERVICE = process.env.EXPO_PUBLIC_COLLAB_URL || API_BASE_URL.replace(/\/api\/?$/, COLLAB_PATH);
/**
 * A bare path gets the page's origin first, because it names no host.
 */
const SOCKETS =
  process.env.EXPO_PUBLIC_COLLAB_SOCKET_URL ||
  toSocketAddress(SERVICE.startsWith('/') ? `${pageOrigin}${SERVICE}` : SERVICE);

const withoutSlashes = (address: string) => address.replace(/\/+$/, '');

/** Where the collaboration service answers plain requests. */
export const getCollabHttpBase = () => withoutSlashes(SERVICE);

/** Where it shares documents. */
export const getCollabWsBase = () => withoutSlashes(SOCKETS);
