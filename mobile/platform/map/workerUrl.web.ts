import { getVersion } from 'maplibre-gl';

/**
 * The build puts the library's worker there: Metro can't read it. Browsers keep it for good, so that maps are drawn also
 * while a silent server holds all connections up.
 */
export const WORKER_URL = `/_expo/static/maplibre-gl-worker-${getVersion()}.mjs`;
