import { registerRootComponent } from 'expo';
import { openSecureStore } from '#/platform/storage/secureStore';

void openSecureStore().then(async () => {
  const { KitPage } = await import('./KitPage');
  registerRootComponent(KitPage);
});
