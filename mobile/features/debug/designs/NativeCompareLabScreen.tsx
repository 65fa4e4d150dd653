/*
 * Stacks the comparison sections in one scrolling page below the app's header. The screen holds no
 * state and passes no props, so whatever a section needs it has to get for itself.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { DialogSection, HeaderSection } from './compare/HeaderDialogSections';
import { MenuSection, SheetSection } from './compare/MenuSheetSections';
import { DateSection, SliderSection, WheelSection } from './compare/PickerSections';
import { SwitchSection } from './compare/SwitchSection';

/** The app's controls beside the phone's own. All of them work, on nothing. */
export function NativeCompareLabScreen() {
  const { background } = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title="Ours and the phone’s" />
      <ScrollView contentContainerStyle={styles.content}>
        <SwitchSection />
        <MenuSection />
        <SheetSection />
        <HeaderSection />
        <DialogSection />
        <SliderSection />
        <DateSection />
        <WheelSection />
      </ScrollView>
    </View>
  );
}

/**
 * The content fills a narrow screen and stops at 720 on a wider one, where alignSelf centers it: a
 * width of 1024 leaves 152 free on each side.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, paddingBottom: 64 },
});
