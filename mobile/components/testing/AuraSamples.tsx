import { StyleSheet, View } from 'react-native';
import { AppIconTile } from '../app-icon-tile/AppIconTile';
import { CreateVaviButton } from '../aura/CreateVaviButton';
import { VaviBorder } from '../aura/VaviBorder';
import { VaviGradientLabel } from '../aura/VaviGradientLabel';
import { useGlassPalette } from '../glass/useGlassPalette';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

function Aura() {
  const { text } = useThemeColors();
  const { raisedBackground } = useGlassPalette();
  return (
    <>
      <CreateVaviButton label="Zivoza Varo" color={text} surfaceColor={raisedBackground} onPress={() => {}} />
      <View style={styles.card}>
        <Text>A ring around any card</Text>
        <VaviBorder radius={16} />
      </View>
      <VaviGradientLabel
        label={'Create\nVavi'}
        color={text}
        textStyle={{ fontSize: 30, lineHeight: 34 }}
        swooshScale={1.7}
      />
    </>
  );
}

const Tiles = () => (
  <View style={styles.row}>
    <AppIconTile gradient={['#fbbf24', '#ea580c']}>
      <Icon name="flame" size={26} color="#fff" />
    </AppIconTile>
    <AppIconTile gradient={['#38bdf8', '#2563eb']} size={40}>
      <Icon name="barcode-outline" size={21} color="#fff" />
    </AppIconTile>
    <AppIconTile gradient={['#34d399', '#0f766e']} flat>
      <Icon name="leaf" size={26} color="#fff" />
    </AppIconTile>
  </View>
);

export const AURA = { Aura, Tiles };

const styles = StyleSheet.create({
  card: { padding: spacing.lg, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
});
