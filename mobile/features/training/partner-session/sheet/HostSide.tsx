/*
 * Shows the invitation to one's session as a QR code, as letters to copy and as a link to share,
 * and beside it whoever has joined. Everything is drawn from the host value: without a code,
 * placeholders stand in and sharing is disabled, and a line of text below tells how the connection
 * and the partners are. Sharing and copying both report to the parent first, then hand the code
 * out.
 */
import { areAllTrainingPeersAway } from '@corvanta/shared/src/training/partner-session/sessionRules';
import { StyleSheet, View } from 'react-native';
import { SvgQRCode } from '#/components/codes/SvgQRCode';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { buildPartnerShareLink } from '#/lib/links/partnerInvite';
import { useLocalization } from '#/lib/localization/useLocalization';
import { copyText } from '#/platform/clipboard/clipboard';
import { PartnersTile } from './PartnersTile';
import type { useHostSession } from './useHostSession';

/**
 * The side of the QR code alone. The white frame adds 12 on each side, so the tile measures 192 +
 * 24 = 216, and the placeholder is given that size to keep the layout from jumping when the code
 * arrives.
 */
const CODE = 192;
/** Three faces fit into it. */
const PARTNERS = 120;

interface HostSideProps {
  host: ReturnType<typeof useHostSession>;
  /** The person has sent the code to somebody: the session must wait for them. */
  onShared: () => void;
  /** Shows what it is like, while nobody is there. */
  onDemo: () => void;
}

/** The code with which others come into one's workout. */
export function HostSide({ host: { code, unreachable, partners }, onShared, onDemo }: HostSideProps) {
  const { t } = useLocalization();
  const { themeShape } = useMobileTheme();
  // The parent is told before the share step is awaited, so the session already counts as shared
  // while the person is still choosing where to send it. It stays so even if they send nothing.
  const share = async () => {
    if (!code) return;
    onShared();
    await shareOrCopy(t('Link copied'), t('Train with me'), buildPartnerShareLink(code));
  };
  // Copying counts as sharing, since the code may be pasted anywhere afterwards. The toast comes
  // only once the copy has gone through; if copyText rejects, it is not shown.
  const copy = async () => {
    if (!code) return;
    onShared();
    await copyText(code);
    toast.success(t('Code copied'));
  };
  // The status text takes the first case that fits: a lost connection outranks the partners'
  // state, and partners who are all away outrank the list of names. With a code in hand and no
  // connection, it says that the code still works for a while. The spoken label spaces the letters
  // out, "ABC" becoming "A B C", so that they are read one by one. The demo is offered only while
  // the partner list is empty.
  return (
    <View style={styles.side}>
      <View style={styles.tiles}>
        {code ? (
          <View style={[styles.code, { borderRadius: themeShape.radii.xl }]}>
            <SvgQRCode
              value={buildPartnerShareLink(code)}
              size={CODE}
              accessibilityLabel={t('The invitation as a code to scan')}
            />
          </View>
        ) : (
          <Bone width={CODE + 24} height={CODE + 24} borderRadius={themeShape.radii.xl} />
        )}
        {partners.length > 0 && <PartnersTile partners={partners} size={PARTNERS} />}
      </View>
      {code ? (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('Copy the code {code}', { code: code.split('').join(' ') })}
          haptic="selection"
          onPress={copy}
        >
          <Text variant="numberLarge" align="center" style={styles.letters}>
            {code}
          </Text>
        </PressableOpacity>
      ) : (
        <Text variant="numberLarge" align="center" color="textTertiary" style={styles.letters}>
          {'······'}
        </Text>
      )}
      <Text variant="bodySmall" color="textSecondary" align="center">
        {unreachable
          ? code
            ? t('No connection now. This code works for some minutes.')
            : t('No connection. The code comes as soon as there is one.')
          : areAllTrainingPeersAway(partners.map(({ status }) => status))
            ? t('They have no signal now. What you log waits for them.')
            : partners.length > 0
              ? t('{names} trains along', { names: partners.map(({ name }) => name).join(', ') })
              : t('Your friend scans it, types it or opens the link, and has the same exercises.')}
      </Text>
      <Button
        size="lg"
        icon="share-outline"
        title={t('Share link')}
        disabled={!code}
        onPress={share}
        style={styles.share}
      />
      {partners.length === 0 && (
        <PressableOpacity accessibilityRole="button" haptic="selection" onPress={onDemo} style={styles.demo}>
          <Text variant="label" color="primaryText" align="center">
            {t('Nobody there yet? Try it with a made-up partner')}
          </Text>
        </PressableOpacity>
      )}
    </View>
  );
}

/**
 * The code's background is a fixed white rather than a theme colour, because scanners need a light
 * margin around dark modules, in a dark theme as well. Letter spacing also adds 6 after the last
 * letter; the equal left padding balances that and keeps the code centred.
 */
const styles = StyleSheet.create({
  side: { alignItems: 'center', gap: spacing.md },
  tiles: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  code: { padding: 12, backgroundColor: '#ffffff' },
  letters: { letterSpacing: 6, paddingLeft: 6 },
  share: { width: '100%' },
  demo: { minHeight: 44, justifyContent: 'center' },
});
