import { registerRootComponent } from 'expo';
import { loadAppFonts } from '#/components/theme/appFonts';
import { openDeviceStore } from '#/platform/storage/deviceStore';

void Promise.all([openDeviceStore(), loadAppFonts()]).then(async () => {
  const { openSampleWorkout, SetTablePage } = await import('./SetTablePage');
  openSampleWorkout();
  registerRootComponent(SetTablePage);
});
