import InterRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import InterSemiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf';
import InterBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';
import InterExtraBold from '@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf';
import Ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { loadIconFont, prepareTextFonts } from '#/platform/fonts/fonts';

export const ICON_FAMILY = 'ionicons';

const iconsReady = createExternalStore({ initialValue: false });
let iconsLoading: Promise<void> | undefined;

/** Until the icon font is loaded, icons would show as random characters of another font. */
export const useIconsReady = () => useExternalStore(iconsReady);

/** Makes the app's own font ready for drawing. Its icons follow as soon as they can. */
export async function loadAppFonts() {
  iconsLoading ??= loadIcons();
  await prepareTextFonts({
    'Inter-Regular': InterRegular,
    'Inter-SemiBold': InterSemiBold,
    'Inter-Bold': InterBold,
    'Inter-ExtraBold': InterExtraBold,
  });
}

async function loadIcons() {
  try {
    await loadIconFont(ICON_FAMILY, Ionicons);
    iconsReady.set(true);
  } catch (error) {
    iconsLoading = undefined;
    console.warn('[Fonts] The icons could not be loaded.', error);
  }
}
