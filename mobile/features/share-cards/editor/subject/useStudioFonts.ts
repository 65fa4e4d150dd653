import { useEffect, useState } from 'react';
import { loadFontFamilies, useLoadedFontFamilies } from '#/components/theme/decorativeFonts';
import { reporter } from '#/lib/reporting/reporter';
import { STUDIO_FONTS } from '../../looks/studioFonts';

/** After this the looks are drawn in the app's own font. The display fonts take their places when they come. */
const LONGEST_WAIT_MS = 3000;

/** Fetches the looks' fonts. True once they are there, or can't be had: nobody is kept before an empty screen. */
export function useStudioFonts(): boolean {
  const loaded = useLoadedFontFamilies();
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const stopWaiting = () => setOver(true);
    const timer = setTimeout(stopWaiting, LONGEST_WAIT_MS);
    loadFontFamilies(STUDIO_FONTS).then(stopWaiting, (failure: unknown) => {
      reporter.captureException(failure, { tags: { feature: 'create-vavi' } });
      stopWaiting();
    });
    return () => clearTimeout(timer);
  }, []);
  return isOver || STUDIO_FONTS.every((family) => loaded.has(family));
}
