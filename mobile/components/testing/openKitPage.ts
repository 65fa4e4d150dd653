import { registerRootComponent } from 'expo';
import { openDeviceStore } from '#/platform/storage/deviceStore';

void openDeviceStore().then(async () => {
  const { KitPage } = await import('./KitPage');
  registerRootComponent(KitPage);
});
