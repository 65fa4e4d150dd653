import { registerRootComponent } from 'expo';
import { openDeviceStore } from '#/platform/storage/deviceStore';

void openDeviceStore().then(async () => {
  const { LookSheet } = await import('./LookSheet');
  registerRootComponent(LookSheet);
});
