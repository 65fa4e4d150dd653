import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { CONTENT_BASE_URL } from '#/lib/content/contentHost';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export const DISCOVER_HDR_FLAG = 'discover-hdr';
export const DISCOVER_HDR_MAP_URL = `${CONTENT_BASE_URL}/experiments/discover-hdr/v1/map.json`;

/** Maps a picture's address to that of its version in high dynamic range. */
type HdrMap = Readonly<Record<string, string>>;

const hdrMap = createExternalStore<HdrMap | undefined>({ initialValue: undefined });

export const setDiscoverHdrMap = (map: HdrMap | undefined) => void hdrMap.set(map);

export function useDiscoverHdrSource(address: string | undefined) {
  const map = useExternalStore(hdrMap);
  const brighter = map && ownValue(map, address);
  return { uri: brighter ?? address, hdr: brighter !== undefined };
}
