import { StyleSheet, View } from 'react-native';
import { CodeScannerView } from '#/components/code-scanner/CodeScannerView';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { normalizePartnerSessionCode, parsePartnerCodeFromUrl } from '#/lib/links/partnerInvite';
import { hasCamera } from '#/platform/camera/hasCamera';

interface ScannerTileProps {
  onCode: (code: string) => void;
  height: number;
}

/** Reads a host's code with the camera. Where the app has none, the phone's own camera reads it, too. */
export function ScannerTile({ onCode, height }: ScannerTileProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const shape = { height, borderRadius: themeShape.radii['2xl'], borderColor: colors.borderLight };
  if (!hasCamera) {
    return (
      <View style={[styles.tile, styles.hint, shape, { backgroundColor: colors.surface }]}>
        <Icon name="qr-code-outline" size={28} color="textSecondary" />
        <Text color="textSecondary" align="center">
          {t('Scan their QR with your phone’s camera app to join')}
        </Text>
      </View>
    );
  }
  return (
    <View style={[styles.tile, shape]}>
      <CodeScannerView
        barcodeTypes={['qr']}
        accent="#FFFFFF"
        hint={t('Point at their code')}
        permissionText={t('Allow the camera to scan the code on your friend’s phone.')}
        onScan={({ text }) => {
          const code = parsePartnerCodeFromUrl(text) ?? normalizePartnerSessionCode(text);
          if (code) onCode(code);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: '100%', borderWidth: 1, overflow: 'hidden' },
  hint: { alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.xl },
});
