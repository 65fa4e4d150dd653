import 'expo'; // brings what fetches the code behind an `import()`
import { loadAppFonts } from '#/components/theme/appFonts';
import { loadThemePreferences } from '#/components/theme/themePreferences';
import { keepTrying } from '#/lib/retry/keepTrying';
import { openSecureStore } from '#/platform/storage/secureStore';

const RETRY_MS = 2000;

// Two scripts are read side by side, faster than one of their size. Nothing is there yet that could tell of a failure.
const rest = keepTrying(() => import('./startApp'), RETRY_MS);
// Asked for now, the font and the theme are there for the first frame.
void loadAppFonts();
loadThemePreferences().catch(() => {}); // the start asks again, and shows what went wrong
// The app's modules read their stored values while they load, and the browser only hands them out later.
void openSecureStore().then(async () => (await rest).startApp());
// The browser would idle meanwhile; these read nothing, and the first screen needs them.
require('react-dom/client');
require('./StartupSpinner');
