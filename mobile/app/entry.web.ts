import 'expo'; // adds what `import()` needs to fetch code in the browser
import { loadAppFonts } from '#/components/theme/appFonts';
import { loadThemePreferences } from '#/components/theme/themePreferences';
import { keepTrying } from '#/lib/retry/keepTrying';
import { openDeviceStore } from '#/platform/storage/deviceStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const RETRY_MS = 2000;

// The browser reads two scripts side by side faster than one of their size. It tries again silently, because no code
// is loaded yet that could show a failure.
const rest = keepTrying(() => import('./startApp'), RETRY_MS);
// The font and the theme are asked for now, so that the first frame has them.
void loadAppFonts();
loadThemePreferences().catch(reportUnexpected); // the start asks again, and shows the error
// The app's modules read stored values while they load, so the store must be open before.
void openDeviceStore()
  .catch(reportUnexpected) // the start asks again, and shows the error
  .then(async () => (await rest).startApp());
// The browser is idle here. These modules read nothing from the store, and the first screen needs them.
require('react-dom/client');
require('./StartupSpinner');
