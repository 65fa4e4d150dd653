import { createContext, use } from 'react';

/** The room that a page's hero has. Beside a rail a page is narrower than the window. */
export const HeroSizeContext = createContext({ width: 0, height: 0 });
export const useHeroSize = () => use(HeroSizeContext);
