import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnchoredOverlay } from '#/components/anchored-overlay/AnchoredOverlay';
import { Emoji } from '#/components/emoji/Emoji';
import { Avatar } from '#/components/kit/Avatar';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EMOTES } from './live/emotes';
import { partnerStore } from './partnerSessionState';
import { partnerSheetStore } from './partnerSheetStore';
import { peekValues } from './peekValues';
import { leaveSession, react } from './sessionEngine';
import { useStorePartners } from './storeHooks';
import { usePartnerPresence } from './usePartnerPresence';

const FACE = 30;
const RING = 2;
const OVERLAP = 10;
const MOST_FACES = 3;
/** Narrower screens have room for one face beside the workout's time. */
const WIDE = 480;
const HOLD_MS = 250;

/** Who trains along. A press opens what can be thrown at them, holding a face shows what they have logged. */
export function PartnerAvatarButton() {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  const { width } = useWindowDimensions();
  const partners = useStorePartners(partnerStore).filter(({ status }) => status !== 'left');
  const [isOpen, setIsOpen] = useState(false);
  const shown = partners.slice(0, width < WIDE ? 1 : MOST_FACES);
  const more = partners.length - shown.length;
  const hold = (partnerId: string) => {
    // A face that stands for others shows everybody's.
    peekValues.peekHoldPartnerId.value = more > 0 ? null : partnerId;
    peekValues.peekHold.value = 1;
  };
  return (
    <View style={styles.faces}>
      {shown.map(({ id, name, avatarUri, color, status }, place) => (
        <PressableOpacity
          key={id}
          accessibilityRole="button"
          accessibilityLabel={t('{name} trains along', { name })}
          accessibilityHint={t('Opens what you can send. Hold it to see what they log.')}
          hitSlop={{ top: 8, bottom: 8, left: place === 0 ? 8 : 0, right: 8 }}
          haptic="selection"
          delayLongPress={HOLD_MS}
          onPress={() => setIsOpen(true)}
          onLongPress={() => hold(id)}
          onPressOut={() => void (peekValues.peekHold.value = 0)}
          style={[
            styles.face,
            { borderColor: color, backgroundColor: colors.background },
            place > 0 && styles.overlapping,
            status === 'away' && styles.away,
          ]}
        >
          <Avatar uri={avatarUri} name={name} isNamed size={FACE} />
        </PressableOpacity>
      ))}
      {more > 0 && (
        <View pointerEvents="none" style={[styles.more, { backgroundColor: colors.text }]}>
          <Text variant="tabLabel" color={colors.background}>{`+${more}`}</Text>
        </View>
      )}
      {isOpen && <PartnerMenu onClose={() => setIsOpen(false)} />}
    </View>
  );
}

function PartnerMenu({ onClose }: { onClose: () => void }) {
  const { t } = useLocalization();
  const { colors, isDark, themeShape } = useMobileTheme();
  const { top } = useSafeAreaInsets();
  const { session } = usePartnerPresence();
  const pick = (act: () => unknown) => () => {
    onClose();
    act();
  };
  return (
    <AnchoredOverlay
      onClose={onClose}
      anchorStyle={[
        styles.menu,
        { top: top + 52, backgroundColor: colors.card, borderRadius: themeShape.radii.lg },
        raisedShadow(colors.shadow, isDark),
      ]}
    >
      {EMOTES.map(({ id, icon, label }) => (
        <MenuRow key={id} emoji={icon} label={t(label)} onPress={pick(() => react(id))} />
      ))}
      <View style={[styles.divider, { backgroundColor: colors.borderLight }]} />
      {session?.role === 'creator' && (
        <MenuRow
          icon="person-add-outline"
          label={t('Invite more')}
          onPress={pick(() => partnerSheetStore.set({}))}
        />
      )}
      <MenuRow icon="exit-outline" label={t('Train on alone')} onPress={pick(leaveSession)} />
      <Text variant="caption" color="textSecondary" style={styles.hint}>
        {t('Lean your phone or hold a picture to see what they log.')}
      </Text>
    </AnchoredOverlay>
  );
}

interface MenuRowProps {
  emoji?: string;
  icon?: IconName;
  label: string;
  onPress: () => void;
}

const MenuRow = ({ emoji, icon, label, onPress }: MenuRowProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic="light"
    onPress={onPress}
    style={styles.row}
  >
    {emoji && <Emoji emoji={emoji} size={22} />}
    {icon && <Icon name={icon} size={20} color="textSecondary" />}
    <Text style={styles.label}>{label}</Text>
  </PressableOpacity>
);

const styles = StyleSheet.create({
  faces: { flexDirection: 'row', alignItems: 'center' },
  face: { borderWidth: RING, borderRadius: FACE },
  overlapping: { marginLeft: -OVERLAP },
  away: { opacity: 0.45 },
  more: { position: 'absolute', right: -6, bottom: -4, borderRadius: 999, paddingHorizontal: 4 },
  menu: {
    position: 'absolute',
    left: spacing.md,
    minWidth: 200,
    paddingVertical: spacing.xs,
    overflow: 'hidden',
  },
  divider: { height: 1, marginVertical: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 44,
    paddingHorizontal: spacing.lg,
  },
  label: { fontSize: 15, lineHeight: 20 },
  hint: { maxWidth: 200, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
