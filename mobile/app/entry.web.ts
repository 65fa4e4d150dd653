import { loadAppFonts } from '#/components/theme/appFonts';
import { openSecureStore } from '#/platform/storage/secureStore';

// The app's modules read their stored values while they load, and the browser only hands them out later.
void openSecureStore().then(() => require('./start'));
// Asked for now, the font is there for the first text.
void loadAppFonts();
// The browser would idle meanwhile; these read nothing, and the first screen needs them.
require('react-dom/client');
require('./StartupSpinner');
