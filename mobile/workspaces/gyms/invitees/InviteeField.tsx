import { isEmailAddress } from '@corvanta/shared/src/account/contact';
import {
  addInvitee,
  emailInvitee,
  failureFor,
  type Invitee,
  inviteeLabel,
  removeInvitee,
} from '@corvanta/shared/src/gyms/members/invitees';
import type { InvitationFailure } from '@corvanta/shared/src/gyms/team/OrgTeam';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { usePeopleSearch } from '#/features/people/friends/usePeopleSearch';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Avatar } from '#/components/kit/Avatar';
import { AddMark } from '#/components/kit/AddMark';
import { ListItem } from '#/components/kit/ListItem';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InviteeChip } from './InviteeChip';

interface InviteeFieldProps {
  invitees: readonly Invitee[];
  onInviteesChange: (invitees: Invitee[]) => void;
  query: string;
  onQueryChange: (query: string) => void;
  failures: readonly InvitationFailure[];
  isEditable: boolean;
}

const MOST_FOUND = 5;

/** Who is to be invited: people found by their name, and typed addresses. */
export function InviteeField({
  invitees,
  onInviteesChange,
  query,
  onQueryChange,
  failures,
  isEditable,
}: InviteeFieldProps) {
  const { t } = useLocalization();
  const isAddress = query.includes('@');
  const { people, isSearching } = usePeopleSearch(isAddress ? '' : query);
  const add = (invitee: Invitee) => {
    onInviteesChange(addInvitee(invitees, invitee));
    onQueryChange('');
  };
  // Several addresses may be pasted at once.
  const change = (text: string) => {
    const parts = text.split(/[\s,;]+/).filter(Boolean);
    const areAddresses = parts.length > 0 && parts.every(isEmailAddress);
    if (!areAddresses || !/[\s,;]/.test(text)) return onQueryChange(text);
    onInviteesChange(parts.map(emailInvitee).reduce<Invitee[]>(addInvitee, [...invitees]));
    onQueryChange('');
  };
  const chosen = new Set(invitees.map(({ key }) => key));
  const found = people
    .flatMap((person): Invitee[] => {
      if (!person.userId) return [];
      const name = getCreatorDisplayName(person, t('Somebody'));
      const photoUrl = getMediaAssetImageUrl(person.profilePhoto, 120) ?? null;
      return [{ key: `user:${person.userId}`, kind: 'user', userId: person.userId, name, photoUrl }];
    })
    .filter(({ key }) => !chosen.has(key))
    .slice(0, MOST_FOUND);
  const reasonFor = (invitee: Invitee) => {
    const reason = failureFor(invitee, failures);
    return reason && t(phraseFromData(reason));
  };
  const reasons = invitees.flatMap((invitee) => {
    const reason = reasonFor(invitee);
    return reason ? [{ key: invitee.key, name: inviteeLabel(invitee), reason }] : [];
  });
  return (
    <View style={styles.field}>
      {invitees.length > 0 && (
        <View style={styles.chips}>
          {invitees.map((invitee) => (
            <InviteeChip
              key={invitee.key}
              invitee={invitee}
              failure={reasonFor(invitee)}
              disabled={!isEditable}
              onRemove={() => onInviteesChange(removeInvitee(invitees, invitee.key))}
            />
          ))}
        </View>
      )}
      {reasons.map(({ key, name, reason }) => (
        <Text key={key} variant="bodySmall" color="error">
          {t('{name}: {reason}', { name, reason })}
        </Text>
      ))}
      <SearchInput
        placeholder={t('Name or email address')}
        value={query}
        editable={isEditable}
        keyboardType="email-address"
        onChangeText={change}
        onSubmitEditing={() => isEmailAddress(query) && add(emailInvitee(query))}
        submitBehavior="submit"
      />
      {isEmailAddress(query) && (
        <ListItem
          padding="px-0 py-1"
          leading={<Icon name="mail-outline" size={22} color="textSecondary" />}
          title={query.trim()}
          subtitle={t('Invite by email')}
          right={<AddMark />}
          onPress={() => add(emailInvitee(query))}
        />
      )}
      {found.map((invitee) => (
        <ListItem
          key={invitee.key}
          padding="px-0 py-1"
          leading={
            <Avatar
              uri={invitee.kind === 'user' ? invitee.photoUrl : null}
              name={inviteeLabel(invitee)}
              isNamed
              size={36}
            />
          }
          title={inviteeLabel(invitee)}
          right={<AddMark />}
          onPress={() => add(invitee)}
        />
      ))}
      {!isAddress && query.trim() !== '' && !isSearching && found.length === 0 && (
        <Text variant="bodySmall" color="textSecondary">
          {t('Nobody here goes by that name. Type their email address instead.')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
