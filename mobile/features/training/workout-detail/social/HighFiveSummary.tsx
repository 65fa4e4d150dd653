/*
 * Turns a list of claps into faces, and shows the same people as a scrolling list in a sheet once
 * the faces are pressed. HighFiveSummary holds whether the sheet is open and maps the claps once,
 * so that the stack and the sheet share names and pictures. The sheet also gets the claps
 * themselves, since the number of high fives isn't part of a person. The two lists are matched by
 * index, so they must keep the same order and length.
 */
import type { FeedClap } from '@corvanta/shared/src/reactions/Claps';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { AvatarStack, type AvatarStackPerson } from '#/components/kit/AvatarStack';
import { ListItem } from '#/components/kit/ListItem';
import { LongList } from '#/components/lists/LongList';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const MOST_FACES = 5;

interface HighFiveSummaryProps {
  claps: readonly FeedClap[];
  /** Reads on. */
  onEndReached: () => void;
}

/** Who gave a workout high fives; pressed, all of them by name. */
export function HighFiveSummary({ claps, onEndReached }: HighFiveSummaryProps) {
  const { t } = useLocalization();
  const [isOpen, setIsOpen] = useState(false);
  // Someone without a profile id gets a key from their place, such as high-fiver-2 for the third
  // clap, so that keys in the list stay distinct.
  const people = claps.map(({ creatorProfile }, index): AvatarStackPerson => ({
    key: creatorProfile.creatorProfileId || `high-fiver-${index}`,
    uri: creatorProfile.profilePhoto?.fileUrl,
    thumbHash: creatorProfile.profilePhoto?.thumbHash,
    name: getCreatorDisplayName(creatorProfile, t('Somebody')),
  }));
  if (people.length === 0) return null;
  return (
    <>
      <PressableOpacity
        accessibilityLabel={t('See who gave high fives')}
        onPress={() => setIsOpen(true)}
        style={styles.faces}
      >
        <AvatarStack people={people} max={MOST_FACES} size={26} ground="background" />
      </PressableOpacity>
      <HighFiveListSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        {...{ claps, people, onEndReached }}
      />
    </>
  );
}

interface HighFiveListSheetProps extends HighFiveSummaryProps {
  people: readonly AvatarStackPerson[];
  visible: boolean;
  onClose: () => void;
}

/**
 * `key` is taken out before the rest is spread into Avatar, as React doesn't pass it on as a prop.
 * A clap without a count shows 1.
 */
function HighFiveListSheet({ claps, people, visible, onClose, onEndReached }: HighFiveListSheetProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  // The sheet is closed first, as its state would otherwise stay open beneath the profile.
  const open = (creatorProfileId: string) => {
    onClose();
    navigation.navigate('CreatorProfile', { creatorProfileId });
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('High fives')} showCloseButton>
      <View style={styles.list}>
        <LongList
          data={people}
          onEndReached={onEndReached}
          keyExtractor={({ key }) => key}
          renderItem={({ item: { key, ...person }, index }) => (
            <ListItem
              leading={<Avatar {...person} />}
              title={person.name}
              right={String(claps[index]?.count ?? 1)}
              onPress={() => open(key)}
            />
          )}
        />
      </View>
    </BottomSheet>
  );
}

/**
 * Faces of 26 get a press area at least 44 high. The list has a set height to scroll within, and
 * may shrink in a shorter sheet.
 */
const styles = StyleSheet.create({
  faces: { minHeight: 44, justifyContent: 'center' },
  list: { height: 360, flexShrink: 1, minHeight: 0 },
});
