import { registerRootComponent } from 'expo';
import { openSecureStore } from '#/platform/storage/secureStore';

void openSecureStore().then(async () => {
  const { LookSheet } = await import('./LookSheet');
  registerRootComponent(LookSheet);
});
