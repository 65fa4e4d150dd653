import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SvgQRCode } from '#/components/codes/SvgQRCode';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachLinkUrl } from '../data/coachLinkUrl';
import { INVITE_NOTE_MAX, splitInviteEmails } from './inviteEmails';
import { useInvitations } from './useInvitations';

interface CoachInviteSheetProps {
  visible: boolean;
  onClose: () => void;
  slug: string | null;
  /** An address to begin with. */
  email?: string | undefined;
}

type Way = 'link' | 'email' | 'username';

/** Three ways to a new client: a link for anybody, mails, and a username. */
export function CoachInviteSheet({ visible, onClose, slug, email }: CoachInviteSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Invite a client')}
      showCloseButton
      keyboardAvoiding
    >
      <InviteWays slug={slug} email={email} />
    </BottomSheet>
  );
}

function InviteWays({ slug, email }: Pick<CoachInviteSheetProps, 'slug' | 'email'>) {
  const { t } = useLocalization();
  const [way, setWay] = useState<Way>(email ? 'email' : 'link');
  const invitations = useInvitations(email);
  const { sent, refused, isBusy } = invitations;
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <SegmentedControl
        items={[
          { value: 'link', label: t('Link') },
          { value: 'email', label: t('Email') },
          { value: 'username', label: t('Username') },
        ]}
        value={way}
        onChange={(value) => setWay(value as Way)}
      />
      {sent && way !== 'link' && (
        <Note
          icon="checkmark-circle"
          color="success"
          text={
            sent.count === 1
              ? t('{who} has your invitation.', { who: sent.who })
              : t('{who} have your invitation.', { who: sent.who })
          }
        />
      )}
      {way === 'link' && slug && <LinkWay slug={slug} />}
      {way === 'email' && (
        <>
          <FormInput
            label={t('Email addresses')}
            placeholder={t('Type them, or paste a whole list')}
            value={invitations.emails}
            onChangeText={invitations.setEmails}
            maxLength={10_000}
            multiline
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="email-address"
          />
          <FormInput
            label={t('A few words (optional)')}
            value={invitations.note}
            onChangeText={invitations.setNote}
            maxLength={INVITE_NOTE_MAX}
            showCharCount
            multiline
          />
          {refused.length > 0 && (
            <Note
              icon="alert-circle"
              color="error"
              text={t('Not sent to {emails}. Check these addresses.', { emails: refused.join(', ') })}
            />
          )}
          <Button
            size="lg"
            title={t('Send invitations')}
            loading={isBusy}
            disabled={splitInviteEmails(invitations.emails).length === 0}
            onPress={invitations.sendEmails}
          />
        </>
      )}
      {way === 'username' && (
        <>
          <FormInput
            label={t('Username')}
            value={invitations.username}
            onChangeText={invitations.setUsername}
            autoCapitalize="none"
            autoCorrect={false}
            onSubmitEditing={invitations.sendUsername}
          />
          <Text variant="bodySmall" color="textSecondary">
            {t('They find your invitation on Today.')}
          </Text>
          <Button
            size="lg"
            title={t('Send invitation')}
            loading={isBusy}
            disabled={!invitations.username.trim()}
            onPress={invitations.sendUsername}
          />
        </>
      )}
    </ScrollView>
  );
}

const CODE = 184;

function LinkWay({ slug }: { slug: string }) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const link = coachLinkUrl(slug);
  const share = async () => {
    const text = t('I would like to coach you on Corvanta.');
    await shareOrCopy(t('Link copied'), text, link, t('Coaching on Corvanta')).catch(() => undefined);
  };
  return (
    <View style={styles.link}>
      <View style={[styles.code, { borderRadius: radii.xl }]}>
        <SvgQRCode
          value={link}
          size={CODE}
          color="#0F172A"
          backgroundColor="#FFFFFF"
          accessibilityLabel={t('Your link as a code to scan')}
        />
      </View>
      <Text variant="label" align="center">
        {link.replace(/^https?:\/\//, '')}
      </Text>
      <Text variant="bodySmall" color="textSecondary" align="center">
        {t('For anybody, also without an account: they find you once they have signed up.')}
      </Text>
      <Button size="lg" icon="share-outline" title={t('Share link')} onPress={share} style={styles.share} />
    </View>
  );
}

interface NoteProps {
  icon: 'checkmark-circle' | 'alert-circle';
  color: 'success' | 'error';
  text: string;
}

function Note({ icon, color, text }: NoteProps) {
  const { surface } = useThemeColors();
  return (
    <LiveRegion style={[styles.note, { backgroundColor: surface }]}>
      <Icon name={icon} size={20} color={color} />
      <Text variant="bodySmall" style={styles.noteText}>
        {text}
      </Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
  link: { alignItems: 'center', gap: spacing.md },
  code: {
    width: CODE + 24,
    height: CODE + 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  share: { alignSelf: 'stretch' },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: 12,
  },
  noteText: { flex: 1 },
});
