/*
 * Puts together the full story about training in company: a week drawn as a line, the study's
 * comparison, what happened afterwards, and the sources. It holds no state itself; selection,
 * links and sharing are handled inside the parts it places in StoryFrame. The note on who took
 * part stands directly under the comparison, so it can be read without opening the sources, where
 * it appears again.
 */
import { StyleSheet, View } from 'react-native';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Evidence } from './Evidence';
import { InviteButton } from './InviteButton';
import { Footnote, SourceList } from './SourceList';
import { StoryFrame } from './StoryFrame';
import { WHO_TOOK_PART } from './study.table';
import { TrainingWeek } from './TrainingWeek';

/** The whole story, with what speaks against it, too. */
export const TeamOddsDemo = ({ onClose }: { onClose: () => void }) => (
  <StoryFrame
    onClose={onClose}
    label="Honest odds"
    title="It is easier with somebody"
    footer={<InviteButton title="Ask a friend" />}
  >
    <StoryHeading
      title="Two days are enough"
      text="Train on your own days, and share two of them. That is where company counts: on the evenings on which you would rather stay in."
    />
    <TrainingWeek together />
    <View style={styles.part}>
      <SectionTitle
        title="What kind of company?"
        detail="More steps a day than people who only counted theirs"
      />
      <Evidence />
      <Footnote>{WHO_TOOK_PART}</Footnote>
    </View>
    <StoryHeading
      title="And afterwards?"
      text="When the game was over, everybody walked less again. Those with a leaderboard kept the most. So keep the friend, not the game."
    />
    <SourceList />
  </StoryFrame>
);

/**
 * Keeps a heading and its paragraph close together as one child of the frame. It may be declared
 * below its use because TeamOddsDemo reads it when rendering, after the module has loaded.
 */
const StoryHeading = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.part}>
    <Text variant="h3">{title}</Text>
    <Text variant="bodyLarge" color="textSecondary">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({ part: { gap: spacing.sm } });
