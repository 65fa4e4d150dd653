const reducedMotion = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

export const getReducedMotion = (): Promise<boolean> => Promise.resolve(reducedMotion?.matches ?? false);

export function onReducedMotionChange(listener: (isReduced: boolean) => void): () => void {
  const tell = (event: MediaQueryListEvent) => listener(event.matches);
  reducedMotion?.addEventListener('change', tell);
  return () => reducedMotion?.removeEventListener('change', tell);
}

/** Browsers keep it to themselves. */
export const getScreenReader = (): Promise<boolean> => Promise.resolve(false);

/** Browsers have screen readers say what changes in a live region; React Native's own announcement does nothing there. */
export function announce(text: string) {
  const region = document.getElementById(REGION_ID) ?? createRegion();
  region.textContent = '';
  // Screen readers repeat the same text only if the region was empty in between.
  requestAnimationFrame(() => (region.textContent = text));
}

const REGION_ID = 'announcements';

function createRegion() {
  const region = document.createElement('div');
  region.id = REGION_ID;
  region.setAttribute('aria-live', 'polite');
  region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}
