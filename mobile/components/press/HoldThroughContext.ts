import { createContext } from 'react';

/** What holding a touchable inside opens, unless it has something of its own: a message's menu, also on its card. */
export const HoldThroughContext = createContext<(() => void) | undefined>(undefined);
