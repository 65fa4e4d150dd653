import { useEffect, useRef } from 'react';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { isLocale, type Locale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { deviceStore } from '#/platform/storage/deviceStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const PORTAL = 'portal';
const ELSEWHERE: Locale = 'en-C137';
const PRIOR_LANGUAGE = 'mobile-language-prior-to-schwifty';

/** Whoever steps through the portal speaks as people do on the other side, until they come back. */
export function SchwiftyLanguageBridge() {
  const { colorTheme } = useMobileTheme();
  const { language, setLanguage } = useLocalization();
  const lastTheme = useRef<string | null>(null);
  useEffect(() => {
    const previous = lastTheme.current;
    lastTheme.current = colorTheme;
    const speak = (locale: Locale) => void setLanguage(locale).catch(reportUnexpected); // its texts can't be fetched
    if (colorTheme !== PORTAL && language === ELSEWHERE) speak(readPriorLanguage());
    else if (colorTheme === PORTAL && previous && previous !== PORTAL && language !== ELSEWHERE) {
      void deviceStore.set(PRIOR_LANGUAGE, language).catch(reportUnexpected);
      speak(ELSEWHERE);
    }
  }, [colorTheme, language, setLanguage]);
  return null;
}

function readPriorLanguage(): Locale {
  try {
    const code = deviceStore.getSync(PRIOR_LANGUAGE);
    return isLocale(code) && code !== ELSEWHERE ? code : 'en-US';
  } catch {
    return 'en-US';
  }
}
