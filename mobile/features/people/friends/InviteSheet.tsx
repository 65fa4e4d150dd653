import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import type { IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetMyPartnerInvite } from '#/lib/api/hooks/useGetMyPartnerInvite.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { openFirstLink } from '#/platform/links/openFirstLink';
import { buildInviteUrl, inviteAppUrls } from './inviteLinks';
import type { InviteContact } from './syncAndMatchContacts';

interface InviteSheetProps {
  /** Somebody of the address book; without one the invitation is for anybody. */
  contact: InviteContact | null;
  visible: boolean;
  onClose: () => void;
}

const CHANNELS: { key: string; label: Phrase; icon: IconName }[] = [
  { key: 'whatsapp', label: phrase('WhatsApp'), icon: 'logo-whatsapp' },
  { key: 'messenger', label: phrase('Messenger'), icon: 'chatbubbles-outline' },
  { key: 'telegram', label: phrase('Telegram'), icon: 'paper-plane-outline' },
];

/** The ways in which an invitation can be sent. */
export function InviteSheet({ contact, visible, onClose }: InviteSheetProps) {
  const { t } = useLocalization();
  const userName = useAuth().authData?.userInfo?.userName;
  const { data } = useGetMyPartnerInvite({ shouldFetch: visible });
  // A held name keeps the title while the sheet closes.
  const [name, setName] = useState('');
  if (visible && contact && contact.name !== name) setName(contact.name);
  const link = buildInviteUrl(data?.data.inviteCode ?? userName);
  const message = t('Train with me on Corvanta: we see what each other does, and cheer.');

  const share = async () => {
    try {
      await shareOrCopy(t('Copied, ready to paste'), message, link);
    } catch {
      // The person has closed the system's sheet.
    }
  };
  const send = async (channel: string) => {
    onClose();
    const urls = inviteAppUrls(channel, message, link, 'android') ?? [];
    const [phone] = contact?.phones ?? [];
    try {
      await openFirstLink(
        phone ? urls.map((url) => url.replace(/^sms:/, `sms:${phone.replace(/[^+\d]/g, '')}`)) : urls,
      );
    } catch {
      await share();
    }
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={contact ? t('Invite {name}', { name }) : t('Invite friends')}
      showCloseButton
    >
      <View style={styles.rows}>
        <Text color="textSecondary" style={styles.line}>
          {t('Whoever opens your link finds your profile first.')}
        </Text>
        <ListItem icon="chatbox-outline" title={t('Messages')} onPress={() => void send('messages')} />
        {CHANNELS.map(({ key, label, icon }) => (
          <ListItem key={key} icon={icon} title={t(label)} onPress={() => void send(key)} />
        ))}
        <ListItem
          icon="share-outline"
          title={t('Another way')}
          onPress={() => {
            onClose();
            void share();
          }}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  rows: { paddingBottom: spacing.lg },
  line: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
});
