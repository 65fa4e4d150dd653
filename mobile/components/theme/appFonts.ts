import InterRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import InterSemiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf';
import InterBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';
import InterExtraBold from '@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf';
import Ionicons from '@expo/vector-icons/Ionicons';
import { prepareIconFonts, prepareTextFonts } from '#/platform/fonts/fonts';

/** Makes the app's own font and its icons ready for drawing. */
export async function loadAppFonts() {
  await Promise.all([
    prepareTextFonts({
      'Inter-Regular': InterRegular,
      'Inter-SemiBold': InterSemiBold,
      'Inter-Bold': InterBold,
      'Inter-ExtraBold': InterExtraBold,
    }),
    prepareIconFonts(Ionicons.font),
  ]);
}
