import type { CorvantaWordsBotDifficultyEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { postRoomNotice } from '../turns/roomNotice';
import { errorMessage } from '../turns/wordTexts';
import { FriendPicker } from './FriendPicker';
import { keepWordsWorkspace } from './keepWordsWorkspace';
import { makeGame, type NewGame } from './makeGame';

type Against = 'bots' | 'friends' | 'anybody';

const STRENGTHS: Record<CorvantaWordsBotDifficultyEnum, Phrase> = {
  EASY: phrase('Easy'),
  NORMAL: phrase('Normal'),
  HARD: phrase('Hard'),
};

const TURNS: readonly { seconds: number | null; label: Phrase }[] = [
  { seconds: null, label: phrase('No limit') },
  { seconds: 120, label: phrase('2 minutes') },
  { seconds: 86_400, label: phrase('1 day') },
  { seconds: 259_200, label: phrase('3 days') },
];

const LINES: Record<Against, Phrase> = {
  bots: phrase('It begins at once, and waits for you as long as you like.'),
  friends: phrase('They get the game as a message.'),
  anybody: phrase('Whoever opens the list may take a seat.'),
};

interface NewGameSheetProps {
  visible: boolean;
  onClose: () => void;
  onMade: (gameId: string) => void;
}

/** Against whom, and how fast. */
export function NewGameSheet({ visible, onClose, onMade }: NewGameSheetProps) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const [round, setRound] = useState(0);
  const [against, setAgainst] = useState<Against>('bots');
  const [strength, setStrength] = useState<CorvantaWordsBotDifficultyEnum>('EASY');
  const [others, setOthers] = useState(1);
  const [friends, setFriends] = useState<readonly string[]>([]);
  const [turnSeconds, setTurnSeconds] = useState<number | null>(null);

  const choose = (value: string) => {
    setAgainst(value as Against);
    setTurnSeconds(value === 'bots' ? null : 86_400);
  };
  const make = () =>
    guard(async (once) => {
      const isAgainstFriends = against === 'friends';
      const wanted: NewGame = {
        turnSeconds,
        maxPlayers: 1 + (isAgainstFriends ? friends.length : others),
        bots: against === 'bots' ? Array.from({ length: others }, () => strength) : [],
        userIds: isAgainstFriends ? [...friends] : [],
        isOpen: against === 'anybody',
      };
      try {
        const { gameId } = await makeGame(wanted, once);
        setFriends([]);
        onClose();
        const isNewHere = keepWordsWorkspace();
        if (isAgainstFriends && !isNewHere) postRoomNotice(t('Your friends get the game as a message'));
        onMade(gameId);
      } catch (failure) {
        toast.error(t('The game could not be made'), errorMessage(failure));
      }
    }, round);

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      onClosed={() => setRound(round + 1)}
      title={t('New game')}
      showCloseButton
      keyboardAvoiding
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SegmentedControl
          value={against}
          onChange={choose}
          items={[
            { value: 'bots', label: t('The computer') },
            { value: 'friends', label: t('Friends') },
            { value: 'anybody', label: t('Anybody') },
          ]}
        />
        <Text color="textSecondary">{t(LINES[against])}</Text>
        {against === 'bots' && (
          <Choice label={t('How strong')}>
            {(['EASY', 'NORMAL', 'HARD'] as const).map((name) => (
              <Chip
                key={name}
                label={t(STRENGTHS[name])}
                active={name === strength}
                onPress={() => setStrength(name)}
              />
            ))}
          </Choice>
        )}
        {against === 'friends' ? (
          <FriendPicker picked={friends} onChange={setFriends} />
        ) : (
          <Choice label={t('Opponents')}>
            {[1, 2, 3].map((count) => (
              <Chip
                key={count}
                label={String(count)}
                active={count === others}
                onPress={() => setOthers(count)}
              />
            ))}
          </Choice>
        )}
        <Choice label={t('Time for each turn')}>
          {TURNS.map(({ seconds, label }) => (
            <Chip
              key={label.source}
              label={t(label)}
              active={seconds === turnSeconds}
              onPress={() => setTurnSeconds(seconds)}
            />
          ))}
        </Choice>
        <Button
          size="lg"
          title={against === 'bots' ? t('Play', 'game') : t('Make the game')}
          loading={isBusy}
          disabled={against === 'friends' && friends.length === 0}
          onPress={make}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const Choice = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.choice}>
    <Text variant="label">{label}</Text>
    <View style={styles.chips}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: spacing.lg, padding: spacing.lg },
  choice: { gap: spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
