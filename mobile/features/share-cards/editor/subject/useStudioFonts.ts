import { useEffect, useState } from 'react';
import { loadDecorativeFonts, useDecorativeFontsLoaded } from '#/components/theme/decorativeFonts';
import { reporter } from '#/lib/reporting/reporter';

/** After this the looks are drawn in the app's own font. The display fonts take their places when they come. */
const LONGEST_WAIT_MS = 8000;

/** Fetches the looks' fonts. True once they are there, or can't be had: nobody is kept before an empty screen. */
export function useStudioFonts(): boolean {
  const areLoaded = useDecorativeFontsLoaded();
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const stopWaiting = () => setOver(true);
    const timer = setTimeout(stopWaiting, LONGEST_WAIT_MS);
    loadDecorativeFonts().then(stopWaiting, (failure: unknown) => {
      reporter.captureException(failure, { tags: { feature: 'create-vavi' } });
      stopWaiting();
    });
    return () => clearTimeout(timer);
  }, []);
  return areLoaded || isOver;
}
