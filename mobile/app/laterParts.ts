import { AppHosts } from './appHosts';
import { rootScreens } from './screens/rootScreens';

export const laterParts = { AppHosts, rootScreens };
