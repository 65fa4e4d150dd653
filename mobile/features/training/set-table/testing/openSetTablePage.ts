import { registerRootComponent } from 'expo';
import { loadAppFonts } from '#/components/theme/appFonts';
import { openSecureStore } from '#/platform/storage/secureStore';

void Promise.all([openSecureStore(), loadAppFonts()]).then(async () => {
  const { openSampleWorkout, SetTablePage } = await import('./SetTablePage');
  openSampleWorkout();
  registerRootComponent(SetTablePage);
});
