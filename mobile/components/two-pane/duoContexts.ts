import { createContext, use, useMemo } from 'react';
import { type DuoBox, NO_RAIL, type RailBeside } from './duoTypes';
import { resolveDuoLayout } from './resolveDuoLayout';

export const DuoBoxContext = createContext<DuoBox>({ width: 0, height: 0, rail: NO_RAIL });
export const DuoBackgroundContext = createContext<(colour: string) => void>(() => {});
export const RailBesideContext = createContext<RailBeside | null>(null);
/** True inside a main tab's scene. */
export const MainTabRootContext = createContext(false);
/** True for what is drawn inside the rail. */
export const DuoRailContext = createContext(false);
export const useDuoBox = () => use(DuoBoxContext);
export const useRailBeside = () => use(RailBesideContext);
export const useInDuoRail = () => use(DuoRailContext);
export function useDuoLayout() {
  const box = useDuoBox();
  return useMemo(() => resolveDuoLayout(box), [box]);
}

/** The width that the rail leaves free. */
export function useDuoContentWidth() {
  const { width, rail } = useDuoBox();
  return width - rail.width;
}

export function useDuo() {
  const contentWidth = useDuoContentWidth();
  const { twoColumn } = useDuoLayout();
  return { contentWidth, twoColumn };
}
