import { createContext } from 'react';

/** False in a still preview, where glass must not blur. */
export const LiveGlassContext = createContext(true);

/** False in a pane that is not the active one. */
export const PaneActiveContext = createContext(true);
